using System.Numerics;
using Stage.Drawing;
using Stage.Pointers;
using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class ScrollTests : IDisposable
{
    private static readonly Vector2 middle = new(540, 960);
    private readonly TouchStage stage = new(0.1f);
    private readonly List<string> told = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_finger_pulls_a_flick_glides_and_the_ends_spring_back()
    {
        var view = AddView(stage.Canvas.Box, height: 10_000);
        stage.Drag(middle, new Vector2(0, 300), seconds: 0.5);
        var thrown = view.Offset.Y;
        thrown.ShouldBeInRange(270, 330);
        stage.Seconds(4);
        view.IsMoving.ShouldBeFalse();
        view.Offset.Y.ShouldBeGreaterThan(thrown + 150);

        // Pulled beyond the start it follows ever less, and comes back.
        view.JumpTo(Vector2.Zero);
        stage.Press(middle);
        for (var i = 1; i <= 20; i++)
        {
            stage.Move(middle - new Vector2(0, i * 40));
            stage.Frames();
        }
        view.Offset.Y.ShouldBeInRange(-500, -200);
        stage.Release(middle - new Vector2(0, 800));
        stage.Seconds(1);
        view.Offset.Y.ShouldBe(0);

        view.GlideTo(new Vector2(0, 99_999));
        stage.Seconds(3);
        view.Offset.Y.ShouldBe(10_000 - 1920);
    }

    [Fact]
    public void A_rested_finger_throws_nothing()
    {
        var view = AddView(stage.Canvas.Box, height: 10_000);
        stage.Press(middle);
        stage.Move(middle + new Vector2(0, 200));
        stage.Frames();
        stage.Move(middle + new Vector2(0, 400));
        stage.Seconds(0.3);
        stage.Release(middle + new Vector2(0, 400));
        var rested = view.Offset.Y;
        stage.Seconds(1);
        view.Offset.Y.ShouldBe(rested);
    }

    [Fact]
    public void A_drag_goes_to_the_view_that_scrolls_its_way_and_presses_no_button()
    {
        var pages = AddView(stage.Canvas.Box, height: 1920);
        (pages.Horizontal, pages.Vertical, pages.PageLength) = (true, false, 1080);
        pages.Content.Width = 3 * 1080;
        var list = AddView(pages.Content, height: 8_000);
        list.Box.FillLeft(1080);
        list.Content.AddBox("Button").FillTop(1920).With<Button>().Clicked += () => told.Add("clicked");
        stage.Frames();

        stage.Drag(middle, new Vector2(20, 400));
        (list.Offset.Y > 300, pages.Offset.X).ShouldBe((true, 0));
        stage.Seconds(3);

        var down = list.Offset.Y;
        stage.Drag(middle, new Vector2(-300, 30));
        stage.Seconds(2);
        (list.Offset.Y, pages.Offset.X, pages.Page).ShouldBe((down, 1080, 1));
        told.ShouldBeEmpty();
    }

    [Fact]
    public void A_slider_in_a_list_leaves_drags_across_it_to_the_list()
    {
        var list = AddView(stage.Canvas.Box, height: 5_000);
        var slider = list.Content.AddBox("Volume").FillTop(100, down: 900).With<Slider>();
        stage.Frames();
        stage.Drag(middle, new Vector2(300, 60));
        (slider.Value > 0.7f, list.Offset.Y).ShouldBe((true, 0));
        slider.SetQuietly(0.2f);
        stage.Drag(middle, new Vector2(20, 300));
        (slider.Value, list.Offset.Y > 200).ShouldBe((0.2f, true));
    }

    [Fact]
    public void A_tap_that_stops_a_gliding_list_is_no_click()
    {
        var list = AddView(stage.Canvas.Box, height: 50_000);
        list.Content.AddBox("Button").Fill().With<Button>().Clicked += () => told.Add("clicked");
        stage.Drag(middle, new Vector2(0, 700), seconds: 0.1);
        list.IsMoving.ShouldBeTrue();
        stage.Tap(middle);
        list.IsMoving.ShouldBeFalse();
        told.ShouldBeEmpty();
        stage.Tap(middle);
        told.ShouldBe(["clicked"]);
    }

    [Fact]
    public void The_wheel_turns_the_list_under_the_mouse()
    {
        var view = AddView(stage.Canvas.Box, height: 10_000);
        stage.Frames();
        PointerHub.Take(new Platform.WheelEvent(new Vector2(54, 96), new Vector2(0, -2), 1));
        stage.Seconds(1);
        view.Offset.Y.ShouldBeGreaterThan(200);
    }

    [Theory]
    [InlineData(0.1f, -2, false)]
    [InlineData(2, -0.1f, true)]
    public void A_shelf_on_a_page_only_takes_the_wheel_that_turns_sideways(float x, float y, bool isForShelf)
    {
        var page = AddView(stage.Canvas.Box, height: 10_000);
        var shelf = page.Content.AddBox("Shelf").FillTop(800).With<ScrollView>(static it => (it.Horizontal, it.Vertical) = (true, false));
        shelf.Content.Width = 5_000;
        stage.Frames();
        PointerHub.Take(new Platform.WheelEvent(new Vector2(54, 20), new Vector2(x, y), 1));
        stage.Seconds(1);
        (shelf.Offset.X > 200, page.Offset.Y > 200).ShouldBe((isForShelf, !isForShelf));
    }

    [Fact]
    public void Back_at_the_first_row_nothing_before_it_is_cut()
    {
        var list = stage.Canvas.Box.AddBox("List").Fill().With<RecyclingList>(it =>
        {
            it.Padding = Border.All(44);
            it.Kind = new RowKind(200, _ => { }, (_, _) => { });
            it.Count = 100;
        });
        stage.Frames();
        list.JumpTo(50);
        list.JumpTo(0);
        list.Scroll.Offset.Y.ShouldBe(0);
    }

    [Fact]
    public void A_list_builds_only_the_rows_in_sight()
    {
        int built = 0, shown = 0;
        var heading = new RowKind(80, _ => built++, (_, _) => shown++);
        var song = new RowKind(200, _ => built++, (row, index) => (row.Name, shown) = ($"Song {index}", shown + 1));
        var list = stage.Canvas.Box.AddBox("List").Fill().With<RecyclingList>(it =>
        {
            it.KindOf = index => index % 100 == 0 ? heading : song;
            it.Count = 10_000;
        });
        stage.Frames();
        (built, list.Seen).ShouldBe((11, (0, 10)));

        list.JumpTo(5_050, offset: 100);
        list.Seen.ShouldBe((5_049, 5_059));
        list.NodeOf(5_050)!.Box().OnScreen.Top.ShouldBe(1920 - 100, 0.1);
        list.NodeOf(5_050)!.Name.ShouldBe("Song 5050");

        shown = 0;
        for (var i = 0; i < 100; i++)
            list.Scroll.Offset += new Vector2(0, 50);
        shown.ShouldBeInRange(20, 30);
        built.ShouldBeLessThan(14);

        var copy = list.Node.Copy(stage.Canvas.Node).Get<RecyclingList>()!;
        (copy.KindOf, copy.Count) = (list.KindOf, list.Count);
        stage.Frames();
        copy.Seen.ShouldBe(list.Seen);
        copy.NodeOf(copy.Seen.First)!.ShouldNotBe(list.NodeOf(copy.Seen.First));
        copy.Scroll.Content.Node.Children.Count(row => row.IsVisible).ShouldBe(copy.Seen.Last - copy.Seen.First + 1);

        // Fewer rows than before: the view returns to where there still are some.
        list.Count = 30;
        stage.Seconds(2);
        list.Seen.Last.ShouldBe(29);
    }

    [Fact]
    public void Rows_of_another_kind_that_unfold_in_the_middle_leave_no_hole()
    {
        RowKind heading = new(100, _ => { }, (_, _) => { }), song = new(100, _ => { }, (_, _) => { });
        var open = 0;
        var list = stage.Canvas.Box.AddBox("List").Fill().With<RecyclingList>(it =>
        {
            it.KindOf = index => index >= 1 && index <= open ? song : heading;
            it.Count = 40;
        });
        stage.Frames();
        open = 3;
        list.Count = 43;
        Enumerable.Range(0, 20).ShouldAllBe(index => list.NodeOf(index) != null);
    }

    [Fact]
    public void A_grid_has_lines_of_cells_under_wide_headings()
    {
        var heading = new RowKind(100, _ => { }, (_, _) => { }) { IsWide = true };
        var cell = new RowKind(300, _ => { }, (_, _) => { });
        var grid = stage.Canvas.Box.AddBox("Grid").Fill().With<RecyclingList>(it =>
        {
            (it.Columns, it.Spacing, it.Padding) = (3, new Vector2(30, 20), new Border(60, 10, 60, 10));
            it.KindOf = index => index is 0 or 5 ? heading : cell;
            it.Count = 7;
        });
        stage.Frames();
        Rect Area(int index) => grid.NodeOf(index)!.Box().OnScreen;
        Area(0).ShouldBe(new Rect(60, 1810, 960, 100));
        Area(1).ShouldBe(new Rect(60, 1490, 300, 300));
        Area(3).ShouldBe(new Rect(720, 1490, 300, 300));
        Area(4).ShouldBe(new Rect(60, 1170, 300, 300));
        Area(5).ShouldBe(new Rect(60, 1050, 960, 100));
        Area(6).ShouldBe(new Rect(60, 730, 300, 300));
    }

    private static ScrollView AddView(Box parent, float height)
    {
        var view = parent.AddBox("View").Fill().With<ScrollView>();
        view.Content.Height = height;
        return view;
    }
}
