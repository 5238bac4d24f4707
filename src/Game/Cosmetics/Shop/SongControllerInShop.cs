using Game.Config;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>The songs that are for sale and not yet the player's, each with its price in coins or diamonds.</summary>
public sealed class SongControllerInShop : Component
{
    internal static List<ConfigSongDataItem> ForSale =>
        ConfigManager.Instance.configSongData?.records.FindAll(static song => SongSale.PriceOf(song) > 0 && !PlayerDataService.Instance.IsSongPurchased(song)) ?? [];

    /// <param name="sell">Gets what buys a song and tells whether it did.</param>
    public void ShowIn(Box list, Action<Func<bool>> sell)
    {
        foreach (var song in ForSale)
        {
            var price = SongSale.PriceOf(song);
            var (art, owned) = SongSale.MoneyFor(song);
            SongItemShop.AddTo(list, song, art, price, owned, () => sell(() => SongSale.Buy(song, price)));
        }
    }
}
