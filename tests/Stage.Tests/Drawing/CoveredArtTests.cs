using Stage.Drawing;

namespace Stage.Tests.Drawing;

public sealed class CoveredArtTests
{
    [Fact]
    public void One_picture_looks_as_two_over_each_other()
    {
        const string sky = """<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"><rect width="60" height="40" fill="#4080c0"/></svg>""";
        const string shade = """<svg xmlns="http://www.w3.org/2000/svg" width="6" height="8"><rect y="4" width="6" height="4" fill="#fff" opacity="0.8"/></svg>""";
        Art.Define("test/sky", sky);
        Art.Define("test/shade", shade);
        var colour = new Tint(0.2f, 0.1f, 0.5f, 0.75f);
        var area = new Rect(0, 0, 60, 40);

        using var two = new PictureTarget(60, 40);
        var painter = two.Begin(Tint.Clear);
        painter.Sprite(Art.Sprite("test/sky"), area, Tint.White);
        painter.Sprite(Art.Sprite("test/shade"), area, colour);
        two.End();
        using var one = new PictureTarget(60, 40);
        one.Begin(Tint.Clear).Sprite(Art.Covered("test/sky", "test/shade", colour), area, Tint.White);
        one.End();

        foreach (var y in new[] { 5, 35 })
        {
            Tint seen = one.Sprite.Picture.PixelAt(30, y), wanted = two.Sprite.Picture.PixelAt(30, y);
            foreach (var (now, before) in new[] { (seen.R, wanted.R), (seen.G, wanted.G), (seen.B, wanted.B), (seen.A, wanted.A) }) now.ShouldBe(before, 0.01);
        }
        one.Sprite.Picture.PixelAt(30, 35).ShouldNotBe(one.Sprite.Picture.PixelAt(30, 5));
    }
}
