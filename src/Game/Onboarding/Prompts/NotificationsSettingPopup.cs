using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Device;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>Leads to the system's page where the game may be allowed to notify again. It stays open until the player closes it.</summary>
public sealed class NotificationsSettingPopup : MessagePopup
{
    public override void OnSet(object? data)
    {
        AnalyticsHelper.Instance.LogNormal("setting_popup_shown");
        base.OnSet(data);
    }

    public void OnGoToSettingClicked()
    {
        AnalyticsHelper.Instance.LogNormal("setting_popup_click");
        Permissions.OpenSettings();
    }

    protected override void ShowAnswers(MessagePopupData message)
    {
    }

    [Template(InfoPrefabs.path + nameof(NotificationsSettingPopup))]
    private static void BuildPopup(Node node) => node.Add<NotificationsSettingPopup>(popup =>
    {
        popup.card = Dialog.Build(node, close: popup.OnClose);
        popup.card.Answer("Settings.Title", popup.OnGoToSettingClicked, ButtonLook.Primary);
    });
}
