using System.Numerics;
using Game.App;
using Game.Charts.OwnMusic;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Home as long as there is no map: all songs in a list, each a tap away, the player's own among them.</summary>
public sealed class SongShelf : SSController
{
    private const float ListTop = 216, FadeHeight = 44;

    private readonly List<DataItemSongList> entries = [];
    private RecyclingList list = null!;
    private RowKind songs = null!, ownSongs = null!;

    public override void OnSet(object? data)
    {
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.home;
        Fill();
        // Back where the player left, with the songs around it.
        if (entries.FindIndex(static entry => SongOf(entry) == GlobalService.Instance.CurrentSongPlay) is > 0 and var last) list.JumpTo(last - 1, FadeHeight);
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
        var page = new Node("Canvas", root).Add<Canvas>().Node;
        page.AddBox("Sky").Fill().AddArt("stage/night");
        page.AddBox("Shade").Fill().AddArt("stage/shade", Palette.SkyShade);
        // The moon is not to shine through the songs.
        page.AddBox("Veil").Fill().With<Image>(static veil => (veil.Colour, veil.IsTarget) = (Palette.NightBlue.WithAlpha(0.6f), false));
        page.AddBox("Name").PlaceMiddle(Anchor.Top, 0, -130, 620, 150).AddArt("brand/wordmark").PreserveAspect = true;
        page.AddBox("Sync").PlaceMiddle(Anchor.TopRight, -96, -130, 96, 96)
            .AddRoundButton("headphones", static () => SceneManager.Instance.OpenPopup(Scenes.SyncMusicPopup));

        var view = page.AddBox("Songs").Fill(40, 0, 40, ListTop);
        view.Node.Add<Mask>();
        shelf.list = view.Node.Add<RecyclingList>();
        (shelf.list.Spacing, shelf.list.Padding) = (new Vector2(20), new Border(0, 60, 0, FadeHeight));
        // Songs go softly behind the heading.
        page.AddBox("Fade").FillTop(FadeHeight, down: ListTop).AddArt("ui/fade", Tint.FromRgb(0x10153D));
        shelf.songs = new RowKind(SongShelfRow.Height, SongShelfRow.Build, (row, index) => row.Get<SongShelfRow>()!.Show(SongOf(shelf.entries[index])!));
        shelf.ownSongs = new RowKind(LocalSongPack.Height, LocalSongPack.Build, shelf.ShowPack);
        shelf.list.KindOf = index => shelf.entries[index] is LocalSongPack.LocalSongPackData ? shelf.ownSongs : shelf.songs;
    }
}
