/*
 * Checks single widgets on a touch stage: the looping grid, the running title, the fading group,
 * the picture box and the loaders that dress buttons and cards. Each test builds its widget under
 * the stage's canvas, changes it through its properties and lets frames pass where layout,
 * movement or loading needs them. The expected numbers follow from the sizes set in the test.
 */
using System.Numerics;
using Game.App;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.App;

public sealed class WidgetTests : IDisposable
{
    private readonly TouchStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The box is 1000 wide with gaps of 10. With -1 the cells keep their width of 300, and three
    /// fit, as 3 * 310 + 10 = 940. With 4 they are resized to (1000 - 5 * 10) / 4 = 237.5. Cell 7
    /// is then in column 1 of row 2, at x = 10 + 310, or in column 3 of row 1, at x = 10 + 3 *
    /// 247.5.
    /// </summary>
    [Theory]
    [InlineData(-1, 3, 320, -430, 300)]
    [InlineData(4, 4, 752.5f, -220, 237.5f)]
    public void A_grid_takes_the_columns_that_fit_or_fits_its_cells_to_the_columns(int wanted, int columns, float x, float y, float width)
    {
        var template = new Node("Cell", stage.Canvas.Node);
        template.Box().Size = new Vector2(300, 200);
        var grid = stage.Canvas.Node.AddBox("Grid").PlaceMiddle(Anchor.Middle, 0, 0, 1000, 900).With<LoopListGridLayout>(it =>
            (it.OriginObj, it.Padding, it.CountItemFit) = (template, new Vector2(10), wanted));
        grid.InitScrollView(10, (cell, index) => cell.Name = $"Cell {index}");
        stage.Frames();

        var box = SceneTree.FindNode("Cell 7")!.Box();
        var content = grid.Get<ScrollView>()!.Content;
        // Measured from the top left corner of the content with y pointing up, so lower rows have
        // a negative y.
        var corner = box.PointTo(content, new Vector2(box.Area.Left, box.Area.Top)) - new Vector2(content.Area.Left, content.Area.Top);
        corner.X.ShouldBe(x, 0.1);
        corner.Y.ShouldBe(y, 0.1);
        box.Width.ShouldBe(width, 0.1);
        // Ten cells make four rows in three columns, or three rows in four, and a row takes its
        // 200 and one gap.
        content.Height.ShouldBe(MathF.Ceiling(10f / columns) * 210, 0.1);
    }

    [Fact]
    public void A_long_title_runs_on_and_two_of_them_wait_for_each_other()
    {
        var (title, artist) = (Add("A title that is much longer than the narrow box around it"), Add("Short"));
        title.partner = artist;
        artist.partner = title;
        stage.Seconds(1);
        // The title moves about 50 units in a second, while the short text fits its box and stays
        // at 0.
        X(title).ShouldBe(-50, 5);
        X(artist).ShouldBe(0);
        stage.Seconds(60);
        // After a minute without wrapping round it would be far beyond its own width.
        X(title).ShouldBeGreaterThan(-title.textA!.PreferredSize.X - 60);

        artist.text = "An artist whose name is nearly as long as the title";
        var rests = 0;
        // Now both texts are too long and run. Frames in which both are at the start are counted,
        // which needs the one that finishes first to wait for the other.
        for (var i = 0; i < 60 * 60; i++)
        {
            stage.Frames();
            if (X(title) == 0 && X(artist) == 0)
                rests++;
        }
        rests.ShouldBeGreaterThan(60, "both stand still together between two rounds");

        MoveTextBox Add(string text)
        {
            var box = stage.Canvas.Node.AddBox(text).PlaceMiddle(Anchor.Middle, 0, 0, 200, 50).With<MoveTextBox>();
            box.text = text;
            return box;
        }

        static float X(MoveTextBox box) => box.textA!.Box.Position.X;
    }

    [Fact]
    public void A_part_that_is_shown_while_it_fades_out_stays()
    {
        var part = stage.Canvas.Node.AddBox("Part").With<CanvasGroupController>();
        part.ToggleFadeOnOff(false, 0.5f, affectGameObj: true);
        stage.Seconds(0.2);
        // This comes 0.2 seconds into a fade of 0.5. The wait after it goes past the planned end
        // of the fade, which must no longer switch the node off.
        part.ToggleOnOff(true, affectGameObj: true);
        stage.Seconds(1);
        (part.Get<Group>()!.Alpha, part.isON(), part.Node.IsOn).ShouldBe((1, true, true));
    }

    /// <summary>
    /// A square picture in a box of 200 by 100. Fitted it is 100 wide, and half of the spare 100
    /// lies to its left. Filling makes it 200 high, so half of the extra 100 sticks out, at y =
    /// -50. Stretched it takes the box as it is.
    /// </summary>
    [Theory]
    [InlineData(VImage.FillType.Fit, 0.5f, 50, 0, 100, 100)]
    [InlineData(VImage.FillType.Fill, 0.5f, 0, -50, 200, 200)]
    [InlineData(VImage.FillType.Strecth, 0, 0, 0, 200, 100)]
    public void A_picture_fits_or_fills_its_box(VImage.FillType type, float align, float x, float y, float width, float height)
    {
        var image = stage.Canvas.Node.AddBox("Picture").With<VImage>(it =>
            (it.Sprite, it.fillType, it.alignX, it.alignY) = (new Sprite(Picture.FromPixels(1, 1, [1, 2, 3, 4])), type, align, align));
        image.PlaceIn(new Rect(0, 0, 200, 100)).ShouldBe(new Rect(x, y, width, height));
    }

    [Fact]
    public void Buttons_take_the_looks_of_the_table_and_unknown_ones_stay_plain()
    {
        var button = stage.Canvas.Node.AddBox("Button").With<BtnStyleLoader>();
        var image = button.Node.GetOrAdd<Image>();
        button.id = "vimage";
        image.Material.ShouldNotBeNull();
        button.id = "trial";
        image.Sprite!.Name.ShouldBe("ui/button-gold");
        // An unknown id has to clear what the two looks before it left behind, the material as
        // well as the sprite.
        button.id = "no such look";
        (image.Sprite, image.Material, image.Colour).ShouldBe((null, null, Tint.White));
    }

    [Fact]
    public void A_card_that_shows_another_song_by_now_keeps_no_background_of_the_last()
    {
        using var server = new SlowServer(delay: 50) { Content = _ => Picture.FromPixels(1, 1, [1, 2, 3, 255]).EncodePng() };
        var (reused, kept) = (Card(), Card());
        reused.id = kept.id = server.Address + "back.png";
        // The id changes while the server is still holding back its answer. The other card keeps
        // the address, and its picture shows when the answer has come.
        reused.id = "night";
        stage.Until(() => kept.img!.Sprite != null).ShouldBeTrue();
        reused.img!.Sprite.ShouldBeNull();
        kept.id = "night";
        kept.img!.Sprite.ShouldBeNull("the picture was the other song's");

        BGStyleLoader Card() => stage.Canvas.Node.AddBox("Card").With<BGStyleLoader>();
    }
}
