using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Content;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Platform;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>The search of the discovery screen: finds songs and artists at each letter. The arrows choose a result, Enter plays it.</summary>
public sealed partial class SearchLayout : DiscoverySearch
{
    internal const string Location = "search";

    private readonly DiscoveryCateModel searchModel = new() { name = Location };
    private readonly List<SearchResultItem> listResultSearchItem = [];
    private SearchField writing = null!;
    private Box BtnCancel = null!, LayoutSearchSong = null!;
    private EmptyState BlankLayoutPreSearch = null!, nothing = null!;
    private RecentFinds recent = null!;
    private RecyclingList ListSongSearch = null!;
    private ListKeys keys = null!;
    private SongPages pages = null!;
    private bool isInSearch;

    public override string Text => writing.Text;

    /// <summary>The songs and artists in sight, in their order.</summary>
    public IReadOnlyList<SearchResultItem> Results => listResultSearchItem;

    public override void OnBtnClickTextfield()
    {
        Open();
        writing.Entry.Focus();
    }

    public override void Write(string txt)
    {
        OnBtnClickTextfield();
        writing.Entry.Text += txt;
        writing.Entry.Select(Text.Length, Text.Length);
    }

    public override void DoSearch(string txt)
    {
        Open();
        if (Text != txt) writing.Entry.Text = txt;
        else if (!string.IsNullOrWhiteSpace(txt)) UpdateSearchData(txt);
        keys.Chosen = -1;
    }

    /// <summary>The text was changed. Deleting all of it leaves the last results in sight.</summary>
    public void OnSearchTextfieldChange(string txt)
    {
        if (string.IsNullOrWhiteSpace(txt) || !isInSearch) return;
        UpdateSearchData(txt);
        // Whoever writes has a hand on Enter.
        keys.Chosen = listResultSearchItem.FindIndex(static row => row.myType == SearchResultType.Song);
    }

    public void OnBtnClickClearTxt()
    {
        LogSongSearch(SearchFinishAction.clear_search_bar);
        Forget();
        OnBtnClickTextfield();
    }

    public override void OnBtnClickCancel()
    {
        ScenePopupTracking.RemoveCurrentPopup(Location);
        LogSongSearch(SearchFinishAction.close_search_bar_or_navigate_away);
        CancelImplementation();
        MessageBus.Annouce(MessageBusType.CancelSearch);
    }

    public override void HideUnusedUI()
    {
        if (isInSearch) CancelImplementation();
    }

    public override void ResetState()
    {
        SongListSearchCache.Instance.ResetState();
        listResultSearchItem.Clear();
        ListSongSearch.Count = 0;
        CancelImplementation();
    }

    public override Vector2 GetSongOffset() => ListSongSearch.Place();

    public override void Jump(Vector2 offset) => ListSongSearch.GoTo(offset);

    protected override void Enabled() => SongListSearchCache.Instance.Prepare();

    protected override void Started() => Host.FollowScrolling(ListSongSearch.Scroll);

    protected override void Disabled()
    {
        LogSongSearch(SearchFinishAction.close_search_bar_or_navigate_away);
        (lastSearchedKeyword, charRemovedCount, ConfigManager.Instance.CurrentSearchTxt) = (null, 0, "");
    }

    private void Open()
    {
        ScenePopupTracking.StoreCurrentPopup(Location);
        GlobalService.Instance.SetDiscoverySubLoc(searchModel, "", 0);
        if (isInSearch) return;
        isInSearch = true;
        Host.HideLayoutDiscovery();
        Host.isShowSearch = true;
        ShowParts();
        if (!string.IsNullOrWhiteSpace(Text)) UpdateSearchData(Text);
    }

    private void CancelImplementation()
    {
        isInSearch = false;
        pages.Stop();
        Forget();
        writing.Entry.Leave();
        Host.isShowSearch = false;
        ShowParts();
    }

    private void Forget()
    {
        (lastSearchedKeyword, charRemovedCount) = (null, 0);
        writing.Entry.Text = "";
        ConfigManager.Instance.CurrentSearchTxt = "";
        ShowParts();
    }

    internal void ShowParts()
    {
        var hasText = !string.IsNullOrWhiteSpace(Text);
        BtnCancel.Node.IsOn = isInSearch;
        LayoutSearchSong.Node.IsOn = isInSearch && hasText;
        recent.Node.IsOn = isInSearch && !hasText && recent.Show();
        BlankLayoutPreSearch.Node.IsOn = isInSearch && !hasText && !recent.Node.IsOn;
        Arrange();
    }

    private void UpdateSearchData(string txt)
    {
        var wasShortened = CountRemoved(txt);
        ConfigManager.Instance.CurrentSearchTxt = txt;
        ShowParts();
        Find(txt);
        pages.Search(txt);
        ShowCount();
        ListSongSearch.JumpTo(0);
        if (wasShortened) LogSongSearch(SearchFinishAction.clear_search_bar);
    }

    /// <summary>The content service has more songs than this device.</summary>
    private void OnPage(List<ConfigSongDataItem> songs, int total)
    {
        var shown = listResultSearchItem.Select(static row => row.dataSong?.troveId).ToHashSet();
        Add(songs.Where(song => song.troveID.Length > 0 && shown.Add(song.troveID)).Select(static song => (ConfigSongDataSimple)song));
        ShowCount();
    }

    private void ShowCount()
    {
        ListSongSearch.Count = listResultSearchItem.Count + (pages.IsExpecting || (IsOffline && listResultSearchItem.Count > 0) ? 1 : 0);
        if (ListSongSearch.Count == 0) nothing.ShowNothingFound();
        else nothing.Hide();
    }

    private void Find(string txt)
    {
        var cache = SongListSearchCache.Instance;
        listSongResultSearchItem = cache.SearchSongByAll.Find(txt);
        listArtistResultSearchItem = ABTestManager.Instance.IsInKidMode ? [] : cache.SearchArtistByAll.Find(txt);

        listResultSearchItem.Clear();
        if (listArtistResultSearchItem.Count > 0)
            listResultSearchItem.Add(new SearchResultItem { myType = SearchResultType.ListArtist, listdataArtist = listArtistResultSearchItem });
        Add(SearchOrder.Of(listSongResultSearchItem, listArtistResultSearchItem, GeoLocationManager.GetCountryCode()));
        Add(cache.FindOffline(txt).Select(static song => (ConfigSongDataSimple)song));
    }

    private void Add(IEnumerable<ConfigSongDataSimple> songs)
    {
        foreach (var song in songs)
            if (FullSong(song) != null) listResultSearchItem.Add(new SearchResultItem { myType = SearchResultType.Song, dataSong = song });
    }

    /// <summary>Not all songs that there are can be asked for.</summary>
    private static bool IsOffline => !TroveConstant.IsWithinReach && !ABTestManager.Instance.IsInKidMode;

    private static ConfigSongDataItem? FullSong(ConfigSongDataSimple song) =>
        ConfigManager.Instance.ConfigSongDataSummary.GetSongDataItem(song.ID) ?? TroveHelper.Instance.GetSongDataFromSimple(song);

    /// <summary>The arrows and Enter belong to the results while the player writes.</summary>
    private bool TakeKey(KeyEvent happened)
    {
        if (happened is { Key: Key.Escape, Phase: KeyPhase.Down })
        {
            OnBtnClickCancel();
            return true;
        }
        return happened.Key is not (Key.Left or Key.Right) && ((LayoutSearchSong.Node.IsOn && keys.Take(happened)) || recent.Take(happened));
    }
}
