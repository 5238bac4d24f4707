/*
 * Checks drawing and pressing where cameras, canvases and masks meet. Each test builds a small
 * scene around the camera made in the constructor, runs frames so that it is laid out and drawn,
 * then reads single pixels and, in some tests, where a press lands.
 */
using System.Numerics;
using Stage.Drawing;
using Stage.Pointers;
using Stage.Ui;
using Stage.World;

namespace Stage.Tests.Ui;

/// <summary>Canvases that a camera shows, and a camera that a canvas shows.</summary>
public sealed class CanvasTests : IDisposable
{
    private readonly TouchStage stage = new(0.1f);
    private readonly Camera2D camera;
    private int clicks;

    public CanvasTests() => camera = stage.Scene.Add("Camera").Add<Camera2D>();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The sign stands one unit to the right of the camera. In the world that is 100 to the right
    /// of the middle, hence 640; a canvas placed on the camera ignores the node's own place and
    /// stays at 540.
    /// </summary>
    [Theory]
    [InlineData(CanvasPlace.World, 640, 960)]
    [InlineData(CanvasPlace.Camera, 540, 960)]
    public void A_camera_shows_a_canvas_and_presses_go_through_it(CanvasPlace place, float x, float y)
    {
        var node = stage.Scene.Add("Sign");
        node.LocalPosition = new Vector3(3, 4, 0);
        camera.Node.LocalPosition = new Vector3(2, 4, 0);
        node.Add<Canvas>(canvas => canvas.Place = place);
        var button = node.AddBox("Go").Place(Anchor.Middle, 0, 0, 200, 100);
        button.With<Image>(image => image.Colour = new Tint(1, 0, 0));
        button.With<Button>().Clicked += () => clicks++;
        stage.Frames(2);

        Vector2.Distance(button.OnScreen.Center, new Vector2(x, y)).ShouldBeLessThan(0.01f);
        stage.Tap("Go");
        clicks.ShouldBe(1);
        ColourAt(x, y).ShouldBe(new Tint(1, 0, 0));
    }

    [Fact]
    public void A_picture_shows_what_a_camera_sees()
    {
        camera.ClearColour = new Tint(0, 1, 0);
        var picture = stage.Canvas.Box.AddBox("Picture").Place(Anchor.BottomLeft, 0, 0, 400, 300).With<CameraPicture>(it => it.Camera = camera);
        stage.Frames(2);
        ColourAt(200, 150).ShouldBe(new Tint(0, 1, 0));
        // While a picture shows the camera, its green must not fill the screen as well. Once the
        // picture is off, the camera draws to the screen again.
        ColourAt(700, 150).ShouldBe(Tint.Black);

        picture.Node.IsOn = false;
        stage.Frames();
        ColourAt(700, 150).ShouldBe(new Tint(0, 1, 0));
    }

    [Fact]
    public void A_picture_may_reach_out_of_its_mask()
    {
        var window = stage.Canvas.Box.AddBox("Window").Place(Anchor.BottomLeft, 0, 0, 200, 200);
        window.With<Mask>();
        var picture = window.AddBox("Picture").Place(Anchor.BottomLeft, 0, 0, 400, 200).With<Image>(image => image.Colour = new Tint(1, 0, 0));
        // x = 300 lies within the 400 wide picture but outside the 200 wide window, so its colour
        // tells whether the mask cuts.
        stage.Frames(2);
        (ColourAt(100, 100), ColourAt(300, 100)).ShouldBe((new Tint(1, 0, 0), Tint.Black));

        picture.IgnoresMasks = true;
        stage.Frames();
        (ColourAt(100, 100), ColourAt(300, 100)).ShouldBe((new Tint(1, 0, 0), new Tint(1, 0, 0)));
    }

    [Fact]
    public void Of_two_canvases_of_one_order_the_one_that_is_seen_takes_the_press()
    {
        foreach (var (name, colour) in (ReadOnlySpan<(string, Tint)>)[("Under", new Tint(1, 0, 0)), ("Over", new Tint(0, 1, 0))])
            Canvas.Create(stage.Scene, name, 5).Box.AddBox(name + "Cover").Fill().With<Image>(image => (image.Colour, image.IsTarget) = (colour, true));
        stage.Frames(2);
        ColourAt(540, 960).ShouldBe(new Tint(0, 1, 0));
        // Asked twice, since the answer must not change from one press to the next while nothing
        // in the scene does.
        for (var i = 0; i < 2; i++) PointerHub.Find(new Vector2(540, 960), out _)!.Node.Name.ShouldBe("OverCover");
    }

    /// <summary>
    /// Takes a point in canvas units with y upwards; the picture is a tenth of that size with its
    /// rows counted from the top. The point (200, 150) is read at column 20, row 176.
    /// </summary>
    private Tint ColourAt(float x, float y)
    {
        using var picture = stage.Take();
        return picture.PixelAt((int)(x / 10), (int)((1919 - y) / 10));
    }
}
