namespace Game.Config;

/// <summary>The discounts of one week of the chart, as they are kept.</summary>
public sealed class ChartSaleModel
{
    /// <summary>The chart's date for which they were drawn.</summary>
    public string last_time_update = "";

    /// <summary>By song id, as a fraction of the price.</summary>
    public Dictionary<int, float> dic_song_sale = [];
}
