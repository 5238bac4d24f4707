using Game.App;
using Game.Kit;

namespace Game.Onboarding;

// The questions after the first way into kid mode. Each road ends in the profile, which asks for the kid's name.
public static partial class KidModeController
{
    private const float BeforeMessage = 0.5f;

    public static void HandleShowAuthentication()
    {
        if (IsIntroduced) return;
        KidModeEventTracking.LogPasswordPermissionShown(KidModeEventTracking.Location.intro);
        SV_Root.Instance.LoadPopup(nameof(MessagePopup), new MessagePopupData
        {
            title = Localization.Get("325"),
            content = Localization.Get("1290"),
            yesText = "Pin.Use",
            noText = "Pin.Without",
            OnYes = HandleUsePasscode,
            OnNo = static () =>
            {
                KidModeEventTracking.LogPasswordPermissionReject(KidModeEventTracking.Location.intro);
                KidModeEventTracking.LogIntructPasswordPopupShown();
                ShowMessageSoon("1291");
            },
            showClose = false,
        });
    }

    /// <summary>The question closes first: what an answer opens at once would be taken for it.</summary>
    private static void HandleUsePasscode() => Async.Call(DevicePasscode.EvaluatePolicy, BeforeMessage / 2);

    private static void ShowMessageSoon(string message) => Async.Call(() => SV_Root.Instance.LoadPopup(nameof(MessagePopup), new MessagePopupData
    {
        type = MessagePopupType.Ok,
        title = Localization.Get("325"),
        content = Localization.Get(message),
        OnClose = HandleNotUsePasscode,
    }), BeforeMessage);

    private static void HandleNotUsePasscode() => OpenProfile(KidModeProfilePopupState.OnboardingName);

    private static void OnFirstPasscode(string message)
    {
        KidModeEventTracking.LogPasswordPermissionAccept(KidModeEventTracking.Location.intro, message);
        if (message == DevicePasscode.SUCCESS)
        {
            DevicePasscode.IsInUse = true;
            Toast.Show("1312", "lock");
            OpenProfile(KidModeProfilePopupState.OnboardingName);
        }
        else if (message.Contains(DevicePasscode.CANCELED))
        {
            ShowMessageSoon("1315");
        }
    }
}
