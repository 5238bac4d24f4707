using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Puts parts on a screen: below each other, beside each other, at a point, or as rows of a list.</summary>
public static class PartBoxes
{
    /// <summary>Adds a part in its own size: the next one in a stack or shelf, or in the middle of a plain box.</summary>
    public static T AddPart<T>(this Box parent, string? name = null) where T : Part, new() => parent.AddBox(name ?? typeof(T).Name).BecomePart<T>();

    /// <inheritdoc cref="AddPart{T}(Box, string?)"/>
    public static T AddPart<T>(this Node parent, string? name = null) where T : Part, new() => parent.Box().AddPart<T>(name);

    /// <summary>Makes an empty box a part, for rows of a list and other boxes that have their place already.</summary>
    public static T BecomePart<T>(this Box box) where T : Part, new() => box.Node.Add<T>(part =>
    {
        box.Size = part.NaturalSize;
        // Those that share a line share it evenly, whatever their pictures measure.
        if (box.Above?.Node.Get<HorizontalLayout>() is { Width: LayoutSize.Fill }) box.With<LayoutItem>(static item => item.Preferred = new Vector2(0, -1));
        part.Lay();
    });

    /// <summary>Moves a part to a point of a plain box, its middle on it.</summary>
    public static T At<T>(this T part, Vector2 anchor, float x, float y) where T : Part
    {
        part.Box.PlaceMiddle(anchor, x, y, part.Box.Width, part.Box.Height);
        return part;
    }

    public static T OnClick<T>(this T part, Action action) where T : TapPart
    {
        part.Clicked = action;
        return part;
    }

    public static T Wide<T>(this T part, float width) where T : Part
    {
        part.Box.Width = width;
        return part;
    }

    /// <summary>A box whose parts stand below each other, each as wide as the box, which is as high as they need.</summary>
    public static Box AddStack(this Box parent, float gap = Space.BetweenCards, string name = "Stack") => parent.AddBox(name).BecomeStack(gap);

    public static Box BecomeStack(this Box box, float gap = Space.BetweenCards)
    {
        box.With<VerticalLayout>(lines => (lines.Width, lines.Spacing) = (LayoutSize.Fill, gap));
        return box.With<FitToContent>().Box();
    }

    /// <summary>A box whose parts stand beside each other and share its width.</summary>
    public static Box AddColumns(this Box parent, float height, float gap = Space.BetweenCards, string name = "Columns")
    {
        var box = parent.AddBox(name);
        box.Height = height;
        return box.With<HorizontalLayout>(line => (line.Width, line.Height, line.Spacing) = (LayoutSize.Fill, LayoutSize.Fill, gap)).Box();
    }

    /// <summary>Parts beside each other that scroll to the side, beyond both sides of the page; the next one looks in.</summary>
    public static Box AddShelf(this Box parent, float height, float gap = Space.BetweenCards, string name = "Shelf")
    {
        var shelf = parent.AddBox(name);
        shelf.Height = height;
        var scroll = shelf.AddBox("View").Fill(-Space.Page, 0, -Space.Page, 0).With<ScrollView>(view => (view.Horizontal, view.Vertical) = (true, false));
        scroll.Content.With<HorizontalLayout>(line => (line.Spacing, line.Padding) = (gap, new Border(Space.Page, 0, Space.Page, 0)));
        scroll.Content.With<FitToContent>(static fit => (fit.Width, fit.Height) = (true, false));
        return scroll.Content;
    }

    /// <summary>Rows of a <see cref="RecyclingList"/> that are a part: <c>list.Kind = PartBoxes.Rows&lt;SongRow&gt;((row, i) => row.Show(songs[i]))</c>.</summary>
    public static RowKind Rows<T>(Action<T, int> show) where T : Part, new() =>
        new(new T().NaturalSize.Y, static row => row.Box().BecomePart<T>(), (row, index) => show(row.Get<T>()!, index));
}
