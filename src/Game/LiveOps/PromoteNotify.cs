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
        NotifiControll.Mark(SceneTree.FindNode("Tab" + MergeSceneType.DISCOVERY)?.Find("Icon"), NotificationType.G1_playSong);
    }

    private static void UpdateState() => NotificationsManager.Instance.SetNotifi(NotificationType.G1_playSong, PlayerDataService.Instance.CountUnplayed(
        ConfigManager.Instance.configSongPack?.GetSortedPack().Where(static pack => ConfigSongPack.SongPackBought(pack.id.ToString())).SelectMany(static pack => pack.SongIDs).Distinct() ?? []));
}
