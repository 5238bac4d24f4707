using System.Collections.Concurrent;
using SkiaSharp;
using Svg.Skia;

namespace Stage.Drawing;

// Drawings that always lie over each other become one picture: each that fills the screen takes as long as a page of text.
public static partial class Art
{
    private static readonly ConcurrentDictionary<string, Cover> covers = new();

    /// <summary>A drawing with another stretched over it in a colour of its own.</summary>
    public static Sprite Covered(string name, string cover, Tint colour)
    {
        var both = $"{name}+{cover}{colour.Packed:x8}";
        if (!covers.ContainsKey(both) && Read(name) is { } svg)
        {
            Define(both, svg);
            covers[both] = new Cover(cover, colour);
        }
        return Sprite(both);
    }

    private sealed record Cover(string Name, Tint Colour)
    {
        public void DrawOn(SKCanvas canvas, SKRect area)
        {
            using var drawing = new SKSvg();
            if (Read(Name) is not { } svg || drawing.FromSvg(svg) is not { } picture) return;
            using var tint = SKColorFilter.CreateBlendMode(Colour.Sk, SKBlendMode.Modulate);
            using var paint = new SKPaint { ColorFilter = tint };
            var own = picture.CullRect;
            canvas.Translate(area.Left, area.Top);
            canvas.Scale(area.Width / own.Width, area.Height / own.Height);
            canvas.Translate(-own.Left, -own.Top);
            canvas.DrawPicture(picture, paint);
        }
    }
}
