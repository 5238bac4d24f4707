using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A song's place in the weekly chart, and how far it rose or fell.</summary>
public sealed class ItemChartControllUGUI : Part
{
    /// <summary>From this place of last week on it was not in the chart.</summary>
    private const int FirstOutside = 21;

    private Label lblRank = null!, moved = null!;
    private Image arrow = null!;

    protected internal override Vector2 NaturalSize => new(138, 48);

    protected internal override void Lay()
    {
        Box.AddPlain(Palette.NightBlue.WithAlpha(0.88f), 24);
        lblRank = Box.AddBox("Rank").FillLeft(56, 10).AddLabel("", TypeScale.Text.Centred().Bold().Number(), Palette.Gold);
        arrow = Box.AddBox("Arrow").PlaceMiddle(Anchor.Left, 80, 0, 26, 26).AddArt("icons/up");
        moved = Box.AddBox("Moved").Fill(66, 0, 8, 0).AddLabel("", TypeScale.Tab);
    }

    public void SetData(ConfigSongDataItem song)
    {
        Node.IsOn = song.chartData != null;
        if (song.chartData is not { } place) return;
        lblRank.Text = place.rank.ToString();
        var (isNew, rise) = (place.previous >= FirstOutside, place.previous - place.rank);
        var colour = isNew ? Palette.Aqua : rise > 0 ? Palette.Mint : rise < 0 ? Palette.RoseText : Palette.QuietText;
        arrow.ShowIcon(isNew || rise == 0 ? null : rise > 0 ? "up" : "down", colour);
        moved.Box.Fill(isNew || rise == 0 ? 60 : 92, 0, 8, 0);
        moved.Say(isNew ? "SongList.New" : Words.Plain(rise == 0 ? "–" : Math.Abs(rise).ToString()));
        moved.Colour = colour;
    }
}
