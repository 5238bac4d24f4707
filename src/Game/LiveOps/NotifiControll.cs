using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>The marker on a menu button: how much waits behind it.</summary>
public sealed class NotifiControll : Component
{
    public NotificationType type { get; set; }

    /// <summary>Marks a button of the menu that stands now, once.</summary>
    public static void Mark(Node? button, NotificationType type)
    {
        if (button != null && button.Get<NotifiControll>() == null) button.Add<NotifiControll>(marker => marker.type = type);
    }

    protected override void Enabled()
    {
        NotificationsManager.Instance.NotifiChange -= updateNotifi;
        NotificationsManager.Instance.NotifiChange += updateNotifi;
        updateNotifi(type, NotificationsManager.Instance.CountNotifi(type));
    }

    protected override void Disabled() => NotificationsManager.Instance.NotifiChange -= updateNotifi;

    private void updateNotifi(NotificationType changedType, int count)
    {
        if (changedType == type) Node.Box().ShowBadge(count);
    }
}
