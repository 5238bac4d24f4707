using System.Numerics;
using Game.App;
using Game.Config;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>
/// Shows notices of badges that came closer, two at a time, so that what lies below can still be read. They wait until a pop-up is answered.
/// </summary>
public sealed class NotificationViewManager : Component
{
    private const float First = -224.7f;
    private const float notificationSpacing = 10;

    private const int Most = 2;

    private readonly List<NotificationView> activeNotifications = [];
    private readonly Queue<(ConfigBadgeItem Row, int Progress)> waiting = [];

    public void ShowBadgeNotification(ConfigBadgeItem row, int progress)
    {
        waiting.Enqueue((row, progress));
        ShowWaiting();
    }

    protected override void Update()
    {
        if (waiting.Count == 0) return;
        // A song begins: what came closer before it is no news any more after it.
        if (SceneManager.Instance.CurrentScene is Scenes.GamePlay or Scenes.GamePlayOnline) waiting.Clear();
        // The next ones come when all are gone, or those in sight would have to jump.
        activeNotifications.RemoveAll(static notice => notice.IsDestroyed);
        if (activeNotifications.Count == 0) ShowWaiting();
    }

    private void ShowWaiting()
    {
        if (SV_Root.Instance.HavePopup()) return;
        activeNotifications.RemoveAll(static notice => notice.IsDestroyed);
        while (activeNotifications.Count < Most && waiting.TryDequeue(out var next)) Show(next.Row, next.Progress);
    }

    private void Show(ConfigBadgeItem row, int progress)
    {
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
