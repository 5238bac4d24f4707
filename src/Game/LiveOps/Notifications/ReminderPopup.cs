using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>A reminder that fell due while the player was away. Its button does what it proposes.</summary>
public sealed class ReminderPopup : SVView
{
    private const string Name = "ReminderPopup";

    private ZelNotificationData? reminder;
    private Dialog dialog = null!;

    public static void Show(ZelNotificationData reminder) => SV_Root.Instance.LoadPopup(Name, reminder);

    public override void OnSet(object? data)
    {
        reminder = data as ZelNotificationData;
        if (reminder != null) dialog.Say(reminder.content, reminder.title);
    }

    public void Accept()
    {
        OnClose();
        if (reminder != null) NotificationDeepLink.ProcessNotificationData(reminder, ActionFrom.LOCAL_NOTIFICATION);
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<ReminderPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "Reminder.Go", popup.OnClose);
        popup.dialog.Answer("Reminder.Go", popup.Accept, ButtonLook.Primary);
    });
}
