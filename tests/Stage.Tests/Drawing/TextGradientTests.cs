using Stage.Drawing;

namespace Stage.Tests.Drawing;

public class TextGradientTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Colours_run_from_the_first_letters_to_the_last_or_from_the_bottom_up(bool isHorizontal)
    {
        // Another test may have drawn for a smaller display.
        Art.Density = 1;
        using var text = new TextLayout { Text = "HHHH", Style = new TextStyle { Size = 100, Align = TextAlign.Center, Rise = TextRise.Middle } };
        using var target = new PictureTarget(600, 300);
        target.Begin(Tint.Clear).Text(text, new Rect(0, 0, 600, 300), new TextGradient([new Tint(1, 0, 0), new Tint(0, 0, 1)], isHorizontal));
        target.End();

        var reds = new List<(int Along, float Red)>();
        for (var y = 0; y < 300; y++)
        {
            for (var x = 0; x < 600; x++)
            {
                var pixel = target.Sprite.Picture.PixelAt(x, y);
                if (pixel.A > 0.99f)
                    reds.Add((isHorizontal ? x : -y, pixel.R));
            }
        }

        reds.Sort();
        reds[0].Red.ShouldBeGreaterThan(0.75f);
        reds[^1].Red.ShouldBeLessThan(0.25f);
        for (var i = 1; i < reds.Count; i++)
            reds[i].Red.ShouldBeLessThan(reds[i - 1].Red + 0.02f);
    }
}

