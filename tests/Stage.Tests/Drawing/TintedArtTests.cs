using Stage.Drawing;

namespace Stage.Tests.Drawing;

/// <summary>A picture that is always shown in one colour, or as light, gets a copy for it, which nobody may notice.</summary>
public sealed class TintedArtTests
{
    private const int Frames = 50;

    [Theory]
    [InlineData(false, Blend.Normal)]
    [InlineData(true, Blend.Normal)]
    [InlineData(false, Blend.Additive)]
    [InlineData(true, Blend.Additive)]
    public void It_looks_the_same_in_every_frame(bool isSliced, Blend blend)
    {
        using var display = Display.InMemory(270, 480);
        Art.Density = display.Letterbox.Scale;
        const string svg = """<svg xmlns="http://www.w3.org/2000/svg" data-border="32 32 32 32" width="160" height="160"><rect width="160" height="160" rx="32" fill="#f0c080" opacity="0.9"/><circle cx="80" cy="80" r="36" fill="#4080f0"/></svg>""";
        Art.Define($"test/tinted-{isSliced}-{blend}", svg);
        var sprite = Art.Sprite($"test/tinted-{isSliced}-{blend}");
        using var first = Draw(Tint.White.WithAlpha(0.7f), new Tint(0.9f, 0.3f, 0.6f, 0.7f));
        for (var i = 0; i < Frames; i++)
        {
            using var next = Draw(new Tint(0.2f, 0.9f, 0.4f), new Tint(0.9f, 0.3f, 0.6f, 0.7f));
            PictureDifference.Between(first, next).Worst.ShouldBeGreaterThan(10, "the other colour is another one");
            using var again = Draw(Tint.White.WithAlpha(0.7f), new Tint(0.9f, 0.3f, 0.6f, 0.7f));
            PictureDifference.Between(first, again).Worst.ShouldBeLessThan(2, $"frame {i}");
        }

        Picture Draw(Tint left, Tint right)
        {
            var painter = display.Begin();
            // So bright that light on it comes to more than white.
            painter.Clear(new Tint(0.5f, 0.7f, 0.4f));
            painter.Blend = blend;
            foreach (var (x, tint) in new[] { (20, left), (260, right) })
                if (isSliced) painter.Sliced(sprite, new Rect(x, 20, 200, 200), 1, tint);
                else painter.Sprite(sprite, new Rect(x, 20, 200, 200), tint);
            display.End();
            return display.Capture();
        }
    }
}
