namespace Game.Config;

/// <summary>The weekly chart of songs, and the discounts drawn for it.</summary>
public partial class ChartRankingManager
{
    private static ChartRankingManager? instance;

    public static ChartRankingManager Instance => instance ??= new ChartRankingManager();

    /// <summary>The ranking in its order; none before it is loaded.</summary>
    public List<ChartDataParseItem>? data;

    /// <summary>The chart's date, as the server sent it.</summary>
    public string? last_time;

    /// <summary>This week's discount by song id, as a fraction of the price.</summary>
    public Dictionary<int, float> dic_song_sale = [];

    public float SongInTopChart(int idSong) => dic_song_sale.GetValueOrDefault(idSong);
}
