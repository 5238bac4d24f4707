using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

// Pictures: whole, sliced, tiled, filled, and many at once.
public sealed unsafe partial class Painter
{
    private SKRotationScaleMatrix[] atlasPlaces = new SKRotationScaleMatrix[256];
    private SKRect[] atlasSources = new SKRect[256];
    private uint[] atlasColours = new uint[256];

    /// <summary>Draws the sprite stretched over <paramref name="area"/>.</summary>
    public void Sprite(Sprite sprite, in Rect area, Tint tint)
    {
        var image = sprite.Drawable;
        if (Grow(sprite, Math.Min(area.Width / sprite.Area.Width, area.Height / sprite.Area.Height))) image = sprite.Drawable;
        if (image == null || area.Width == 0 || area.Height == 0) return;
        var from = sprite.Area;
        float x = area.Width / from.Width, y = area.Height / from.Height;
        var margin = MarginOf(sprite, Math.Max(x, y));
        if (!Picture(sprite, ref image, tint, margin > 0)) return;
        if (!Mark(area, 0)) return;
        if (light == null && CopyPixels(sprite, image, area)) return;
        Hold(CanvasMatrix.Upright);
        var target = Flipped(area);
        target.Inflate(margin * x, margin * y);
        var source = new SKRect(from.Left - margin, from.Top - margin, from.Right + margin, from.Bottom + margin);
        // Without the margin half a pixel is left out too: smoothing would mix in what lies beside it.
        if (margin < sprite.Margin) source.Inflate(-0.5f, -0.5f);
        Stretch(image, source, target, x, margin == 0);
    }

    /// <summary>Draws the sprite with round corners, which takes the processor half as long as a clip that cuts them.</summary>
    public void Rounded(Sprite sprite, in Rect area, float radius, Tint tint)
    {
        Grow(sprite, Math.Min(area.Width / sprite.Area.Width, area.Height / sprite.Area.Height));
        var shader = sprite.Whole;
        if (shader == null || area.IsEmpty || !Picture(tint)) return;
        Note(sprite);
        if (!Mark(area, radius)) return;
        var from = sprite.Area;
        float x = area.Width / from.Width, y = area.Height / from.Height;
        HoldPixels(from, area);
        rounded.SetRect(new SKRect(from.Left, from.Top, from.Right, from.Bottom), radius / x, radius / y);
        paint.IsAntialias = true;
        Native.sk_paint_set_shader(paint.Handle, shader.Handle);
        Canvas.DrawRoundRect(rounded, paint);
        Native.sk_paint_set_shader(paint.Handle, 0);
        paint.IsAntialias = false;
    }

    /// <summary>Draws the sprite with its borders at their own width and only the middle stretched.</summary>
    /// <param name="unitsPerPixel">How wide one pixel of the sprite's border is drawn.</param>
    public void Sliced(Sprite sprite, in Rect area, float unitsPerPixel, Tint tint)
    {
        if (sprite.Border.IsNone)
        {
            Sprite(sprite, area, tint);
            return;
        }
        var image = sprite.Drawable;
        if (Grow(sprite, unitsPerPixel / sprite.Density)) image = sprite.Drawable;
        if (image == null || area.IsEmpty) return;

        var from = sprite.Area;
        var unit = unitsPerPixel / sprite.Density;
        if (unit * totalScale < 0.6f)
        {
            // Skia's own slicing has no smaller copies to draw from, so much reduced art would flicker.
            var opaque = tint.WithAlpha(1);
            Gradient(sprite, area, unitsPerPixel, new Corners(opaque, opaque, opaque, opaque), tint.A);
            return;
        }
        var margin = MarginOf(sprite, unit);
        var border = sprite.Border;
        var density = sprite.Density;
        var left = Math.Clamp((int)MathF.Round(border.Left * density), 0, from.Width - 1);
        var right = Math.Clamp((int)MathF.Round(border.Right * density), 0, from.Width - left - 1);
        var top = Math.Clamp((int)MathF.Round(border.Top * density), 0, from.Height - 1);
        var bottom = Math.Clamp((int)MathF.Round(border.Bottom * density), 0, from.Height - top - 1);

        if (!Picture(sprite, ref image, tint) || !Mark(area, unitsPerPixel)) return;
        var target = Flipped(area);
        target = new SKRect(target.Left / unit - margin, target.Top / unit - margin, target.Right / unit + margin, target.Bottom / unit + margin);

        var columns = stackalloc int[2] { from.Left + left, from.Right - right };
        var rows = stackalloc int[2] { from.Top + top, from.Bottom - bottom };
        var bounds = new SKRectI(from.Left - margin, from.Top - margin, from.Right + margin, from.Bottom + margin);
        if (light != null)
        {
            Shine(bounds, columns, rows, target, unit);
            return;
        }
        // Skia draws the fixed strips at one unit a pixel, so the canvas gets a unit of that size.
        Set(total, unit, -1);
        held = CanvasMatrix.None;
        var lattice = new Native.Lattice { XDivisions = columns, YDivisions = rows, XCount = 2, YCount = 2, Bounds = &bounds };
        Native.sk_canvas_draw_image_lattice(Canvas.Handle, image.Handle, &lattice, &target, SKFilterMode.Linear, paint.Handle);
    }

    /// <summary>Repeats the sprite from the bottom left until <paramref name="area"/> is full.</summary>
    public void Tiled(Sprite sprite, in Rect area, float unitsPerPixel, Tint tint)
    {
        var shader = sprite.Pattern;
        if (shader == null || area.IsEmpty || !Picture(tint)) return;
        Note(sprite);
        if (!Mark(area, unitsPerPixel)) return;
        var unit = unitsPerPixel / sprite.Density;
        var corner = Matrix3x2.CreateTranslation(area.X, area.Y) * total;
        Set(corner, unit, -1);
        held = CanvasMatrix.None;
        Native.sk_paint_set_shader(paint.Handle, shader.Handle);
        Canvas.DrawRect(new SKRect(0, -area.Height / unit, area.Width / unit, 0), paint);
        Native.sk_paint_set_shader(paint.Handle, 0);
    }

    /// <summary>Draws only a part of the sprite, which itself lies over the whole of <paramref name="area"/>.</summary>
    public void Filled(Sprite sprite, in Rect area, Fill fill, Tint tint)
    {
        var amount = Math.Clamp(fill.Amount, 0, 1);
        if (amount <= 0) return;
        if (amount >= 1)
        {
            Sprite(sprite, area, tint);
            return;
        }
        if (fill.Kind == FillKind.Radial)
        {
            Pie(sprite, area, amount * 360, fill, tint);
            return;
        }

        var image = sprite.Drawable;
        if (image == null || area.IsEmpty || !Picture(sprite, ref image, tint)) return;
        if (!Mark(area, [(int)fill.Kind, fill.Reversed ? 1 : 0, amount])) return;
        Hold(CanvasMatrix.Upright);
        var from = sprite.Area;
        var source = new SKRect(from.Left, from.Top, from.Right, from.Bottom);
        var target = Flipped(area);
        switch (fill.Kind, fill.Reversed)
        {
            case (FillKind.Horizontal, false):
                source.Right = source.Left + source.Width * amount;
                target.Right = target.Left + target.Width * amount;
                break;
            case (FillKind.Horizontal, true):
                source.Left = source.Right - source.Width * amount;
                target.Left = target.Right - target.Width * amount;
                break;
            case (_, false):
                source.Top = source.Bottom - source.Height * amount;
                target.Top = target.Bottom - target.Height * amount;
                break;
            case (_, true):
                source.Bottom = source.Top + source.Height * amount;
                target.Bottom = target.Top + target.Height * amount;
                break;
        }
        Stretch(image, source, target, area.Width / from.Width, true);
    }

    /// <summary>Draws many copies of one sprite in a single call: the cheapest way for sparks, snow and stars.</summary>
    public void Sprites(Sprite sprite, ReadOnlySpan<Placement> placements)
    {
        var image = sprite.Drawable;
        if (image == null || placements.IsEmpty || !Picture(Tint.White)) return;
        Note(sprite);
        if (atlasPlaces.Length < placements.Length)
        {
            var room = (int)BitOperations.RoundUpToPowerOf2((uint)placements.Length);
            atlasPlaces = new SKRotationScaleMatrix[room];
            atlasSources = new SKRect[room];
            atlasColours = new uint[room];
        }

        var from = sprite.Area;
        var margin = sprite.Margin;
        var source = new SKRect(from.Left - margin, from.Top - margin, from.Right + margin, from.Bottom + margin);
        var unit = 1 / (sprite.Density * sprite.PixelsPerUnit);
        float middleX = source.Width / 2, middleY = source.Height / 2;
        var reach = MathF.Sqrt(middleX * middleX + middleY * middleY) * unit;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var place in placements)
        {
            var corner = new Vector2(reach * MathF.Abs(place.Scale));
            min = Vector2.Min(min, place.Center - corner);
            max = Vector2.Max(max, place.Center + corner);
        }
        var around = Rect.Between(min, max);
        if (!Mark(placements, reach, around)) return;

        var takesLight = TakesLight && !IsTurned;
        Light? shown = null;
        // Most sparks have the colour of the one before.
        var colour = 0u;
        var count = 0;
        foreach (ref readonly var place in placements)
        {
            if (takesLight && colour != (place.Colour | 0xff000000)) light = sprite.Picture.LightIn(colour = place.Colour | 0xff000000);
            if (takesLight && light != null && place is { Angle: 0, Scale: > 0 })
            {
                if (light != shown) Hold(shown = light);
                Shine(source, place, unit);
                continue;
            }
            // The picture is stored upside down for us, so a turn to the left is one to the right for Skia.
            var (sin, cos) = place.Angle == 0 ? (0, 1) : MathF.SinCos(-place.Angle);
            sin *= place.Scale * unit;
            cos *= place.Scale * unit;
            atlasPlaces[count] = new SKRotationScaleMatrix(cos, sin,
                place.Center.X - cos * middleX + sin * middleY,
                -place.Center.Y - sin * middleX - cos * middleY);
            atlasSources[count] = source;
            atlasColours[count++] = place.Colour;
        }

        if (shown != null) Hold(null);
        if (count == 0) return;
        // The lights had a paint of their own.
        Picture(Tint.White);
        Hold(CanvasMatrix.Upright);
        // Told where they lie, whoever draws another strip of the frame passes over them.
        var (sampling, bounds) = (smooth, Flipped(around));
        fixed (SKRotationScaleMatrix* places = atlasPlaces)
        fixed (SKRect* sources = atlasSources)
        fixed (uint* colours = atlasColours)
            Native.sk_canvas_draw_atlas(Canvas.Handle, image.Handle, places, sources, colours, count,
                SKBlendMode.Modulate, &sampling, &bounds, paint.Handle);
    }

    /// <summary>
    /// Lays a picture as wide as the phone on whole pixels when it has as many as it covers; false for any other. Smoothing it
    /// would only blur it, and would take longer than the rest of the frame where the processor draws.
    /// </summary>
    private bool CopyPixels(Sprite sprite, SKImage image, in Rect area)
    {
        var from = sprite.Area;
        if (IsTurned || image.Width != from.Width + 2 * sprite.Margin || image.Height != from.Height + 2 * sprite.Margin) return false;
        Vector2 a = Vector2.Transform(area.Min, total), b = Vector2.Transform(area.Max, total);
        // A picture that is flipped has its corners the other way round.
        if (b.X - a.X < Letterbox.PhoneWidth * toDevice.M11 - 1 || MathF.Abs(b.X - a.X - from.Width) >= 1 || MathF.Abs(a.Y - b.Y - from.Height) >= 1) return false;
        Canvas.ResetMatrix();
        held = CanvasMatrix.None;
        // The margin is drawn along: picking out a part would cost more than its clear pixels.
        Canvas.DrawImage(image, MathF.Round(a.X) - from.Left, MathF.Round(b.Y) - from.Top, SKSamplingOptions.Default, paint);
        return true;
    }

    /// <summary>Has what follows drawn in the pixels of a picture, a part of which lies over <paramref name="area"/>.</summary>
    private void HoldPixels(in PixelArea part, in Rect area)
    {
        float x = area.Width / part.Width, y = area.Height / part.Height;
        Set(new Matrix3x2(x, 0, 0, -y, area.X - part.Left * x, area.Top + part.Top * y) * total, 1, 1);
        held = CanvasMatrix.None;
    }

    /// <summary>Has art drawn anew that is shown larger than it was made; true when that was tried.</summary>
    private bool Grow(Sprite sprite, float unitsPerPixel)
    {
        var stretch = unitsPerPixel * totalScale;
        if (!sprite.CanGrow || stretch <= 1.3f) return false;
        Art.Grow(sprite, stretch);
        return true;
    }

    /// <summary>The clear margin softens an edge by a pixel. On a sprite much enlarged that would be a wide blur, so it stays out.</summary>
    private int MarginOf(Sprite sprite, float unitsPerPixel) => unitsPerPixel * totalScale > 1.5f ? 0 : sprite.Margin;

    /// <summary>A turned or unpadded picture needs its edge smoothed; all others come with a clear margin.</summary>
    private void Stretch(SKImage image, in SKRect source, in SKRect target, float unitsPerPixel, bool hardEdge)
    {
        if (light != null)
        {
            Hold(light);
            Shine(source, target, 1);
            Hold(null);
            return;
        }
        var smoothEdge = hardEdge && IsTurned;
        if (smoothEdge) paint.IsAntialias = true;
        var sampling = unitsPerPixel * totalScale >= 0.75f ? smooth : Gpu.Context == null ? shrunkInMemory : shrunk;
        Canvas.DrawImage(image, source, target, sampling, paint);
        if (smoothEdge) paint.IsAntialias = false;
    }
}
