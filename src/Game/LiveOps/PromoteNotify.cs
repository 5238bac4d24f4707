using Game.Config;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>Marks the way to the albums with the number of songs that the player has bought in packs and not played yet.</summary>
public static class PromoteNotify
{
    public static void Start()
    {
        PopupSessionController.Visited -= Mark;
        PopupSessionController.Visited += Mark;
        MessageBus.Instance.Subscribe(MessageBusType.OnPurchasedAlbum, static _ => UpdateState());
    }

    private static void Mark()
    {
        UpdateState();
        if (SceneTree.FindNode("Tab" + MergeSceneType.DISCOVERY)?.Find("Icon") is { } icon && icon.Get<NotifiControll>() == null)
            icon.Add<NotifiControll>(static marker => marker.type = NotificationType.G1_playSong);
    }

    private static void UpdateState() => NotificationsManager.Instance.SetNotifi(NotificationType.G1_playSong, CountNew(
        ConfigManager.Instance.configSongPack?.GetSortedPack().Where(static pack => ConfigSongPack.SongPackBought(pack.id.ToString())).SelectMany(static pack => pack.SongIDs).Distinct() ?? []));

    /// <summary>How many of these songs the player has never played to an end.</summary>
    public static int CountNew(IEnumerable<string> songs) => songs.Count(static id =>
        ConfigManager.Instance.configSongData?.GetSongDataItemById(int.TryParse(id, out var number) ? number : 0) is { } song && PlayerDataService.Instance.GetSongData(song) is not { score: >= 0 });
}
