using System.Globalization;
using Game.Config;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The row above the weekly chart, which tells its date, or the one below.</summary>
public sealed class lblChartUGUI : Component
{
    private const string dateKey = "572";

    public Node? top;
    public Node? bottom;
    public Label? lbltop;

    public void SetUp(lblChartData data)
    {
        if (top is not null)
            top.IsOn = data.top;
        if (bottom is not null)
            bottom.IsOn = !data.top;
        if (!data.top || lbltop is null)
            return;

        var isDated = DateTime.TryParse(ChartRankingManager.Instance.last_time, CultureInfo.InvariantCulture, out var date);
        lbltop.Text = isDated ? Localization.Get(dateKey, date.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture)) : "";
    }
}
