using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;

namespace Game.Ui.Songs;

/// <summary>What a single song costs, and selling it, wherever it is offered.</summary>
public static class SongSale
{
    /// <summary>A song that opens for a video can be had for what a few days bring, too.</summary>
    private const int CoinsForVideoSong = 200;

    private static PlayerDataService Player => PlayerDataService.Instance;

    /// <summary>Charges the price that was shown, less its offer, and once.</summary>
    /// <returns>Whether the song is the player's now, and was not before.</returns>
    public static bool Buy(ConfigSongDataItem song, int price, string from = "Shop")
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
    public static int PriceOf(ConfigSongDataItem song) =>
        song.UnlockWithVideo ? SongCardUGUI.checkSongUnlock(song) ? 0 : CoinsForVideoSong : song.GetPriceWithOffer();

    public static bool IsForCoins(ConfigSongDataItem song) => song.Types_S is SongTypes.COIN or SongTypes.PACK_COIN or SongTypes.UNLOCK_BY_VIDEO;

    /// <summary>The picture of what it is paid with, and how much of that the player has.</summary>
    public static (string Art, int Owned) MoneyFor(ConfigSongDataItem song) => IsForCoins(song) ? ("items/coin", Player.GetCoin()) : ("items/diamond", Player.GetRuby());
}
