using Game.Config;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>Goes on with the next song of a playlist after each result, unless the player stops it.</summary>
public static class PlaylistAutoplay
{
    /// <summary>Over the results, below all pop-ups.</summary>
    private const int Order = 9;

    private static Node? shown;

    /// <summary>Announced, and not played yet: the player may repeat the song before it.</summary>
    private static ConfigSongDataItem? announced;

    public static void Start() => MessageBus.Instance.Subscribe(MessageBusType.OnChangeScene, OnChangeScene);

    private static void OnChangeScene(Message message)
    {
        shown?.Destroy();
        shown = null;
        if (message.data is Scenes.MergeSceneUI_3) announced = null;
        if (PlaylistManager.instance is not { IsPlayingPlaylistMode: true } manager) return;
        // Whoever leaves a song, or the results for the menu, wants something else.
        if (message.data is Scenes.MergeSceneUI_3 || SongRun.Current.Outcome == RunOutcome.Quit) manager.SetIsPlayingPlaylistMode(false, "");
        else if (message.data is Scenes.ResultUI)
        {
            if (announced == null || announced.Equals(SongRun.Current.Song)) announced = manager.GetNextAutoplaySong();
            if (announced != null) Announce(announced);
        }
    }

    private static void Announce(ConfigSongDataItem next)
    {
        shown = SceneTree.KeptScene.Add("UpNext");
        shown.Add<Canvas>(static canvas => canvas.Order = Order);
        shown.AddBox("Card").Node.Add<PlaylistResultComponent>(card => card.Show(next));
    }
}
