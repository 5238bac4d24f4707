using Svg.Skia;

namespace Stage.Drawing;

/// <summary>
/// Does aside, while the window opens, what would otherwise hold up the first frame: loading Skia, listing the system's
/// fonts, reading ours, and getting the reader of drawings going.
/// </summary>
public static class Warmup
{
    private const string Drawing =
        """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><defs><linearGradient id="a"><stop offset="0" stop-color="#fff"/></linearGradient></defs><g opacity="0.5"><rect width="8" height="8" rx="2" fill="url(#a)"/><path d="M0 0L8 8"/></g></svg>""";

    /// <summary>Call it first thing in the program. Nobody has to wait for it.</summary>
    public static Task Begin() => Task.WhenAll(
        Task.Run(static () => Art.Rasterise(Drawing, 8, 8).Dispose()),
        Task.Run(static () => new TextShaper().Shape("a", [default], FontWeight.Regular, false)));

    /// <summary>
    /// Draws every kind of thing once, out of sight: a graphics driver translates each effect when it is first used,
    /// which would be felt in the middle of a song.
    /// </summary>
    internal static void DrawEffects()
    {
        using var target = new PictureTarget(32, 32);
        using var text = new TextLayout { Text = "a", Style = new TextStyle { Size = 12 } };
        var colours = new[] { Tint.White, Tint.White.WithAlpha(0.5f), new Tint(1, 0.5f, 0.5f) };
        using var picture = Art.Rasterise(Drawing, 8, 8);
        var sprite = new Sprite(picture) { Border = Border.All(2) };
        var area = new Rect(2, 2, 20, 20);
        var painter = target.Begin(Tint.Black);
        foreach (var blend in Enum.GetValues<Blend>())
        foreach (var colour in colours)
        {
            painter.Blend = blend;
            painter.Box(area, colour);
            painter.Sprite(sprite, area, colour);
            painter.Sliced(sprite, area, 1, colour);
            painter.Tiled(sprite, area, 1, colour);
            painter.Filled(sprite, area, new Fill(0.4f, FillKind.Radial), colour);
            painter.Gradient(sprite, area, 1, Corners.Vertical(colour, Tint.Black));
            painter.Sprites(sprite, [new Placement(area.Center, 50, 1, colour.Packed)]);
            painter.Triangles(null, [area.Min, area.Max, area.Center], [], [colour.Packed, colour.Packed, colour.Packed], [0, 1, 2], Tint.White);
        }
        painter.Blend = Blend.Normal;
        painter.RoundBox(area, 4, Tint.White);
        painter.Line(area.Min, area.Max, 2, Tint.White);
        painter.Text(text, area, Tint.White);
        painter.PushClip(area, 4);
        painter.Sprite(sprite, area, Tint.White);
        painter.PopClip();
        painter.PushHole(area, 4);
        painter.Box(area.Grown(2), Tint.Black);
        painter.PopClip();
        painter.PushLayer(area, 0.5f);
        painter.Sprite(sprite, area, Tint.White);
        painter.PushMask();
        painter.Sprite(sprite, area, Tint.White);
        painter.PopLayer();
        painter.PopLayer();
        target.End();
    }
}
