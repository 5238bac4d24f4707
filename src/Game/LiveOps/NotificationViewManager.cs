using System.Numerics;
using Game.Config;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>Shows notices of badges that came closer, one below the other.</summary>
public sealed class NotificationViewManager : Component
{
    private const float First = -224.7f;
    private const float notificationSpacing = 10;

    private readonly List<NotificationView> activeNotifications = [];

    public void ShowBadgeNotification(ConfigBadgeItem row, int progress)
    {
        activeNotifications.RemoveAll(static notice => notice.IsDestroyed);
        var toast = Templates.Create(NotificationView.Template, Node).Get<NotificationView>()!;
        activeNotifications.Add(toast);
        var y = First;
        foreach (var notice in activeNotifications)
        {
            notice.OnScreen = new Vector2(0, y);
            y -= notice.Box().Height + notificationSpacing;
        }
        toast.Show(row, progress);
    }
}
