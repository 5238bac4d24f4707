using System.Numerics;
using Stage.Drawing;

namespace Stage.World;

/// <summary>A text in the world, around its node.</summary>
public sealed class WorldText : Drawn, IColoured
{
    private readonly TextLayout layout = new() { Style = new TextStyle { Align = TextAlign.Center, Rise = TextRise.Middle, Wrap = false } };
    private Vector2 size, room;
    /// <summary>What the text needs, until it changes: a text that travels is asked for its bounds in each frame.</summary>
    private Vector2? needed;

    public string Text
    {
        get => layout.Text;
        set
        {
            layout.Text = value;
            needed = null;
            BoundsChanged();
        }
    }

    /// <summary>Its sizes are pixels of the phone, 100 to a unit.</summary>
    public TextStyle Style
    {
        get => layout.Style;
        set
        {
            layout.Style = value;
            needed = null;
            BoundsChanged();
        }
    }

    public Tint Colour { get; set; } = Tint.White;

    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    /// <summary>The room for the text in units, with the node in its middle; by default as much as it needs.</summary>
    public Vector2 Size
    {
        get => size == default ? needed ??= layout.PreferredSize / Letterbox.PixelsPerUnit : size;
        set
        {
            size = value;
            BoundsChanged();
        }
    }

    protected override Rect MeasureBounds()
    {
        // Measured once for each change: measuring undoes the lines that are drawn.
        var covered = Size;
        room = covered * Letterbox.PixelsPerUnit;
        return Rect.Around(default, covered).Through(Node.WorldMatrix);
    }

    protected internal override void Draw(Painter painter, in Matrix3x2 view)
    {
        if (layout.Text.Length == 0) return;
        painter.Transform = Matrix3x2.CreateScale(1 / Letterbox.PixelsPerUnit) * Node.WorldMatrix * view;
        painter.Text(layout, Rect.Around(default, room), Colour);
    }

    protected override void Destroyed() => layout.Dispose();
}
