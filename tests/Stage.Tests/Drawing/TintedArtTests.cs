using System.Numerics;
using Stage.Drawing;

namespace Stage.Tests.Drawing;

/// <summary>A picture that is always shown in one colour, or as light, gets a copy for it, which nobody may notice.</summary>
public sealed class TintedArtTests
{
    private const int Frames = 50;

    private const string Card = """<svg xmlns="http://www.w3.org/2000/svg" data-border="32 32 32 32" width="160" height="160"><rect width="160" height="160" rx="32" fill="#f0c080" opacity="0.9"/><circle cx="80" cy="80" r="36" fill="#4080f0"/></svg>""";

    /// <summary>Large and mostly clear.</summary>
    private const string Cross = """<svg xmlns="http://www.w3.org/2000/svg" width="640" height="640"><path d="M0 300H640V360H0ZM300 0H340V640H300Z" fill="#f0c080"/><circle cx="90" cy="90" r="50" fill="#4080f0"/></svg>""";

    [Theory]
    [InlineData(Card, false, Blend.Normal)]
    [InlineData(Card, true, Blend.Normal)]
    [InlineData(Card, false, Blend.Additive)]
    [InlineData(Card, true, Blend.Additive)]
    [InlineData(Card, false, Blend.Additive, 0.3f)]
    [InlineData(Cross, false, Blend.Additive, 0.3f)]
    public void It_looks_the_same_in_every_frame(string svg, bool isSliced, Blend blend, float angle = 0)
    {
        using var display = Display.InMemory(270, 480);
        Art.Density = display.Letterbox.Scale;
        var name = $"test/tinted-{svg.Length}-{isSliced}-{blend}-{angle}";
        Art.Define(name, svg);
        var sprite = Art.Sprite(name);
        var size = sprite.Size * 1.25f;
        using var first = Draw(Tint.White.WithAlpha(0.7f), new Tint(0.9f, 0.3f, 0.6f, 0.7f));
        for (var i = 0; i < Frames; i++)
        {
            using var next = Draw(new Tint(0.2f, 0.9f, 0.4f), new Tint(0.9f, 0.3f, 0.6f, 0.7f));
            PictureDifference.Between(first, next).Worst.ShouldBeGreaterThan(10, "the other colour is another one");
            using var again = Draw(Tint.White.WithAlpha(0.7f), new Tint(0.9f, 0.3f, 0.6f, 0.7f));
            PictureDifference.Between(first, again).Worst.ShouldBeLessThan(2, $"frame {i}");
        }
        Art.Density = 1;

        Picture Draw(Tint left, Tint right)
        {
            var painter = display.Begin();
            // So bright that light on it comes to more than white.
            painter.Clear(new Tint(0.5f, 0.7f, 0.4f));
            painter.Blend = blend;
            foreach (var (x, tint) in new[] { (20, left), (260, right) })
            {
                painter.Transform = Matrix3x2.CreateRotation(angle) * Matrix3x2.CreateTranslation(x, 200);
                if (isSliced) painter.Sliced(sprite, new Rect(0, 0, size.X, size.Y), 1, tint);
                else painter.Sprite(sprite, new Rect(0, 0, size.X, size.Y), tint);
            }
            display.End();
            return display.Capture();
        }
    }
}
