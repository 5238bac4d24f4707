using System.Numerics;
using Stage.Drawing;
using Stage.World;

namespace Stage.Ui;

/// <summary>A picture, or a plain area of one colour when it has no sprite.</summary>
public sealed class Image : Graphic
{
    private Sprite? sprite;

    public Image() => IsTarget = true;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            if (sprite == value)
                return;
            sprite = value;
            if (value is { Border.IsNone: false } && Mode == ImageMode.Simple)
                Mode = ImageMode.Sliced;
            ContentChanged();
        }
    }

    /// <summary>A sprite with borders is sliced unless told otherwise.</summary>
    public ImageMode Mode { get; set; }

    /// <summary>The part that shows in the mode <see cref="ImageMode.Filled"/>.</summary>
    public Fill Fill { get; set; } = new(1);

    public float FillAmount
    {
        get => Fill.Amount;
        set => Fill = Fill with { Amount = value };
    }

    /// <summary>Keeps the sprite's proportions: it is centred in the box and as large as fits.</summary>
    public bool PreserveAspect { get; set; }

    /// <summary>Rounds the corners of a plain area or of a whole sprite; half the height makes a pill or a circle.</summary>
    public float Radius { get; set; }

    /// <summary>How large a pixel of the sprite is drawn when sliced or tiled.</summary>
    public float PixelScale { get; set; } = 1;

    /// <summary>Colours beyond a plain tint.</summary>
    public Material? Material { get; set; }

    public Blend Blend { get; set; }

    public override Vector2 PreferredSize => sprite?.Size ?? Vector2.Zero;

    /// <summary>Gives the box the sprite's own size.</summary>
    public Image UseOwnSize()
    {
        if (sprite != null)
            Box.Size = sprite.Size;
        return this;
    }

    protected internal override void Draw(Painter painter, in Rect area)
    {
        painter.Blend = Blend;
        if (sprite == null)
            DrawPlain(painter, area);
        else
            DrawSprite(painter, sprite, PreserveAspect ? Fitted(area, sprite.Size) : area);
        painter.Blend = Blend.Normal;
    }

    private void DrawPlain(Painter painter, in Rect area)
    {
        var shown = area;
        if (Mode == ImageMode.Filled)
        {
            var part = Math.Clamp(Fill.Amount, 0, 1);
            var size = Fill.Kind == FillKind.Vertical ? new Vector2(area.Width, area.Height * part) : new Vector2(area.Width * part, area.Height);
            shown = new Rect(Fill.Reversed ? area.Right - size.X : area.X, Fill.Reversed ? area.Top - size.Y : area.Y, size.X, size.Y);
        }
        if (shown.IsEmpty)
            return;
        if (Radius > 0)
            painter.RoundBox(shown, Radius, Colour);
        else
            painter.Box(shown, Colour);
    }

    private void DrawSprite(Painter painter, Sprite sprite, in Rect area)
    {
        if (Material != null)
            Material.Draw(painter, sprite, area, PixelScale, Colour);
        else if (Mode == ImageMode.Sliced)
            painter.Sliced(sprite, area, PixelScale, Colour);
        else if (Mode == ImageMode.Tiled)
            painter.Tiled(sprite, area, PixelScale, Colour);
        else if (Mode == ImageMode.Filled)
            painter.Filled(sprite, area, Fill, Colour);
        else if (Radius > 0)
            painter.Rounded(sprite, area, Radius, Colour);
        else
            painter.Sprite(sprite, area, Colour);
    }

    private static Rect Fitted(in Rect area, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0)
            return area;
        return Rect.Around(area.Center, size * Math.Min(area.Width / size.X, area.Height / size.Y));
    }
}
