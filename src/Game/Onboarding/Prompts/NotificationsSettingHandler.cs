using Game.App;
using Game.LiveOps;

namespace Game.Onboarding;

/// <summary>After a reward of the word hunt, asks players who switched the game's notifications off to let it remind them again.</summary>
public sealed class NotificationsSettingHandler : Singleton<NotificationsSettingHandler>
{
    public static void Start()
    {
        WordHuntManager.RewardClosed -= AskAgain;
        WordHuntManager.RewardClosed += AskAgain;
    }

    /// <summary>What the pop-up says.</summary>
    public static MessagePopupData Explain() => new() { title = Localization.Get("1169"), content = Localization.Get("1170") };

    public bool IsNotificationOn() => ZelNativeHelper.GetJavaMainActivity().HasNotificationPermission();

    public void CheckShowNotificationsSettingPopup()
    {
        if (IsNotificationOn()) return;
        SV_Root.Instance.LoadPopup(nameof(NotificationsSettingPopup), Explain());
    }

    private static void AskAgain() => Instance.CheckShowNotificationsSettingPopup();
}
