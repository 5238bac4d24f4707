using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

// Light that adds to what lies behind. Where the processor draws, Skia's own way to add takes six times as long as covering
// does. Covering with colours that have no opacity comes to the same, and stops at white as it should, but only on opaque
// ground, and only for shapes with hard edges that a shader fills.
public sealed unsafe partial class Painter
{
    private bool TakesLight => Blend == Blend.Additive && scope.TakesLight;

    /// <summary>Readies the paint for the light at hand, however many parts or copies of it follow. Take it away again with null.</summary>
    private void Hold(Light? shown) => Native.sk_paint_set_shader(paint.Handle, shown?.Shader.Handle ?? 0);

    /// <summary>Draws a part of the light that is held.</summary>
    /// <param name="unit">How large the units of <paramref name="target"/> are.</param>
    private void Shine(in SKRect source, in SKRect target, float unit)
    {
        if (source.Width <= 0 || source.Height <= 0 || target.Width <= 0 || target.Height <= 0) return;
        float x = target.Width / source.Width, y = target.Height / source.Height;
        var place = new Matrix3x2(x * unit, 0, 0, -y * unit, (target.Left - source.Left * x) * unit, (source.Top * y - target.Top) * unit) * total;
        Set(place, 1, 1);
        held = CanvasMatrix.None;
        // A turned picture takes the processor so much longer that it pays to leave out what is dark.
        if (IsTurned && source == light!.Area && light.Outline is { } outline) Canvas.DrawPath(outline, paint);
        else if (IsTurned) Canvas.DrawRect(source, paint);
        // Edges between pixels, so that neighbours neither overlap nor leave a gap.
        else Canvas.DrawRect(new SKRect(
            Whole(source.Left, place.M11, place.M31), Whole(source.Top, place.M22, place.M32),
            Whole(source.Right, place.M11, place.M31), Whole(source.Bottom, place.M22, place.M32)), paint);

        static float Whole(float edge, float scale, float shift) => (MathF.Round(edge * scale + shift) - shift) / scale;
    }

    /// <summary>Draws the light that is held as one of many, which is quicker than all at once for any that is not turned.</summary>
    private void Shine(in SKRect source, in Placement place, float unit)
    {
        var alpha = (place.Colour >> 24) / 255f * Alpha;
        if (alpha <= 0.002f) return;
        Mix(false);
        Ink(White(alpha));
        var size = new Vector2(source.Width, source.Height) * (unit * place.Scale);
        Shine(source, Flipped(Rect.Around(place.Center, size)), 1);
    }

    /// <summary>Draws the light at hand with its borders at one unit a pixel and only the middle stretched.</summary>
    private void Shine(in SKRectI source, int* columns, int* rows, in SKRect target, float unit)
    {
        var u = stackalloc float[4] { source.Left, columns[0], columns[1], source.Right };
        var v = stackalloc float[4] { source.Top, rows[0], rows[1], source.Bottom };
        float* x = stackalloc float[4], y = stackalloc float[4];
        Lay(u, x, target.Left, target.Right);
        Lay(v, y, target.Top, target.Bottom);
        Hold(light);
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
            Shine(new SKRect(u[column], v[row], u[column + 1], v[row + 1]), new SKRect(x[column], y[row], x[column + 1], y[row + 1]), unit);
        Hold(null);

        static void Lay(float* from, float* to, float start, float end)
        {
            float first = from[1] - from[0], last = from[3] - from[2];
            // Borders that find no room shrink.
            var part = Math.Min(1, (end - start) / (first + last));
            (to[0], to[1], to[2], to[3]) = (start, start + first * part, end - last * part, end);
        }
    }
}
