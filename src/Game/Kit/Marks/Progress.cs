using System.Numerics;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>How far something has come, with its count at the right. A full one turns mint.</summary>
public sealed class Progress : Part
{
    public const float High = 24, Low = 12;

    private const float GrowSeconds = 0.4f, CountWidth = 150;

    private Box track = null!, fill = null!;
    private Image filling = null!;
    private Label count = null!;
    private float part;

    protected internal override Vector2 NaturalSize => new(600, 40);

    protected internal override void Lay()
    {
        track = Box.AddBox("Track");
        track.AddArt("ui/progress");
        fill = track.AddBox("Fill");
        filling = fill.AddArt("ui/progress-fill");
        count = Box.AddBox("Count").FillRight(CountWidth).AddLine("", TypeScale.Small.OnTheRight().Number(), Palette.QuietText);
        Lower(false, false);
    }

    /// <summary>"3 / 10"; grows from what it showed before.</summary>
    public Progress Show(int reached, int goal, bool isSmall = false)
    {
        count.Text = $"{reached:N0} / {goal:N0}";
        Lower(isSmall, true);
        return Show(goal > 0 ? (float)reached / goal : 1);
    }

    /// <summary>A part from 0 to 1, without a count.</summary>
    public Progress ShowPart(float reached, bool isSmall = false)
    {
        Lower(isSmall, false);
        return Show(reached);
    }

    private Progress Show(float reached)
    {
        reached = Math.Clamp(reached, 0, 1);
        Tween.Stop(this);
        if (IsLive) Tween.Number(part, reached, GrowSeconds, Draw, this).Ease(Ease.OutCubic).RealTime();
        else Draw(reached);
        return this;
    }

    private void Lower(bool isSmall, bool hasCount)
    {
        var height = isSmall ? Low : High;
        // Thousands need more room, which the track gives.
        var width = Math.Max(CountWidth, MathF.Ceiling(count.PreferredSize.X));
        count.Node.IsOn = hasCount;
        count.Box.FillRight(width);
        track.SetAnchors(Anchor.Left, Anchor.Right);
        track.SetOffsets(new Vector2(0, -height / 2), new Vector2(hasCount ? -width - 16 : 0, height / 2));
        Draw(part);
    }

    private void Draw(float value)
    {
        part = value;
        filling.Sprite = Art.Sprite(value >= 1 ? "ui/progress-done" : "ui/progress-fill");
        fill.Node.IsOn = value > 0;
        // By its part of the track, which may become wider or narrower; never shorter than it is high.
        fill.SetAnchors(Vector2.Zero, new Vector2(value, 1));
        fill.SetOffsets(Vector2.Zero, new Vector2(Math.Max(0, track.Height - track.Width * value), 0));
    }
}
