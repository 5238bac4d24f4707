/*
 * Draws a label of the chart: SetUp picks its words by lblChartData.top and reads the date from
 * ChartRankingManager at each call.
 */
using System.Globalization;
using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The row above the weekly chart, which tells its date, or the one below.</summary>
public sealed class lblChartUGUI : ItemInSongList
{
    private Label lbltop = null!;

    protected internal override Vector2 NaturalSize => new(1000, 72);

    protected internal override void Lay() => lbltop = Box.AddBox("Text").Fill().AddLine("", TypeScale.Small.Centred(), Palette.QuietText);

    public void SetUp(lblChartData data)
    {
        // A date that cannot be parsed does not throw: the upper row gets default words, and the
        // lower row ignores it.
        var isDated = DateTime.TryParse(ChartRankingManager.Instance.last_time, CultureInfo.InvariantCulture, out var date);
        lbltop.Say(!data.top ? "SongList.Chart.End" : isDated ? Words.Of("572", date.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture)) : default);
    }
}
