using System.Numerics;
using Stage.Drawing;

namespace Stage.World;

/// <summary>Shows a sprite in the world.</summary>
public sealed class SpriteRenderer : Drawn, IColoured
{
    private Sprite? sprite;
    private SpriteMode mode;
    private Vector2 size;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value) return;
            sprite = value;
            BoundsChanged();
        }
    }

    public Tint Colour { get; set; } = Tint.White;

    public float Alpha
    {
        get => Colour.A;
        set => Colour = Colour.WithAlpha(value);
    }

    public SpriteMode Mode
    {
        get => mode;
        set
        {
            if (mode == value) return;
            if (mode == SpriteMode.Simple && size == default) size = Size;
            mode = value;
            BoundsChanged();
        }
    }

    /// <summary>The size drawn, in units: the sprite's own, or when sliced or tiled whatever is set.</summary>
    public Vector2 Size
    {
        get => mode == SpriteMode.Simple || size == default ? sprite?.Bounds.Size ?? default : size;
        set
        {
            if (size == value) return;
            size = value;
            BoundsChanged();
        }
    }

    /// <summary>Additive for light.</summary>
    public Blend Blend { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Colours beyond the tint; shared with whoever else holds it.</summary>
    public Material? Material { get; set; }

    /// <summary>The area around the node that it covers, before the node's place and scale.</summary>
    public Rect LocalBounds
    {
        get
        {
            if (sprite == null) return default;
            var drawn = Size;
            var pivot = sprite.Pivot;
            return new Rect(-(FlipX ? 1 - pivot.X : pivot.X) * drawn.X, -(FlipY ? 1 - pivot.Y : pivot.Y) * drawn.Y, drawn.X, drawn.Y);
        }
    }

    protected override Rect MeasureBounds() => LocalBounds.Through(Node.WorldMatrix);

    protected internal override void Draw(Painter painter, in Matrix3x2 view)
    {
        if (sprite == null || Colour.A <= 0) return;
        var place = Node.WorldMatrix * view;
        // Flipped around the node, so the unflipped area is the one to draw.
        if (FlipX || FlipY) place = Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * place;
        painter.Transform = place;
        var drawn = Size;
        var area = new Rect(-sprite.Pivot.X * drawn.X, -sprite.Pivot.Y * drawn.Y, drawn.X, drawn.Y);
        var unit = 1 / sprite.PixelsPerUnit;
        painter.Blend = Blend;
        if (Material != null) Material.Draw(painter, sprite, area, unit, Colour);
        else if (mode == SpriteMode.Sliced) painter.Sliced(sprite, area, unit, Colour);
        else if (mode == SpriteMode.Tiled) painter.Tiled(sprite, area, unit, Colour);
        else painter.Sprite(sprite, area, Colour);
        painter.Blend = Blend.Normal;
    }
}
