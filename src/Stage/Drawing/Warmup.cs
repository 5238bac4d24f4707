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

    /// <summary>Pixels of the phone.</summary>
    private const int Large = 300;

    private static IEnumerator<int>? effects;

    /// <summary>
    /// Draws one kind of thing out of sight, another with each call; false when all were drawn. A graphics driver translates
    /// each effect when it is first used, which would be felt in the middle of a song.
    /// </summary>
    internal static bool DrawNextEffect()
    {
        effects ??= DrawEffects();
        if (effects.MoveNext())
        {
            // The card hears of it only now; the next effect starts with a clean picture and would wipe this one out unseen.
            Gpu.Context?.Flush();
            return true;
        }
        effects.Dispose();
        effects = null;
        return false;
    }

    private static IEnumerator<int> DrawEffects()
    {
        using var target = new PictureTarget(Large, Large);
        using var text = new TextLayout { Text = "a", Style = new TextStyle { Size = 12 } };
        using var picture = Art.Rasterise(Drawing, 8, 8);
        var sprite = new Sprite(picture) { Border = Border.All(2) };
        var area = new Rect(2, 2, 20, 20);
        Action<Painter, Tint>[] coloured =
        [
            (painter, colour) => painter.Box(area, colour),
            (painter, colour) => painter.Sprite(sprite, area, colour),
            (painter, colour) => painter.Sliced(sprite, area, 1, colour),
            (painter, colour) => painter.Tiled(sprite, area, 1, colour),
            (painter, colour) => painter.Gradient(sprite, area, 1, Corners.Vertical(colour, Tint.Black)),
            (painter, colour) => painter.Sprites(sprite, [new Placement(area.Center, 50, 1, colour.Packed)]),
            // A pie of more than half is another shape to the card, and a large one another than a small one.
            (painter, colour) => painter.Filled(sprite, area, new Fill(0.4f, FillKind.Radial), colour),
            (painter, colour) => painter.Filled(sprite, new Rect(0, 0, Large, Large), new Fill(0.7f, FillKind.Radial), colour),
            (painter, colour) => painter.Triangles(null, [area.Min, area.Max, area.Center], [], [], [0, 1, 2], colour),
        ];
        Action<Painter>[] others =
        [
            painter => painter.RoundBox(area, 4, Tint.White),
            painter => painter.Line(area.Min, area.Max, 2, Tint.White),
            painter => painter.Text(text, area, Tint.White),
            painter =>
            {
                painter.PushClip(area, 4);
                painter.Sprite(sprite, area, Tint.White);
                painter.PopClip();
            },
            painter =>
            {
                painter.PushHole(area, 4);
                painter.Box(area.Grown(2), Tint.Black);
                painter.PopClip();
            },
            painter =>
            {
                painter.PushLayer(area, 0.5f);
                painter.Sprite(sprite, area, Tint.White);
                painter.PushMask();
                painter.Sprite(sprite, area, Tint.White);
                painter.PopLayer();
                painter.PopLayer();
            },
        ];

        foreach (var draw in others)
        {
            draw(target.Begin(Tint.Black));
            target.End();
            yield return 0;
        }
        foreach (var blend in Enum.GetValues<Blend>())
        foreach (var colour in (Tint[])[Tint.White, new Tint(1, 0.5f, 0.5f), new Tint(1, 0.5f, 0.5f, 0.5f)])
        foreach (var draw in coloured)
        {
            var painter = target.Begin(Tint.Black);
            painter.Blend = blend;
            draw(painter, colour);
            target.End();
            yield return 0;
        }
    }
}
