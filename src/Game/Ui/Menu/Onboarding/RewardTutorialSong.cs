using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>A present after the first song: one of the songs that others open with videos, to be played next.</summary>
public sealed class RewardTutorialSong : SVView
{
    private const int MostSongs = 10;

    private readonly List<ConfigSongDataItem> songData = [];
    private Page page = null!;
    private ConfigSongDataItem? chosen;

    /// <summary>The present's songs: those that cost a video, and are not open to the player anyway.</summary>
    public static List<ConfigSongDataItem> FindSongs()
    {
        var player = PlayerDataService.Instance;
        var today = player.GetTodaySOTD();
        var played = player.GetPlayerData().SongData;
        return (ConfigManager.Instance.configSongData?.records ?? [])
            .Where(song => song.UnlockWithVideo && !SongCardUGUI.checkSongUnlock(song) && !played.ContainsKey(song.GetCorrectSongId())
                && (today == null || (song.id != today.id && (song.troveID != today.troveID || string.IsNullOrEmpty(song.troveID)))))
            .Take(MostSongs).Select(Open).ToList();
    }

    public override void OnSet(object? data)
    {
        songData.Clear();
        songData.AddRange(FindSongs());
        page.List.Count = songData.Count;
    }

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        AnalyticsHelper.Instance.LogNormalAnalytic("second_song_free_shown", "", "");
    }

    public override void OnAfterHide()
    {
        base.OnAfterHide();
        if (chosen == null) return;
        var player = PlayerDataService.Instance;
        (player.GetPlayerData().SyncLocalData.songFirstPlayed ??= []).Add(chosen.troveID);
        player.ForceSave(true);
        chosen = null;
    }

    [Template(InfoPrefabs.path + nameof(Scenes.RewardTutorialSong))]
    private static void Build(Node node) => node.Add<RewardTutorialSong>(view =>
    {
        view.page = Page.Build(node, "Gift.Title", view.OnClose);
        view.page.AddHead<Section>().Show("Gift.Text");
        view.page.List.Kind = PartBoxes.Rows<SongCardUGUI>((card, index) =>
        {
            card.HasHeart = false;
            card.Show(view.songData[index], "second_song_free", index + 1);
            card.OnSongPlayClicked -= view.OnPlayed;
            card.OnSongPlayClicked += view.OnPlayed;
        });
    });

    /// <summary>A copy that plays like an open song; the list itself stays as it is.</summary>
    private static ConfigSongDataItem Open(ConfigSongDataItem song)
    {
        var open = song.Clone();
        (open.levelUnlock, open.Types_S, open.types_Str) = (1, SongTypes.LEVEL, nameof(SongTypes.LEVEL));
        return open;
    }

    /// <summary>A present stays: the song is open from now on.</summary>
    private void OnPlayed(SongCardUGUI card, ConfigSongDataItem song)
    {
        chosen = song;
        PlayerDataService.Instance.GetPlayerData().SetUnlockMethod(song, UNLOCK_METHOD.ACTION_REWARD_SONG);
        OnClose();
    }
}
