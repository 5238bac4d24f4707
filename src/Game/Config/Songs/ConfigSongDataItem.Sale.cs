namespace Game.Config;

// What a song costs.
public partial class ConfigSongDataItem
{
    /// <summary>The price less the offer: diamonds or coins by the unlock type, 0 for other types.</summary>
    public int GetPriceWithOffer()
    {
        var price = Types_S switch
        {
            SongTypes.RUBY or SongTypes.PACK_DIAMOND => priceRuby,
            SongTypes.COIN or SongTypes.PACK_COIN => priceCoin,
            _ => 0,
        };
        return (int)MathF.Ceiling(price - offer * price);
    }

    /// <summary>The song is on offer. The first call takes over the discount of the weekly chart.</summary>
    public bool IsSafe()
    {
        if (!isCheckInChart && offer <= 0 && ConfigManager.Instance.configsFrb is { saleSongInChart: true }
            && Types_S is SongTypes.COIN or SongTypes.RUBY or SongTypes.PACK_COIN or SongTypes.PACK_DIAMOND)
        {
            offer = Math.Max(offer, ChartRankingManager.Instance.SongInTopChart(id));
        }
        isCheckInChart = true;
        return offer > 0;
    }
}
