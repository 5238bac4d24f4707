/*
 * Draws random scenes on a small display in memory and checks that redrawing only the changed
 * parts gives the same picture as drawing the whole frame. The constructor fills a table of
 * drawing ways; a Thing holds an index into it and the values to draw with. Any makes things,
 * Change alters one between frames, and Draw paints one, going through Within and back into Draw
 * for those that hold others. All chance comes from one seeded generator, so a failing frame can
 * be repeated, but one more call to it changes every scene after it.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Stage.Drawing;

namespace Stage.Tests.Drawing;

/// <summary>A frame is drawn only where it differs from the one before, whatever it is made of and whatever changes.</summary>
public sealed class ChangedPartsTests : IDisposable
{
    private const string Card = """<svg xmlns="http://www.w3.org/2000/svg" width="90" height="90" data-border="30 30 30 30"><rect width="90" height="90" rx="24" fill="#7af"/></svg>""";

    /// <summary>
    /// How many ways at the end of the table draw what is inside them. Any relies on both the count
    /// and the position, so a new plain way belongs before them and a new holder must raise this
    /// number.
    /// </summary>
    private const int Holders = 5;

    private readonly Random random = new(2);
    private readonly Display display = Display.InMemory(135, 240);
    private readonly WholeFrames whole;
    private readonly Sprite card;
    private readonly TextLayout[] texts = new TextLayout[4];
    private readonly TextGradient gradient = new([Tint.Parse("red"), Tint.Parse("lime")]);

    /// <summary>The last ones hold others.</summary>
    private readonly Action<Painter, Thing>[] ways;

    public ChangedPartsTests()
    {
        // Set before the sprite is made. It is shared by everything that uses Art, so Dispose puts
        // it back to 1.
        Art.Density = display.Letterbox.Scale;
        Art.Define("test/part", Card);
        card = Art.Sprite("test/part");
        for (var i = 0; i < texts.Length; i++) texts[i] = new TextLayout { Text = $"Words {i}\n<color=#ff8>yellow</color>", Style = new TextStyle { Size = 70 } };
        whole = new WholeFrames(display);
        ways =
        [
            (painter, it) => painter.Box(it.Area, it.Colour),
            (painter, it) => painter.RoundBox(it.Area, it.Part * 100, it.Colour),
            (painter, it) => painter.Line(it.Area.Min, it.Area.Max, it.Part * 40, it.Colour),
            (painter, it) => painter.Sprite(card, it.Area, it.Colour),
            (painter, it) => painter.Rounded(card, it.Area, it.Part * 100, it.Colour),
            (painter, it) => painter.Sliced(card, it.Area, 0.2f + it.Part, it.Colour),
            (painter, it) => painter.Tiled(card, it.Area, 0.5f + it.Part, it.Colour),
            (painter, it) => painter.Filled(card, it.Area, new Fill(it.Part, FillKind.Horizontal), it.Colour),
            (painter, it) => painter.Filled(card, it.Area, new Fill(it.Part, FillKind.Radial), it.Colour),
            (painter, it) => painter.Gradient(card, it.Area, 1, Corners.Vertical(it.Colour, Tint.White), it.Part),
            (painter, it) => painter.Sprites(card, [new Placement(it.Area.Center, 50, it.Part, it.Colour.Packed), new Placement(it.Area.Min, 50, 1, it.Colour.Packed)]),
            (painter, it) => painter.Triangles(null, [it.Area.Min, it.Area.Max, it.Area.Center + new Vector2(90, 0)], [], [], [0, 1, 2], it.Colour),
            (painter, it) => painter.Text(texts[it.Number], it.Area, it.Colour),
            (painter, it) => painter.Text(texts[it.Number], it.Area, gradient, it.Part),
            (painter, it) => painter.TextEdge(texts[it.Number], it.Area, it.Colour, it.Part * 20),
            (painter, it) => Within(painter, it, () => painter.PushClip(it.Area), painter.PopClip),
            (painter, it) => Within(painter, it, () => painter.PushClip(it.Area, it.Part * 100), painter.PopClip),
            (painter, it) => Within(painter, it, () => painter.PushHole(it.Area, it.Part * 100), painter.PopClip),
            (painter, it) => Within(painter, it, () => painter.PushLayer(it.Area, it.Part), painter.PopLayer),
            (painter, it) => Within(painter, it, () => painter.PushLayer(it.Area, 1), () =>
            {
                // Runs after the things inside have been drawn. The white box is drawn into the
                // mask, the first PopLayer closes the mask and the second closes the layer that
                // Within opened. Number runs from 0 to 3, so both kinds of mask occur.
                painter.PushMask(it.Number > 1);
                painter.RoundBox(it.Area.Grown(-40), it.Part * 100, Tint.White);
                painter.PopLayer();
                painter.PopLayer();
            }),
        ];
    }

    /// <summary>What is drawn in one of the ways.</summary>
    /// <param name="Part">From 0 to 1: how round, full, wide or clear it is.</param>
    /// <param name="Inside">What a clip or a layer holds.</param>
    private sealed record Thing(int Way, Rect Area, Tint Colour, float Part, int Number, float Turn, Blend Blend, List<Thing> Inside);

    [Fact]
    public void Whatever_changes_is_drawn_as_if_the_frame_were_drawn_whole()
    {
        var things = Enumerable.Range(0, 12).Select(_ => Any(0)).ToList();
        var partial = 0;
        for (var frame = 0; frame < 600; frame++)
        {
            // Kept for the failure message, which then names the change that was drawn wrongly.
            var told = frame == 0 ? "all" : Change(things);
            display.Draw(painter =>
            {
                painter.Clear(Tint.Parse("#1b1430"));
                foreach (var thing in things) Draw(painter, thing);
            });
            // Counts the frames in which something was drawn, but not everything.
            if (display.ChangedShare is > 0 and < 1) partial++;
            whole.CountMissed().ShouldBe(0, $"frame {frame}: {told}");
            // A worst difference below 3 passes, so redrawn edges needn't match to the last bit.
            whole.Difference().Worst.ShouldBeLessThan(3, $"frame {frame}: {told}");
        }
        // Without this the test would also pass if each frame were simply drawn whole.
        partial.ShouldBeGreaterThan(200);
    }

    [Fact]
    public void What_stands_still_is_not_drawn_again_whatever_lay_in_memory()
    {
        // One of each kind: a text laid out for two areas would be made anew each time.
        var things = ways.Select((_, way) => Any(0) with { Way = way, Number = way % texts.Length, Colour = Tint.White, Inside = [] }).ToList();
        // The first frame has to be drawn; the nine after it are the same and must draw nothing.
        for (var frame = 0; frame < 10; frame++)
        {
            display.Draw(painter =>
            {
                foreach (var thing in things)
                {
                    // If the comparison of frames took in bytes that nobody had set, such as gaps
                    // within a struct, they would differ each time and a still picture would seem
                    // to change.
                    Litter();
                    Draw(painter, thing);
                }
            });
            if (frame > 0) display.HasDrawn.ShouldBeFalse($"frame {frame}");
        }
    }

    public void Dispose()
    {
        whole.Dispose();
        display.Dispose();
        foreach (var text in texts) text.Dispose();
        Art.Density = 1;
    }

    /// <summary>Leaves chance bytes where the next calls keep what they work with.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void Litter()
    {
        // The method isn't inlined, so this room is given back on return and the drawing that
        // follows uses the same stretch of stack.
        Span<byte> room = stackalloc byte[4096];
        random.NextBytes(room);
    }

    /// <summary>
    /// Alters one thing in the list itself and returns a description. A change inside a holder is
    /// made in the holder's own list, so the scene sees it without the holder being replaced.
    /// </summary>
    private string Change(List<Thing> things)
    {
        var at = random.Next(things.Count);
        var old = things[at];
        var now = Any(0);
        switch (random.Next(9))
        {
            // Only the order changes, and with it what covers what. After the removal, Count + 1
            // lets the thing land at the very end as well.
            case 0: things.RemoveAt(at); things.Insert(random.Next(things.Count + 1), old); break;
            case 1: things[at] = now; break;
            case 2: things[at] = old with { Area = old.Area.Moved(new Vector2(random.Next(-40, 40), random.Next(-40, 40))) }; break;
            case 3: things[at] = old with { Colour = now.Colour }; break;
            case 4: things[at] = old with { Part = now.Part }; break;
            case 5: things[at] = old with { Turn = now.Turn }; break;
            case 6: things[at] = old with { Blend = now.Blend }; break;
            case 7: things[at] = old with { Number = now.Number }; break;
            // A thing with nothing inside stays as it is, so some frames repeat the one before.
            case 8: if (old.Inside.Count > 0) return Change(old.Inside); break;
        }
        return $"{old} became {things[at]}";
    }

    private Thing Any(int depth)
    {
        // Holders may be chosen at depth 0 and 1 only, so nesting ends with plain things at depth
        // 2.
        var way = random.Next(depth < 2 ? ways.Length : ways.Length - Holders);
        var area = new Rect(random.Next(-100, 900), random.Next(-100, 1700), random.Next(100, 500), random.Next(100, 500));
        // Alpha is one of 0, 0.25, 0.5, 0.75 and 1, so wholly clear and wholly solid things both
        // come up often.
        var colour = new Tint(random.NextSingle(), random.NextSingle(), random.NextSingle(), random.Next(5) * 0.25f);
        // The things inside take the holder's area, moved by up to 150 each way, so they tend to
        // cross its edge and be cut there.
        List<Thing> inside = way < ways.Length - Holders ? [] : [.. Enumerable.Range(0, 3).Select(_ => Any(depth + 1) with { Area = area.Moved(new Vector2(random.Next(-150, 150), random.Next(-150, 150))) })];
        return new Thing(way, area, colour, random.NextSingle(), random.Next(texts.Length), random.Next(3) * 0.1f, random.Next(4) == 0 ? Blend.Additive : Blend.Normal, inside);
    }

    private void Draw(Painter painter, Thing thing)
    {
        // Transform and blend are set for each thing, so nothing carries over from the one drawn
        // before.
        painter.Transform = Matrix3x2.CreateRotation(thing.Turn, thing.Area.Center);
        painter.Blend = thing.Blend;
        ways[thing.Way](painter, thing);
    }

    private void Within(Painter painter, Thing thing, Action push, Action pop)
    {
        push();
        foreach (var inner in thing.Inside) Draw(painter, inner);
        // The inner things have left their own turn and blend behind. The holder's turn is needed
        // again because pop may still draw, as the mask does.
        painter.Transform = Matrix3x2.CreateRotation(thing.Turn, thing.Area.Center);
        painter.Blend = Blend.Normal;
        pop();
    }
}
