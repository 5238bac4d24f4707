using Game.App;
using Game.Config;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>Leads into kid mode and, past the PIN where one was chosen, out of it again.</summary>
public static partial class KidModeController
{
    private const string OnboardingKey = "PREF_IS_KID_MODE_ONBOARDING";

    /// <summary>The kid's profile was opened before, so the questions of the first time are over.</summary>
    public static bool IsIntroduced
    {
        get => Preferences.GetInt(OnboardingKey) >= 1;
        set
        {
            Preferences.SetInt(OnboardingKey, value ? 1 : 0);
            Preferences.FlushAside();
        }
    }

    /// <summary>The catalogue holds the songs for kids, and no others.</summary>
    public static bool HasKidSongs { get; internal set; }

    private static bool IsOn => ABTestManager.Instance.IsInKidMode;

    public static void Start()
    {
        DevicePasscode.onEvaluatePolicyFinished -= OnEvaluatePolicyFinished;
        DevicePasscode.onEvaluatePolicyFinished += OnEvaluatePolicyFinished;
        KidModeToggle.Start();
    }

    /// <summary>The player wants the other mode.</summary>
    public static void OnToggleValueChanged()
    {
        if (IsOn && DevicePasscode.IsInUse) DevicePasscode.EvaluatePolicy();
        else DoSwitchMode();
    }

    /// <summary>The game starts with the songs of everyone. A kid's are fetched before the menu is seen.</summary>
    internal static void RestoreMode()
    {
        if (IsOn && !HasKidSongs) SV_Root.Instance.LoadScreen(nameof(SwitchModePopup));
    }

    public static void OpenProfile(KidModeProfilePopupState state) =>
        SV_Root.Instance.LoadScreen(nameof(KidModeProfilePopup), new KidModeProfilePopupData { state = state });

    private static void DoSwitchMode()
    {
        var was = Preferences.GetInt(PreferenceKeys.KidMode);
        if (was != 0) KidModeEventTracking.LogKidModeDeactivate();
        else KidModeEventTracking.LogKidModeActivate();
        Preferences.SetInt(PreferenceKeys.KidMode, (was + 1) % 2);
        SV_Root.Instance.LoadScreen(nameof(SwitchModePopup));
    }

    private static void OnEvaluatePolicyFinished(string message)
    {
        if (!IsOn) return;
        if (!IsIntroduced)
        {
            OnFirstPasscode(message);
            return;
        }
        // The profile has a button of its own for the PIN, and hears what came of it itself.
        if (SV_Root.Instance.CurrentScreen == nameof(KidModeProfilePopup) || !DevicePasscode.IsInUse) return;
        if (message.Contains(DevicePasscode.PASSCODE_NOT_SET)) DevicePasscode.IsInUse = false;
        else if (message != DevicePasscode.SUCCESS) return;
        DoSwitchMode();
    }
}
