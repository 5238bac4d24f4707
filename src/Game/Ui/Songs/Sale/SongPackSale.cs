using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;

namespace Game.Ui.Songs;

/// <summary>Sells packs of songs for diamonds, wherever they are offered.</summary>
public static class SongPackSale
{
    /// <summary>Packs in which something is still closed to the player: nobody pays for songs that are open anyway.</summary>
    public static IEnumerable<ConfigSongPackItem> Offers => ConfigManager.Instance.configSongPack?.GetSortedPack()
        .Where(static pack => pack is { TypeP: TypesPack.DIAMOND, priceDiamond: > 0 } && !ConfigSongPack.SongPackBought(pack.id.ToString()) && ClosedSongs(pack).Any()) ?? [];

    public static IEnumerable<ConfigSongDataItem> ClosedSongs(ConfigSongPackItem pack) => pack.KnownSongs.Where(static song => !SongCardUGUI.checkSongUnlock(song));

    /// <summary>The pack of which a song was last tried: a song may be in several.</summary>
    public static ConfigSongPackItem? Tried { get; private set; }

    /// <summary>Starts its first closed song to be tried.</summary>
    public static void Try(ConfigSongPackItem pack, string from)
    {
        if (ClosedSongs(pack).FirstOrDefault() is not { } song) return;
        Tried = pack;
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.TRIALTHEMES, from, "");
        SmoothSwichScene.ShowFunc(static () => SceneManager.Instance.OpenScene(Scenes.GamePlay));
    }

    /// <param name="from">Where it was offered, for reports.</param>
    /// <returns>Whether the pack is the player's now, and was not before.</returns>
    public static bool Buy(ConfigSongPackItem pack, string from)
    {
        if (pack.TypeP != TypesPack.DIAMOND) return false;
        if (ConfigSongPack.SongPackBought(pack.id.ToString()))
        {
            Toast.Show("Kit.Owned", "check");
            return false;
        }
        if (!PlayerDataService.Instance.BuySongPack(pack))
        {
            OpenShopData.Lacks(ShopItemType.Diamond);
            return false;
        }
        PlayerDataService.Instance.ForceSave(true);
        MessageBus.Annouce(MessageBusType.OnPurchasedAlbum, "songpack");
        AnalyticsHelper.Instance.LogNormalAnalytic(pack.eventName, "from", from);
        MyOfferWall.Instance.CheckShowOfferWall();
        return true;
    }
}
