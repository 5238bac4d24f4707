using System.Numerics;
using Game.App;
using Game.Config;
using Game.Ui.Menu;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>
/// Shows notices of badges that came closer, two at a time, so that what lies below can still be read. They wait until pop-ups are
/// answered and the mascot has spoken, and make room for whatever the player opens.
/// </summary>
public sealed class NotificationViewManager : Component
{
    private const float First = -224.7f;
    private const float notificationSpacing = 10;

    private const int Most = 2;

    /// <summary>One pop-up often leads to the next.</summary>
    private const float QuietSeconds = 0.6f;

    private readonly List<NotificationView> activeNotifications = [];
    private readonly Queue<(ConfigBadgeItem Row, int Progress)> waiting = [];
    private float quietFor;

    public void ShowBadgeNotification(ConfigBadgeItem row, int progress)
    {
        if (waiting.Count == 0) quietFor = 0;
        waiting.Enqueue((row, progress));
    }

    protected override void Update()
    {
        activeNotifications.RemoveAll(static notice => notice.IsDestroyed);
        if (waiting.Count + activeNotifications.Count == 0) return;
        var isInSong = SceneManager.Instance.CurrentScene is Scenes.GamePlay or Scenes.GamePlayOnline;
        // What came closer before a song is no news any more after it.
        if (isInSong) waiting.Clear();
        if (isInSong || SV_Root.IsCovering() || MascotTalk.IsShown)
        {
            quietFor = 0;
            foreach (var notice in activeNotifications) notice.Leave();
            return;
        }
        quietFor += Time.Delta;
        // The next ones come when all are gone, or those in sight would have to jump.
        if (quietFor < QuietSeconds || activeNotifications.Count > 0) return;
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
