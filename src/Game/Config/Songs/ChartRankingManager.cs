namespace Game.Config;

/// <summary>The weekly chart of songs, and the discounts drawn for it, one for each song and week.</summary>
public sealed class ChartRankingManager
{
    internal const string SONGCHARTDATA = "chartdata@zelmorin";

    private static ChartRankingManager? instance;

    private ChartSaleModel sale = new();

    public static ChartRankingManager Instance => instance ??= new ChartRankingManager();

    /// <summary>The ranking in its order; none before it is loaded.</summary>
    public List<ChartDataParseItem>? data;

    /// <summary>The chart's date, as the server sent it.</summary>
    public string? last_time;

    public float SongInTopChart(int idSong) => sale.dic_song_sale.GetValueOrDefault(idSong);

    /// <summary>Asks for the chart. Until it comes, and when it does not, the one before stays.</summary>
    public void InitRankChart() => CloudCall.Ask<ChartDataParseResult>("GetSongChartRanking", [], answer =>
    {
        if (answer.result is { data: not null } chart) Take(chart);
    });

    internal void Take(ChartDataParseResult chart)
    {
        (data, last_time) = (chart.data, chart.last_time);
        if (ConfigManager.Instance.configsFrb is not { saleSongInChart: true } config) return;
        sale = GenericSaveLoad.LoadObjectFromFile<ChartSaleModel>(SONGCHARTDATA) ?? new ChartSaleModel();
        if (sale.last_time_update != last_time) AddNewChartSaleInWeek(config.listSaleInChart);
        foreach (var song in ConfigManager.Instance.configSongData?.records ?? []) song.isCheckInChart = false;
        MessageBus.Annouce(MessageBusType.ChartNotifySale);
    }

    private void AddNewChartSaleInWeek(List<float> discounts)
    {
        sale = new ChartSaleModel();
        if (data is not { Count: > 0 } || discounts.Count == 0) return;
        sale.last_time_update = last_time ?? "";
        foreach (var song in data) sale.dic_song_sale.TryAdd(song.id, discounts[Random.Shared.Next(discounts.Count)]);
        GenericSaveLoad.SaveObjectToFile(sale, SONGCHARTDATA);
    }
}
