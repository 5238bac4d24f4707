using System.Numerics;
using Stage.Drawing;

namespace Stage.Ui;

/// <summary>Dims everything behind it but one control, which alone can still be pressed.</summary>
public sealed class Spotlight : Graphic
{
    public Spotlight()
    {
        Colour = Tint.Black.WithAlpha(0.75f);
        IsTarget = true;
    }

    /// <summary>What shows through; it may be on another canvas. Without one, all is dimmed.</summary>
    public Box? Target { get; set; }

    /// <summary>Free room around the target.</summary>
    public float Margin { get; set; } = 16;

    /// <summary>Rounds the hole; half its height makes a circle or a pill.</summary>
    public float Radius { get; set; } = 28;

    /// <summary>The hole in the node's own coordinates; empty while there is nothing to show.</summary>
    public Rect Hole
    {
        get
        {
            if (Target is not { IsDestroyed: false, Node.IsVisible: true } target)
                return default;
            return Box.AreaOf(target).Grown(Margin);
        }
    }

    protected internal override void Draw(Painter painter, in Rect area)
    {
        var hole = Hole;
        if (hole.IsEmpty)
        {
            painter.Box(area, Colour);
            return;
        }
        painter.PushHole(hole, Math.Min(Radius, Math.Min(hole.Width, hole.Height) / 2));
        painter.Box(area, Colour);
        painter.PopClip();
    }

    protected internal override bool Contains(Vector2 local) => base.Contains(local) && !Hole.Contains(local);
}
