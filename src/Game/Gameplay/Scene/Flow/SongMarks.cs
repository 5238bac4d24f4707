using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Rows of three stars or crowns, lit and unlit ones at the same places.</summary>
internal static class SongMarks
{
    public const int Count = 3;

    /// <returns>The row of the unlit ones, and the lit ones.</returns>
    public static (Node Unlit, Node[] Lit) AddRow(Box place, string art)
    {
        var unlit = place.AddBox("Unlit").Fill();
        var lit = new Node[Count];
        for (var i = 0; i < Count; i++)
        {
            Place(unlit.AddBox($"{i + 1}"), place, i).AddArt(art + "-off");
            var one = Place(place.AddBox($"Lit {i + 1}"), place, i);
            one.AddArt(art);
            lit[i] = one.Node;
        }
        return (unlit.Node, lit);
    }

    /// <summary>One of three places side by side.</summary>
    public static Box Place(Box mark, Box row, int index)
    {
        var size = Math.Min(row.Height, row.Width / Count);
        return mark.PlaceMiddle(Anchor.Middle, (index - 1) * row.Width / Count, 0, size, size);
    }
}
