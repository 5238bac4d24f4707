using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>The songs that are for sale and not yet the player's, each with its price in coins or diamonds.</summary>
public sealed class SongControllerInShop : Component
{
    /// <summary>A song that opens for a video can be had for what a few days bring, too.</summary>
    private const int CoinsForVideoSong = 200;

    private static PlayerDataService Player => PlayerDataService.Instance;

    internal static List<ConfigSongDataItem> ForSale =>
        ConfigManager.Instance.configSongData?.records.FindAll(static song => PriceOf(song) > 0 && !Player.IsSongPurchased(song)) ?? [];

    /// <param name="sell">Gets what buys a song and tells whether it did.</param>
    public void ShowIn(Box list, Action<Func<bool>> sell)
    {
        foreach (var song in ForSale)
        {
            var price = PriceOf(song);
            var (art, owned) = IsForCoins(song) ? ("items/coin", Player.GetCoin()) : ("items/diamond", Player.GetRuby());
            SongItemShop.AddTo(list, song, art, price, owned, () => sell(() => Buy(song, price)));
        }
    }

    /// <summary>Charges the price that was shown, less its offer, and once.</summary>
    /// <returns>Whether the song is the player's now, and was not before.</returns>
    internal static bool Buy(ConfigSongDataItem song, int price, string from = "Shop")
    {
        if (Player.IsSongPurchased(song)) return false;
        var isForCoins = IsForCoins(song);
        if (!(isForCoins ? Player.TrySpendCoin(price) : Player.TrySpendRuby(price)))
        {
            OpenShopData.Lacks(isForCoins ? ShopItemType.Coin : ShopItemType.Diamond);
            return false;
        }
        Player.BuySong(song.IdToString);
        Player.ForceSave(true);
        AnalyticsHelper.Instance.LogNormalSongPurchase(song.songName, price < song.priceRuby, from, !isForCoins);
        if (!isForCoins) LogActionService.Instance.logRubySpent(price, RubySpendType.To_Purchase_Song);
        SceneManager.Instance.OpenPopup(Scenes.SongPurchasedPopup, song);
        if (!isForCoins) MyOfferWall.Instance.CheckShowOfferWall();
        return true;
    }

    /// <summary>0 for a song that is not sold.</summary>
    internal static int PriceOf(ConfigSongDataItem song) =>
        song.UnlockWithVideo ? SongCardUGUI.checkSongUnlock(song) ? 0 : CoinsForVideoSong : song.GetPriceWithOffer();

    internal static bool IsForCoins(ConfigSongDataItem song) => song.Types_S is SongTypes.COIN or SongTypes.PACK_COIN or SongTypes.UNLOCK_BY_VIDEO;
}
