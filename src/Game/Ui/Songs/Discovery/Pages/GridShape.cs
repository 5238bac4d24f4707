using System.Numerics;
using Stage.Drawing;

namespace Game.Ui.Songs;

/// <summary>How the cells of a grid are laid out on a page of a certain width.</summary>
/// <param name="Cell">Its size on that page.</param>
public readonly record struct GridShape(int Columns, Vector2 Cell, Vector2 Spacing, int Left, int Top, int Bottom)
{
    /// <summary>The width for which the sizes are given.</summary>
    private const float NORMAL_WIDTH = 588;

    /// <summary>The grid lies so far inside its page, and so begins below the search field.</summary>
    private const float Inset = 17;

    public static GridShape Artists(float width) => Scaled(3, new(160, 200), new(25, 10), 30, 10, 10, width);

    public static GridShape Albums(float width) => Scaled(3, new(174, 218), new(20, 30), 13, 10, 20, width);

    /// <summary>Of genres, and of playlists.</summary>
    public static GridShape Banners(float width) => Scaled(2, new(268, 148), new(20, 20), 17, 10, 10, width);

    /// <summary>What the cells leave free at the sides.</summary>
    public Border Padding(float width) => new(Inset + Left, Bottom, width - Inset - Left - Columns * Cell.X - (Columns - 1) * Spacing.X, Top);

    private static GridShape Scaled(int columns, Vector2 cell, Vector2 spacing, float left, int top, int bottom, float width)
    {
        var scale = width / NORMAL_WIDTH;
        return new GridShape(columns, cell * scale, spacing, (int)(left * scale), top, bottom);
    }
}
