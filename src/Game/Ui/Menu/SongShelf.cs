using Game.App;
using Game.Charts.OwnMusic;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Home as long as there is no map: all songs in a list, each a tap away, the player's own among them.</summary>
public sealed class SongShelf : SSController
{
    private const float AboveRow = 44;

    private readonly List<DataItemSongList> entries = [];
    private RecyclingList list = null!;
    private RowKind songs = null!, ownSongs = null!;

    public override void OnSet(object? data)
    {
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.home;
        Fill();
        // Back where the player left, with the songs around it.
        if (entries.FindIndex(static entry => SongOf(entry) == GlobalService.Instance.CurrentSongPlay) is > 0 and var last) list.JumpTo(last - 1, AboveRow);
    }

    public override void OnKeyBack() => SceneManager.Instance.QuitGame();

    protected override void Enabled()
    {
        base.Enabled();
        MessageBus.Instance.Subscribe(MessageBusType.LocalSongDataChanged, OnOwnSongsChanged);
    }

    protected override void Disabled()
    {
        base.Disabled();
        MessageBus.Instance.Unsubscribe(MessageBusType.LocalSongDataChanged, OnOwnSongsChanged);
    }

    private static ConfigSongDataItem? SongOf(DataItemSongList entry) => entry switch
    {
        ConfigSongDataItem song => song,
        LocalSongPack.LocalSongItem own => own.ConfigSongDataItem,
        _ => null,
    };

    private void OnOwnSongsChanged(Message message) => Fill();

    private void Fill()
    {
        entries.Clear();
        if (LocalSong.LocalSongPackData is { } pack)
        {
            entries.Add(pack);
            if (pack.isExpanded) entries.AddRange(pack.songDataItems);
        }
        entries.AddRange(ConfigManager.Instance.configSongData?.GetAllSongInRecord() ?? []);
        list.Count = entries.Count;
    }

    private void ShowSong(SongRow row, int index)
    {
        var song = SongOf(entries[index])!;
        row.Show(song).OnClick(() => Play(song));
    }

    private static void Play(ConfigSongDataItem song)
    {
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, "song_list", "");
        SceneManager.Instance.SetSmoothChangeToMainGame();
    }

    private void ShowPack(Node row, int index)
    {
        var pack = row.Get<LocalSongPack>()!;
        pack.OnExpandChanged = Fill;
        pack.Setup((LocalSongPack.LocalSongPackData)entries[index]);
    }

    [SceneTemplate(nameof(Scenes.MergeSceneUI_3))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<SongShelf>(scene);
        var shelf = root.Get<SongShelf>()!;
        var page = Page.Build(root);
        page.Node.AddBox("Name").PlaceMiddle(Anchor.Top, 0, -100, 560, 130).AddArt("brand/wordmark").PreserveAspect = true;
        page.Node.AddBox("Sync").PlaceMiddle(Anchor.TopRight, -88, -100, 96, 96)
            .AddRoundButton("headphones", static () => SceneManager.Instance.OpenPopup(Scenes.SyncMusicPopup));
        shelf.list = page.List;
        shelf.songs = PartBoxes.Rows<SongRow>(shelf.ShowSong);
        shelf.ownSongs = new RowKind(LocalSongPack.Height, LocalSongPack.Build, shelf.ShowPack);
        shelf.list.KindOf = index => shelf.entries[index] is LocalSongPack.LocalSongPackData ? shelf.ownSongs : shelf.songs;
    }
}
