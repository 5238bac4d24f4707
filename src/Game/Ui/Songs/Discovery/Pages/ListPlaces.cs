using System.Numerics;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Where a list is scrolled to, in a way that holds when it is built anew, and its soft upper edge.</summary>
public static class ListPlaces
{
    /// <summary>The first row whose upper edge is in sight, and how far below its place at rest that is.</summary>
    public static Vector2 Place(this RecyclingList list)
    {
        var (first, last) = list.Seen;
        var top = list.Scroll.Box.OnScreen.Top;
        for (var index = first; index <= last; index++)
        {
            if (list.NodeOf(index)?.Box() is not { } row) continue;
            // Distances on the screen and in the list differ when the phone is drawn in another size.
            var scale = row.OnScreen.Height / Math.Max(row.Height, 1);
            var below = (top - row.OnScreen.Top) / Math.Max(scale, 0.001f);
            if (below >= -0.5f) return new Vector2(index, below - list.Padding.Top);
        }
        return Vector2.Zero;
    }

    public static void GoTo(this RecyclingList list, Vector2 place) => list.JumpTo((int)place.X, place.Y);

    /// <summary>What scrolls goes softly behind what stands above the view.</summary>
    public static void AddSoftTop(this Box view) => view.AddBox("Fade").FillTop(44).AddArt("ui/fade", Palette.NightBlue);
}
