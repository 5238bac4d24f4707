using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    private readonly TouchStage stage = new(0.1f);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_column_places_its_children_and_closes_gaps()
    {
        var (column, items) = AddPanel<VerticalLayout>(400, 1000, new Vector2(100, 200), new Vector2(300, 100), new Vector2(200, 50));
        (column.Spacing, column.Padding, column.Width) = (10, new Border(20, 20, 20, 30), LayoutSize.Fill);
        stage.Frames();
        Places(column, items).ShouldBe([new(20, 770, 360, 200), new(20, 660, 360, 100), new(20, 600, 360, 50)]);

        items[1].Node.IsOn = false;
        stage.Frames();
        Places(column, items[0], items[2]).ShouldBe([new(20, 770, 360, 200), new(20, 710, 360, 50)]);

        items[2].Node.SiblingIndex = 0;
        stage.Frames();
        Places(column, items[0], items[2]).ShouldBe([new(20, 710, 360, 200), new(20, 920, 360, 50)]);
    }

    [Theory]
    [InlineData(LayoutSize.Keep, 0.5f, false, 100, 200)]
    [InlineData(LayoutSize.Keep, 1f, false, 200, 300)]
    [InlineData(LayoutSize.Keep, 0f, true, 100, 0)]
    [InlineData(LayoutSize.Fill, 0.5f, false, 0, 200)]
    public void A_row_gathers_or_fills(LayoutSize width, float align, bool reversed, float first, float second)
    {
        var (row, items) = AddPanel<HorizontalLayout>(400, 100, new Vector2(100), new Vector2(100));
        (row.Width, row.Align, row.IsReversed) = (width, new Vector2(align, 1), reversed);
        stage.Frames();
        Places(row, items).Select(place => place.X).ShouldBe([first, second]);
    }

    [Fact]
    public void A_grid_takes_as_many_columns_as_fit()
    {
        var (grid, items) = AddPanel<GridLayout>(340, 400, Vector2.One, Vector2.One, Vector2.One, Vector2.One);
        (grid.Cell, grid.Spacing) = (new Vector2(100, 50), 20);
        stage.Frames();
        Places(grid, items).ShouldBe([new(0, 350, 100, 50), new(120, 350, 100, 50), new(240, 350, 100, 50), new(0, 280, 100, 50)]);
    }

    [Fact]
    public void A_panel_grows_with_the_text_in_it()
    {
        var panel = stage.Canvas.Box.AddBox("Panel").Place(Anchor.Top, 0, 0, 500, 10);
        panel.With<VerticalLayout>(it => (it.Width, it.Padding) = (LayoutSize.Fill, Border.All(20)));
        panel.With<FitToContent>();
        var text = panel.AddBox("Text").With<Label>(it => it.Text = "One line");
        text.Node.Add<FitToContent>();
        stage.Frames();
        var line = text.Box.Height;
        line.ShouldBeInRange(36, 60);
        panel.Height.ShouldBe(line + 40, 0.01);

        text.Text = "Words that are far too many to find room in a single line of this panel";
        stage.Frames();
        text.LineCount.ShouldBeGreaterThan(2);
        panel.Height.ShouldBe(text.LineCount * line + 40, 0.1);
    }

    private (T Layout, Box[] Items) AddPanel<T>(float width, float height, params Vector2[] sizes) where T : LayoutGroup, new()
    {
        var panel = stage.Canvas.Box.AddBox("Panel").Place(Anchor.Middle, 0, 0, width, height);
        var items = sizes.Select((size, i) => panel.AddBox($"Item {i}").Place(Anchor.Middle, Vector2.Zero, size)).ToArray();
        return (panel.With<T>(), items);
    }

    /// <summary>Areas from the panel's bottom left corner.</summary>
    private static Rect[] Places(LayoutGroup layout, params Box[] items) =>
        [.. items.Select(item => item.OnScreen.Moved(-layout.Box.OnScreen.Min))];
}
