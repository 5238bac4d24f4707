using Game.App;
using Game.Config;

namespace Game.LiveOps;

/// <summary>Tells the player of badges, wherever they are.</summary>
public static class BadgeNotices
{
    /// <summary>The badge has come closer.</summary>
    public static void ShowNotifyUnlockBadge(this SV_Root root, ConfigBadgeItem badge, int progress) =>
        root.Notices.Node.GetOrAdd<NotificationViewManager>().ShowBadgeNotification(badge, progress);
}
