using Game.App;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>Asks a grown-up for the PIN, or lets them choose one, and tells everyone how that ended.</summary>
public static class DevicePasscode
{
    public const string SUCCESS = "success", PASSCODE_NOT_SET = "Passcode not set", CANCELED = "Canceled by user";

    private const string InUseKey = "PREF_IS_KID_MODE_USE_PASSCODE";

    /// <summary>Gets one of the three results.</summary>
    public static event Action<string>? onEvaluatePolicyFinished;

    /// <summary>Leaving kid mode needs the PIN.</summary>
    public static bool IsInUse
    {
        get => Preferences.GetInt(InUseKey) >= 1;
        set
        {
            Preferences.SetInt(InUseKey, value ? 1 : 0);
            Preferences.FlushAside();
        }
    }

    /// <summary>The result comes later, after the question has closed.</summary>
    public static void EvaluatePolicy()
    {
        if (IsInUse && !Pin.IsSet) OnEvaluatePolicyFinished(PASSCODE_NOT_SET);
        else SV_Root.Instance.LoadPopup(nameof(PasscodePopup), !IsInUse);
    }

    public static void OnEvaluatePolicyFinished(string message) => onEvaluatePolicyFinished?.Invoke(message);
}
