using Game.Config;
using Game.Services;

namespace Game.Ads;

/// <summary>Asks the player what may be known of them, where that is required. Nothing waits for the answer.</summary>
public sealed class CMPWrapper : MonoSingleton<CMPWrapper>
{
    /// <summary>A build with another service puts it here before the start.</summary>
    public static IConsentService Service { get; set; } = new NoConsentNeeded();

    public event Action? OnConsentCheckPassed;

    public bool ConsentCheckPassed { get; private set; }

    /// <summary>Answers the kit, which asks at its start whether videos may be requested.</summary>
    public static void AnswerTheKit() => ConsentHook.ShowConsentFormIfRequired = static (answer, _) =>
    {
        if (Instance.ConsentCheckPassed)
        {
            answer(true);
            return;
        }
        Instance.OnConsentCheckPassed += Once;
        Instance.TryLoadConsentForm();

        void Once()
        {
            Instance.OnConsentCheckPassed -= Once;
            answer(true);
        }
    };

    /// <summary>Shows the form, if it is required and was not answered yet.</summary>
    public void TryLoadConsentForm() => MainThread.Do(() =>
    {
        if (ConsentCheckPassed || Service.Status != ConsentStatus.Required) PassConsentCheck();
        else Service.ShowForm(OnFormDismissed);
    });

    public void PassConsentCheck() => MainThread.Do(() =>
    {
        ConsentCheckPassed = true;
        OnConsentCheckPassed?.Invoke();
    });

    protected override void Started() => Service.Update(GameSettingInitial.bDevMode, OnConsentInfoUpdated);

    private void OnConsentInfoUpdated(string? error)
    {
        if (error != null) LogV2.LogError("[CMP] " + error);
        else if (Service.Status is ConsentStatus.NotRequired or ConsentStatus.Obtained) PassConsentCheck();
    }

    private void OnFormDismissed(string? error)
    {
        if (error != null) LogV2.LogError("[CMP] " + error);
        else PassConsentCheck();
    }
}
