using System.Collections;
using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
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

    private Group group = null!;
    private Image icon = null!;
    private Label message = null!;
    private Label title = null!;
    private Label progressText = null!;
    private Image progressFill = null!;

    /// <summary>Where it stands, seen from its parent's upper edge.</summary>
    public Vector2 OnScreen { get; set; }

    public void Show(ConfigBadgeItem row, int progress)
    {
        message.Text = $"{row.name} Updated";
        title.Text = row.description;
        progressText.Text = $"{progress}/{row.amountToUnlock}";
        progressFill.Box.SetAnchors(Vector2.Zero, new Vector2(Math.Clamp((float)progress / Math.Max(row.amountToUnlock, 1), 0.06f, 1), 1));
        if (Art.Has("badges/" + row.id))
            icon.Sprite = Art.Sprite("badges/" + row.id);
        Run(SlideInAndFadeOut());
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
        group.Alpha = alpha;
    }

    [Template(Template)]
    private static void Build(Node node)
    {
        var box = node.Box().Place(Anchor.Top, 0, 0, 920, 190).Card();
        var icon = box.AddBox("Icon").PlaceMiddle(Anchor.Left, 100, 0, 140, 140).With<Image>(image => image.PreserveAspect = true);
        var message = box.AddBox("Message").FillTop(60, down: 22, left: 196, right: 40).AddLabel("", TypeScale.Text with { Weight = FontWeight.SemiBold, SmallestSize = 24 });
        var title = box.AddBox("Title").FillTop(44, down: 78, left: 196, right: 40).AddLabel("", TypeScale.Small with { SmallestSize = 20 }, Palette.QuietText);
        var bar = box.AddBox("Progress").FillBottom(28, up: 28, left: 196, right: 190);
        bar.AddArt("ui/progress");
        var fill = bar.AddBox("Fill").Fill().AddArt("ui/progress-fill");
        var text = box.AddBox("Count").Place(Anchor.BottomRight, -40, 20, 136, 44).AddLabel("", TypeScale.Small with { Align = TextAlign.Right, SmallestSize = 18 });
        node.Add<NotificationView>(view =>
        {
            view.group = node.Add<Group>(group => (group.Alpha, group.BlocksPresses) = (0, false));
            (view.icon, view.message, view.title, view.progressText, view.progressFill) = (icon, message, title, text, fill);
        });
    }
}
