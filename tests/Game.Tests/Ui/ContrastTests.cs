using Game.DevTools;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Ui;

/// <summary>Every text of the parts can be read: its letters are measured against what lies behind them, pixel by pixel.</summary>
public sealed class ContrastTests
{
    /// <summary>Large letters need less.</summary>
    private const float Large = 48, Least = 4.5f, LeastLarge = 3;

    [Fact]
    public void Texts_stand_out_from_what_lies_behind_them()
    {
        using var screen = new ScreenStage(1);
        SceneTree.Load(PartsScene.Name, replaceOthers: true);
        screen.Game.Until(() => SceneTree.Find<PartsScene>() != null, "the parts");
        var faint = new List<string>();
        for (var page = 0; page < PartsScene.PageCount; page++)
        {
            SceneTree.Find<PartsScene>()!.Show(page);
            screen.Game.Seconds(1);
            faint.AddRange(FindFaint(screen));
            if (SceneTree.FindAll<ScrollView>().Find(static view => view is { Vertical: true, End.Y: > 0 }) is not { } scroll) continue;
            scroll.JumpTo(scroll.End);
            screen.Game.Seconds(0.2);
            faint.AddRange(FindFaint(screen));
        }
        faint.ShouldBeEmpty(string.Join('\n', faint));
    }

    private static IEnumerable<string> FindFaint(ScreenStage screen)
    {
        var labels = SceneTree.FindAll<Label>().FindAll(static label => label.Node.IsVisible && label.Text.Length > 0 && !IsFaded(label.Node));
        using var written = screen.Take();
        var colours = labels.ConvertAll(static label => label.Colour);
        foreach (var label in labels) label.Colour = Tint.Clear;
        using var blank = screen.Take();
        for (var i = 0; i < labels.Count; i++) labels[i].Colour = colours[i];

        byte[] front = written.ReadPixels(), behind = blank.ReadPixels();
        foreach (var label in labels)
        {
            var contrast = Measure(front, behind, written.Width, written.Height, label.Box.OnScreen);
            var needed = label.FittedSize >= Large ? LeastLarge : Least;
            if (contrast < needed) yield return $"{contrast:0.0} : 1 in place of {needed}: \"{label.Text}\" in {label.Node.Path}";
        }
    }

    /// <summary>What cannot be used now, or is dimmed for another reason, may be faint.</summary>
    private static bool IsFaded(Node node)
    {
        for (var at = node; at != null; at = at.Parent)
            if (at.Get<Group>() is { Alpha: < 1 } || at.Get<Button>() is { Interactable: false, FadesWhenDisabled: true }) return true;
        return false;
    }

    /// <summary>The contrast that nine tenths of the letters' inner pixels reach; none are there when something covers the text.</summary>
    private static float Measure(byte[] front, byte[] behind, int width, int height, Rect area)
    {
        var found = new List<(int Difference, float Contrast)>();
        var top = height - (int)area.Max.Y;
        for (var y = Math.Max(0, top); y < Math.Min(height, height - area.Min.Y); y++)
        for (var x = Math.Max(0, (int)area.Min.X); x < Math.Min(width, area.Max.X); x++)
        {
            var at = (y * width + x) * 4;
            var difference = Math.Abs(front[at] - behind[at]) + Math.Abs(front[at + 1] - behind[at + 1]) + Math.Abs(front[at + 2] - behind[at + 2]);
            if (difference > 30) found.Add((difference, Contrast(Light(front, at), Light(behind, at))));
        }
        if (found.Count < 40) return float.MaxValue;
        // Pixels at the rim of a letter are mixed with what lies behind.
        var full = 0.85f * found.Max(static it => it.Difference);
        var inner = found.Where(it => it.Difference >= full).Select(static it => it.Contrast).Order().ToArray();
        return inner[inner.Length / 10];
    }

    private static float Contrast(float a, float b) => (Math.Max(a, b) + 0.05f) / (Math.Min(a, b) + 0.05f);

    private static float Light(byte[] pixels, int at) => 0.2126f * Linear(pixels[at]) + 0.7152f * Linear(pixels[at + 1]) + 0.0722f * Linear(pixels[at + 2]);

    private static float Linear(byte channel)
    {
        var value = channel / 255f;
        return value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
    }
}
