using System.Numerics;
using Stage.Drawing;
using Stage.World;

namespace Stage.Tests.World;

/// <summary>What each way to colour a sprite leaves to be seen, at the middles of its four quarters.</summary>
public sealed class MaterialTests : IDisposable
{
    private static readonly Tint red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1);

    private readonly TouchStage stage = new(0.1f);
    private readonly SpriteRenderer shown;

    public MaterialTests()
    {
        stage.Scene.Add("Camera").Add<Camera2D>();
        var white = Enumerable.Repeat((byte)255, 4 * 4 * 4).ToArray();
        // Ten units wide and high, so nearly as wide as the screen.
        shown = stage.Scene.Add("Sprite").Add<SpriteRenderer>(it => it.Sprite = new Sprite(Picture.FromPixels(4, 4, white)) { PixelsPerUnit = 0.4f });
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Four_corners_have_a_colour_each()
    {
        var material = shown.Material = new Material(Material.CornerGradient);
        material.SetColour("_TopLeftColor", red);
        material.SetColour("_TopRightColor", green);
        material.SetColour("_BottomLeftColor", blue);
        material.SetColour("_BottomRightColor", Tint.White);
        stage.Frames(2);

        At(-4.8f, 4.8f).ShouldBe("red");
        At(4.8f, 4.8f).ShouldBe("green");
        At(-4.8f, -4.8f).ShouldBe("blue");
        At(4.8f, -4.8f).ShouldBe("white");
    }

    [Theory]
    [InlineData(Material.SpriteFill, "_Fill", 0.5f, "black black white white")]
    [InlineData(Material.SpriteArc, "_Arc1", 90, "black white black black")]
    [InlineData(Material.SpriteArc, "_Arc1", 270, "black white white white")]
    [InlineData(Material.AlphaGradient, "_Percentage", 0.5f, "white white black black")]
    public void A_part_of_it_is_seen(string shader, string property, float value, string expected)
    {
        var material = shown.Material = new Material(shader);
        if (material.Has("_Alpha"))
            material.SetFloat("_Alpha", 0);
        material.SetFloat(property, value);
        stage.Frames(2);
        $"{At(-2.5f, 2.5f)} {At(2.5f, 2.5f)} {At(-2.5f, -2.5f)} {At(2.5f, -2.5f)}".ShouldBe(expected);
    }

    private string At(float x, float y)
    {
        using var picture = stage.Take();
        var screen = Camera2D.Main!.WorldToScreen(new Vector2(x, y));
        var colour = picture.PixelAt((int)(screen.X / 10), (int)((1919 - screen.Y) / 10));
        return (colour.R > 0.8f, colour.G > 0.8f, colour.B > 0.8f) switch
        {
            (true, true, true) => "white",
            (true, false, false) => "red",
            (false, true, false) => "green",
            (false, false, true) => "blue",
            (false, false, false) => "black",
            _ => colour.ToString(),
        };
    }
}
