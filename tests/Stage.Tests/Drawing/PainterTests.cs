using System.Numerics;
using Stage.Drawing;

namespace Stage.Tests.Drawing;

public class PainterTests
{
    private const string Card =
        """
        <svg xmlns="http://www.w3.org/2000/svg" width="120" height="120" data-border="40 40 40 40">
          <defs><linearGradient id="face" x2="0" y2="1"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="#7af"/></linearGradient></defs>
          <rect width="120" height="120" rx="32" fill="url(#face)"/><circle cx="30" cy="30" r="12" fill="#f33"/>
        </svg>
        """;

    /// <summary>One picture of every way to draw: each card shows its red dot at the top left, unless it was turned.</summary>
    [Fact]
    public void Every_way_to_draw_looks_as_on_record()
    {
        using var display = Display.InMemory(270, 480);
        Art.Density = display.Letterbox.Scale;
        Art.Define("test/card", Card);
        var card = Art.Sprite("test/card");
        var painter = display.Begin();
        painter.Wash(Tint.Parse("#1b1430"));

        painter.Sprite(card, new Rect(40, 1700, 180, 180), Tint.White);
        painter.Sliced(card, new Rect(260, 1700, 500, 180), 1, Tint.White);
        painter.Sliced(card, new Rect(800, 1600, 120, 280), 1, new Tint(1, 0.5f, 0.5f, 0.7f));
        painter.Tiled(card, new Rect(40, 1400, 400, 200), 0.5f, Tint.White);
        painter.Filled(card, new Rect(480, 1400, 200, 200), new Fill(0.7f, FillKind.Radial), Tint.White);
        painter.Filled(card, new Rect(700, 1400, 200, 200), new Fill(0.4f, FillKind.Vertical), Tint.White);
        painter.Gradient(card, new Rect(40, 1000, 200, 360), 1, Corners.Vertical(Tint.Parse("#f0f"), Tint.Parse("#0ff")));
        painter.Gradient(card, new Rect(280, 1000, 360, 360), 1, new Corners(Tint.Parse("red"), Tint.Parse("lime"), Tint.Parse("blue"), Tint.Parse("yellow")));

        painter.Transform = Matrix3x2.CreateRotation(0.2f) * Matrix3x2.CreateTranslation(860, 1250);
        painter.Sprite(card, new Rect(0, 0, 120, 120), Tint.White);
        painter.Transform = Matrix3x2.Identity;
        painter.Blend = Blend.Additive;
        var sparks = new Placement[40];
        for (var i = 0; i < sparks.Length; i++)
            sparks[i] = new Placement(new Vector2(840 + MathF.Cos(i) * i * 4, 1000 + MathF.Sin(i) * i * 4), 40, i * 0.3f, new Tint(1, 0.6f, 0.2f, 0.5f).Packed);
        painter.Sprites(card, sparks);
        painter.Blend = Blend.Normal;

        using var text = new TextLayout { Text = "Plain <b>bold</b> <color=#ff8>yellow</color> <i>slant</i> <size=90>big</size> <sprite name=test/card> AVATAR", Style = new TextStyle { Size = 64 } };
        painter.Box(new Rect(40, 600, 1000, 240), Tint.White.WithAlpha(0.1f));
        painter.Text(text, new Rect(40, 600, 1000, 240), Tint.White);

        painter.PushHole(new Rect(600, 400, 200, 100), 30);
        painter.Box(new Rect(480, 300, 560, 250), Tint.Black.WithAlpha(0.6f));
        painter.PopClip();
        painter.PushLayer(new Rect(40, 100, 400, 400), 0.8f);
        painter.Box(new Rect(40, 100, 400, 400), Tint.Parse("#2c4"));
        painter.PushMask();
        painter.RoundBox(new Rect(100, 120, 300, 300), 150, Tint.White);
        painter.PopLayer();
        painter.PopLayer();
        painter.Line(new Vector2(480, 100), new Vector2(1000, 240), 12, Tint.Parse("orange"));
        display.End();
        Art.Density = 1;

        using var seen = display.Capture();
        Shots.Check("painter", seen);
    }

    /// <summary>Colours that only change upwards are blended in a quicker way than those of four corners.</summary>
    [Theory]
    [InlineData("#ff5fc8", "#42e0ff")]
    [InlineData("#ffffff", "#8e7bff80")]
    public void A_blend_upwards_looks_like_one_of_four_corners(string top, string bottom)
    {
        Art.Density = 0.5f;
        Art.Define("test/card", Card);
        var (high, low) = (Tint.Parse(top), Tint.Parse(bottom));
        using var upwards = Draw(Corners.Vertical(high, low));
        using var corners = Draw(new Corners(low, high, high, low with { R = low.R - 0.001f }));
        Art.Density = 1;
        PictureDifference.Between(upwards, corners).Worst.ShouldBeLessThan(1.5f);

        static Picture Draw(in Corners colours)
        {
            // A card that was shown enlarged before would be drawn more finely.
            Art.ForgetSizes();
            using var display = Display.InMemory(540, 960);
            var painter = display.Begin();
            painter.Wash(Tint.Parse("#1b1430"));
            painter.Gradient(Art.Sprite("test/card"), new Rect(100, 301, 250, 1203), 1, colours);
            painter.Gradient(Art.Sprite("test/card"), new Rect(503, 300, 400, 90), 1, colours, 0.5f);
            display.End();
            return display.Capture();
        }
    }

    [Fact]
    public void A_picture_survives_encoding_cutting_and_the_loss_of_its_source()
    {
        byte[] pixels = [255, 0, 0, 255, 0, 255, 0, 128, 0, 0, 255, 255, 255, 255, 255, 0];
        using var whole = Picture.FromPixels(2, 2, pixels);
        using var read = Picture.Decode(whole.EncodePng());
        read.PixelAt(1, 0).ToHtml().ShouldBe("00FF0080");
        var part = read.Cut(new PixelArea(0, 1, 1, 1));
        read.Dispose();
        part.PixelAt(0, 0).ToHtml().ShouldBe("0000FFFF");
        Should.Throw<ArgumentOutOfRangeException>(() => part.Cut(new PixelArea(0, 0, 2, 1)));
        Picture.TryDecode("no picture"u8).ShouldBeNull();
    }
}
