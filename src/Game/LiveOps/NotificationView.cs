using System.Collections;
using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>A notice that slides in at the side, stays a moment and rises away.</summary>
public sealed class NotificationView : Component
{
    public const string Template = "BadgeNotification";

    private const float SlideIn = 250;
    private const float slideDuration = 1;
    private const float displayDuration = 2;
    private const float fadeDuration = 1;
    private const float moveUpDistance = 50;

    private Toast toast = null!;
    private Routine? motion;

    /// <summary>Where it stands, seen from its parent's upper edge.</summary>
    public Vector2 OnScreen { get; set; }

    public void Show(ConfigBadgeItem row, int progress)
    {
        toast.Say(Words.Of("Badge.Closer", row.Title), BadgeTrackerManager.PathOfIcon(row)).With(progress, row.amountToUnlock, row.Task);
        motion = Run(SlideInAndFadeOut());
    }

    /// <summary>Makes room at once.</summary>
    public void Leave()
    {
        if (motion == null) return;
        motion.Stop();
        motion = null;
        this.Box().Leave().OnDone(Node.Destroy);
    }

    private IEnumerator SlideInAndFadeOut()
    {
        foreach (var at in Steps(slideDuration))
        {
            // It arrives softly, while it becomes clear evenly.
            var left = (1 - at) * (1 - at) * (1 - at);
            Place(new Vector2(SlideIn * left, 0), at);
            yield return null;
        }
        yield return Wait.Seconds(displayDuration);
        foreach (var at in Steps(fadeDuration))
        {
            Place(new Vector2(0, moveUpDistance * at), 1 - at);
            yield return null;
        }
        Node.Destroy();
    }

    /// <summary>The progress of each frame, up to exactly 1.</summary>
    private static IEnumerable<float> Steps(float seconds)
    {
        var start = Time.Now;
        for (var at = 0f; at < 1; at = (float)(Time.Now - start) / seconds)
            yield return at;
        yield return 1;
    }

    private void Place(Vector2 shift, float alpha)
    {
        this.Box().Position = OnScreen + shift;
        Get<Group>()!.Alpha = alpha;
    }

    [Template(Template)]
    private static void Build(Node node)
    {
        var toast = node.Box().Place(Anchor.Top, 0, 0, 920, 190).BecomePart<Toast>();
        toast.IsMovedByOwner = true;
        node.Add<NotificationView>(view => view.toast = toast);
    }
}
