using Stage.Drawing;

namespace Stage.Tests.Drawing;

/// <summary>A picture that is always shown in one colour gets a copy in that colour, which nobody may notice.</summary>
public sealed class TintedArtTests
{
    private const int Frames = 50;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_looks_the_same_in_every_frame(bool isSliced)
    {
        const string svg = """<svg xmlns="http://www.w3.org/2000/svg" data-border="8 8 8 8" width="40" height="40"><rect width="40" height="40" rx="8" fill="#f0c080" opacity="0.9"/><circle cx="20" cy="20" r="9" fill="#4080f0"/></svg>""";
        Art.Define($"test/tinted-{isSliced}", svg);
        var sprite = Art.Sprite($"test/tinted-{isSliced}");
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
            using var target = new PictureTarget(120, 60);
            var painter = target.Begin(new Tint(0.1f, 0.1f, 0.3f));
            foreach (var (x, tint) in new[] { (5, left), (65, right) })
                if (isSliced) painter.Sliced(sprite, new Rect(x, 5, 50, 50), 1, tint);
                else painter.Sprite(sprite, new Rect(x, 5, 50, 50), tint);
            target.End();
            return target.Sprite.Picture.Cut(new PixelArea(0, 0, target.Sprite.Picture.Width, target.Sprite.Picture.Height));
        }
    }
}
