using Stage.Drawing;

namespace Stage.World;

// How each shader draws a sprite, in the world and in the interface.
public sealed partial class Material
{
    /// <param name="unit">How large a pixel of the sprite's borders is drawn.</param>
    internal void Draw(Painter painter, Sprite sprite, in Rect area, float unit, Tint tint)
    {
        switch (Shader)
        {
            case SpriteGradient:
                painter.Gradient(sprite, area, unit, Corners.Vertical(Shaded(values[0], tint), Shaded(values[1], tint)));
                break;
            case CornerGradient:
                painter.Gradient(sprite, area, unit,
                    new Corners(Shaded(values[0], tint), Shaded(values[1], tint), Shaded(values[2], tint), Shaded(values[3], tint)));
                break;
            case SpriteFill:
                painter.Filled(sprite, area, new Fill(values[0].R, FillKind.Vertical), tint);
                break;
            case SpriteArc:
                painter.Filled(sprite, area, new Fill(values[0].R / 360, FillKind.Radial), tint);
                break;
            case AlphaGradient:
                DrawDimmed(painter, sprite, area, unit, tint, values[0].R, Math.Clamp(values[1].R, 0, 1));
                break;
        }
    }

    private static void DrawDimmed(Painter painter, Sprite sprite, in Rect area, float unit, Tint tint, float alpha, float part)
    {
        // The clips reach a little over the sides, where the soft edge lies; a pixel of the sprite is enough.
        var cut = area.Y + area.Height * part;
        if (part > 0)
        {
            painter.PushClip(new Rect(area.X - unit, area.Y - unit, area.Width + 2 * unit, cut - area.Y + unit));
            painter.Sliced(sprite, area, unit, tint.WithAlpha(tint.A * alpha));
            painter.PopClip();
        }
        if (part < 1)
        {
            painter.PushClip(new Rect(area.X - unit, cut, area.Width + 2 * unit, area.Top - cut + unit));
            painter.Sliced(sprite, area, unit, tint);
            painter.PopClip();
        }
    }

    /// <summary>A gradient's colours take the tint's opacity when they are made, so it must not count twice.</summary>
    private static Tint Shaded(Tint colour, Tint tint) =>
        new(colour.R * tint.R, colour.G * tint.G, colour.B * tint.B, Math.Min(colour.A, tint.A));
}
