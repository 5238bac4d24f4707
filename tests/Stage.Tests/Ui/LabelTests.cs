/*
 * Checks that a label shortens its text to the width it is drawn in, by drawing it into memory and
 * looking for the rightmost bright pixel.
 */
using Stage.Drawing;
using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class LabelTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_text_too_long_for_its_box_ends_inside_it_and_comes_back_when_there_is_room()
    {
        var label = stage.Scene.Add("Title").Add<Label>();
        label.Style = new TextStyle { Size = 60, Wrap = false };
        label.Overflow = TextOverflow.Shorten;
        label.Text = "The Prelude in C from the first book, slowly";

        // The lower bounds matter as well: the text has to use most of its room, and drawing it
        // narrow first must not lose the rest for the wider box.
        LastInk(label, 500).ShouldBeInRange(400, 500);
        LastInk(label, 1080).ShouldBeInRange(900, 1080);
        label.Text = "Short";
        LastInk(label, 1080).ShouldBeLessThan(300);
    }

    /// <summary>How far to the right anything is drawn of a label that wide.</summary>
    private static int LastInk(Label label, float width)
    {
        using var display = Display.InMemory(1080, 1920);
        var painter = display.Begin();
        painter.Wash(Tint.Black);
        label.Draw(painter, new Rect(0, 900, width, 100));
        display.End();
        using var seen = display.Capture();
        var pixels = seen.ReadPixels();
        var last = 0;
        // Each pixel takes four bytes and rows follow one another, so i / 4 % width is the column:
        // with a width of 1080, byte 4400 is pixel 1100, column 20. A picture without ink gives 0.
        for (var i = 0; i < pixels.Length; i += 4)
        {
            if (pixels[i] > 100)
                last = Math.Max(last, i / 4 % seen.Width);
        }

        return last;
    }
}
