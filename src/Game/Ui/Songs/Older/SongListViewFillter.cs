/*
 * Shows one tab of the older song list at a time in a single recycled list. A change of tab, a
 * message from the bus, or an album that opens or closes ends in UpdateSongsList, which takes a
 * snapshot of the rows from SongListRows.Now into dataItem. The callbacks of BuildRows then find a
 * row there by its index and choose its look by its type. The last tab and the scroll places are
 * static, so they outlive the view, while page and head come from Build and are needed by Enabled.
 */
using System.Numerics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The older song list: all songs, those for sale, the favourites, the weekly chart and the albums, each in a tab.</summary>
public sealed class SongListViewFillter : SongListView
{
    private static readonly (SongListTabType Tab, Words Name)[] tabs =
    [
        (SongListTabType.SONGS, "Shop.Songs"), (SongListTabType.PREMIUM, "SongList.Premium"), (SongListTabType.FARIVOTE, "SongList.Favorites"),
        (SongListTabType.CHART, "SongList.Chart"), (SongListTabType.ALBUM, "Albums"),
    ];

    /// <summary>
    /// Messages after which the rows are read anew; the tab and the scroll place are not touched by
    /// them.
    /// </summary>
    private static readonly MessageBusType[] news = [MessageBusType.LogedintoServer, MessageBusType.OnBuySong, MessageBusType.ClaimLevelReward, MessageBusType.FavoriteChanged, MessageBusType.ChartNotifySale,
        MessageBusType.LocalSongDataChanged];

    /// <summary>Where each tab was left, as long as the game runs.</summary>
    private static readonly Dictionary<SongListTabType, Vector2> places = [];

    /// <summary>
    /// Read when _type is initialised, so a new view starts on the tab that was opened last.
    /// </summary>
    private static SongListTabType lastTab = SongListTabType.SONGS;

    private Page page = null!;
    private Segments head = null!;
    /// <summary>
    /// The row callbacks index and cast into this list, so it has to be replaced together with
    /// page.List.Count.
    /// </summary>
    private List<object> dataItem = [];

    public SongListTabType _type { get; private set; } = lastTab;

    public static void Build(Page page) => page.Node.Add<SongListViewFillter>(list =>
    {
        list.page = page;
        list.head = page.AddHead<Segments>().Show(index => list.SetType(tabs[index].Tab), [.. tabs.Select(static tab => tab.Name)]);
        list.BuildRows();
    });

    public void SetType(SongListTabType type)
    {
        if (_type == type) return;
        // Must come before _type changes: KeepPlace files the place under _type, and would
        // otherwise store the old tab's place for the new one.
        KeepPlace();
        _type = lastTab = type;
        // Segments are numbered as in tabs; a type that is not there, such as NORMAL, gives -1.
        head.Mark(Array.FindIndex(tabs, tab => tab.Tab == type));
        ShowTab();
    }

    /// <summary>The way back leads over all songs. False when they are open.</summary>
    public bool SetDefaultTab()
    {
        // Read before SetType, which makes _type SONGS and would turn the answer into false.
        var isElsewhere = _type != SongListTabType.SONGS;
        SetType(SongListTabType.SONGS);
        return isElsewhere;
    }

    public void UpdateSongsList()
    {
        dataItem = SongListRows.Now(_type);
        page.List.Count = dataItem.Count;
        // Chart labels do not count as content: a chart without songs still has two rows, yet
        // shows the notice.
        if (dataItem.Exists(static row => row is not lblChartData)) page.Empty.Hide();
        else page.Empty.Show("music", "Discovery.NoSongs", "Discovery.NoSongs.Advice");
    }

    protected override void Enabled()
    {
        foreach (var kind in news) this.Hear(kind, OnNews);
        head.Mark(Array.FindIndex(tabs, tab => tab.Tab == _type));
        ShowTab();
    }

    protected override void Disabled()
    {
        KeepPlace();
    }

    private void OnNews(Message message) => UpdateSongsList();

    private void KeepPlace() => places[_type] = page.List.Place();

    private void ShowTab()
    {
        if (_type == SongListTabType.CHART) ChartRankingManager.Instance.InitRankChart();
        UpdateSongsList();
        // Needs the new rows, since FirstForLevel searches dataItem. X carries the index of a row.
        page.List.GoTo(places.TryGetValue(_type, out var place) ? place : new Vector2(FirstForLevel(), 0));
    }

    /// <summary>The first visit begins with the songs of the player's own level.</summary>
    private int FirstForLevel()
    {
        var level = PlayerDataService.Instance.GetPlayerData().Level;
        // At level 5, rows of a level 1 song, a level 3 song, its reward and a level 6 song give
        // index 3. If no song reaches the level, FindIndex gives -1 and Max turns it into the top
        // row.
        return _type == SongListTabType.SONGS ? Math.Max(0, dataItem.FindIndex(row => row is ConfigSongDataItem song && song.levelUnlock >= level)) : 0;
    }

    private void BuildRows()
    {
        var songs = PartBoxes.Rows<SongItemView>((row, index) => row.Show((ConfigSongDataItem)dataItem[index], _type == SongListTabType.CHART));
        var packs = PartBoxes.Rows<SongPackUGUI>((row, index) => row.SetUp((ConfigSongPackItem)dataItem[index], UpdateSongsList));
        var gifts = PartBoxes.Rows<LevelRewardItemUGUI>((row, index) => row.InitDataForGift(((LevelRewardDataInSongList)dataItem[index]).levelFocus));
        var labels = PartBoxes.Rows<lblChartUGUI>((row, index) => row.SetUp((lblChartData)dataItem[index]));
        var own = new RowKind(LocalSongPack.Height, LocalSongPack.Build, (row, index) =>
        {
            var pack = row.Get<LocalSongPack>()!;
            // Assigned rather than added, so a row that is shown again does not gather handlers.
            pack.OnExpandChanged = UpdateSongsList;
            pack.Setup((LocalSongPack.LocalSongPackData)dataItem[index]);
        });
        var ownSongs = PartBoxes.Rows<LocalSongPackItem>((row, index) => row.Setup((LocalSongPack.LocalSongItem)dataItem[index], index));
        // A new type of row needs its own arm here, or it falls to songs, whose callback casts to
        // ConfigSongDataItem.
        page.List.KindOf = index => dataItem[index] switch
        {
            ConfigSongPackItem => packs,
            LevelRewardDataInSongList => gifts,
            lblChartData => labels,
            LocalSongPack.LocalSongPackData => own,
            LocalSongPack.LocalSongItem => ownSongs,
            _ => songs,
        };
    }
}
