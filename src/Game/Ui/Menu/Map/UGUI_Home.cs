using System.Collections;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Home: the map of all songs, which opens page by page as the player gathers stars.</summary>
public sealed partial class UGUI_Home : Component, IPanel, INavigable
{
    /// <summary>Seconds between two greetings of the songs in sight.</summary>
    private const float TimeIntervalBubble = 5;

    private const float FirstBubble = 3;

    /// <summary>The filter of the map's songs.</summary>
    public static readonly string selectedSongTab = "All";

    private readonly List<ConfigSongDataItem> mSongDataItem = [];
    private RecyclingList pages = null!;
    private Box side = null!;
    private Label pageName = null!, totalStars = null!, totalBadges = null!, nextStars = null!;
    private Button previous = null!, next = null!;
    private ProgressFillWithTrack progress = null!;
    private NavigateData? navigateData;
    private Routine? bubbles;
    private float scrollHandlerBubbleDelay = FirstBubble;
    private bool isInit, isListViewInited;

    /// <summary>The id of the page where the player was last. A result that opens a page puts that one here.</summary>
    public static int selectedSongMapIndex { get; set; }

    private static List<MapDataPosition> mapDataPositionList => ConfigManager.Instance.configMapData?.maps ?? [];

    /// <summary>The songs of the map, from the first page on.</summary>
    public IReadOnlyList<ConfigSongDataItem> Songs => mSongDataItem;

    /// <summary>The first open song that was never played.</summary>
    public ConfigSongDataItem? NextSong { get; private set; }

    public void OnPanelShown()
    {
        if (isListViewInited) RefreshSongDataItem();
    }

    /// <summary>The back key ends what the mascot explains, however far it has come.</summary>
    public bool OnPanelBack()
    {
        if (Get<HomeOnboarding>() is not { IsShowing: true } explanation) return false;
        explanation.Hide();
        return true;
    }

    public void InitSongDataItem()
    {
        mSongDataItem.Clear();
        var config = ConfigManager.Instance;
        var list = config.configSongData?.GetSongListFilter2(selectedSongTab) ?? [];
        var hub = GlobalService.Instance;
        var today = hub.songOfTheDayID is { } day ? list.Find(song => song.id == day.id) ?? hub.GetSongByTroveID(day.troveID) : null;
        foreach (var song in list)
        {
            if (today != null && mSongDataItem.Count == hub.sotdPosition) Add(today);
            if (!hub.IsSongOfTheDay(song.troveID, song.id)) Add(song);
        }
        // A place beyond the end of the list is at its end.
        if (today != null && !mSongDataItem.Contains(today)) Add(today);
        foreach (var song in config.listSongsofOtherCountry) Add(song);
        isInit = true;

        void Add(ConfigSongDataItem song)
        {
            (song.indexInList, song.indexSong) = (mSongDataItem.Count, mSongDataItem.Count + 1);
            mSongDataItem.Add(song);
        }
    }

    /// <summary>Shows what has changed since the player was here.</summary>
    public void RefreshSongDataItem()
    {
        if (!isInit) InitSongDataItem();
        // Shops, ranks and quests are not for small children.
        var isKid = ABTestManager.Instance.IsInKidMode;
        foreach (var way in side.Node.Children) way.IsOn = !isKid || way.Name == "Settings";
        NextSong = FindNextSong();
        pages.Count = mapDataPositionList.Count;
        var stars = PlayerDataService.Instance.GetPlayerData().GetTotalStar();
        ShowStars(stars);
        ShowBadges();
        nextStars.Text = ConfigManager.Instance.configMapData?.GetNextMap(stars)?.amountStarUnlock.ToString("N0") ?? "";
        InitProgressMap();
        RefreshMapButton(pages.Scroll.Page);
    }

    public void InitProgressMap() => progress.InitProgress();

    public void OnNextMap() => pages.Scroll.GoToPage(Math.Min(pages.Scroll.Page + 1, pages.Count - 1));

    public void OnPrevMap() => pages.Scroll.GoToPage(Math.Max(pages.Scroll.Page - 1, 0));

    public void OnMoveToMapIndex(int index)
    {
        if (index < 0 || index >= pages.Count) return;
        pages.Scroll.GoToPage(index, glide: false);
        RefreshMapButton(index);
    }

    /// <summary>Where a song stands in the list, by its content id; -1 for none.</summary>
    public int GetIndexByTroveID(string troveID) => mSongDataItem.FindIndex(song => song.troveID == troveID);

    /// <summary>The songs that a new player is shown first.</summary>
    public List<SongMapItem>? GetListSongHighLighFTUE() => CurrentPage()?.Songs.Where(static song => song.Model?.levelUnlock <= 1).ToList();

    /// <summary>Knows { "SONG_LIST", content id of a song } and goes to the song's page.</summary>
    public void Navigate(NavigateData data)
    {
        if (data.paths is not ["SONG_LIST", var troveID])
        {
            data.onFail?.Invoke();
            return;
        }
        if (!isListViewInited)
        {
            navigateData = data;
            return;
        }
        var index = GetIndexByTroveID(troveID);
        if (index >= 0) OnMoveToMapIndex(PageOf(index));
        (index >= 0 ? data.onSuccess : data.onFail)?.Invoke();
    }

    protected override void Started()
    {
        // Start-up has opened the pages already; in a scene that stands alone nobody has.
        ConfigManager.Instance.configMapData?.Init();
        pages.Scroll.PageLength = pages.Scroll.Box.Width;
        pages.Scroll.PageChanged += RefreshMapButton;
        isListViewInited = true;
        RefreshSongDataItem();
        var last = mapDataPositionList.FindIndex(static page => page.id == selectedSongMapIndex);
        OnMoveToMapIndex(last >= 0 ? last : NextSong == null ? 0 : PageOf(mSongDataItem.IndexOf(NextSong)));
        if (navigateData is not { } request) return;
        navigateData = null;
        Navigate(request);
    }

    protected override void Enabled()
    {
        // Badges are given on a visit, when the map is in sight already.
        PopupSessionController.Visited += ShowBadges;
        GlobalService.Instance.OnSetSOTD += OnSetSOTD;
        this.Hear(MessageBusType.SwitchGameMode, OnSwitchGameMode);
        this.Hear(MessageBusType.UserDataChanged, OnUserData);
    }

    protected override void Disabled()
    {
        PopupSessionController.Visited -= ShowBadges;
        GlobalService.Instance.OnSetSOTD -= OnSetSOTD;
        bubbles?.Stop();
    }

    protected override void Update()
    {
        if ((scrollHandlerBubbleDelay -= Time.RealDelta) > 0) return;
        scrollHandlerBubbleDelay = TimeIntervalBubble;
        ShowBubbleEffectSonglistItem();
    }

    public void ShowBubbleEffectSonglistItem()
    {
        bubbles?.Stop();
        bubbles = Run(GreetSongs());
    }

    private IEnumerator GreetSongs()
    {
        if (CurrentPage() is not { IsUnLock: true } page) yield break;
        foreach (var song in page.Songs.ToArray())
        {
            yield return Wait.Seconds(0.5f);
            if (song.IsLive) song.ShowBubbleEffect();
        }
    }

    private MapPageItem? CurrentPage() => pages.NodeOf(pages.Scroll.Page)?.Get<MapPageItem>();

    /// <summary>The other mode has a catalogue of its own.</summary>
    private void OnSwitchGameMode(Message message)
    {
        isInit = false;
        if (!isListViewInited) return;
        ConfigManager.Instance.configMapData?.Init();
        RefreshSongDataItem();
        OnMoveToMapIndex(NextSong == null ? 0 : PageOf(mSongDataItem.IndexOf(NextSong)));
    }

    /// <summary>The profile may be the one from another device, with other stars.</summary>
    private void OnUserData(Message message)
    {
        if (!isListViewInited) return;
        ConfigManager.Instance.configMapData?.Init();
        RefreshSongDataItem();
    }

    private void OnSetSOTD(GlobalService hub, (int id, string troveID)? today)
    {
        if (!isInit) return;
        InitSongDataItem();
        if (isListViewInited) RefreshSongDataItem();
    }

    private void ShowBadges() => totalBadges.Text = PlayerDataService.Instance.GetPlayerData().GetTotalBadge().ToString("N0");

    private void RefreshMapButton(int index)
    {
        var list = mapDataPositionList;
        if (index < 0 || index >= list.Count) return;
        previous.Interactable = index > 0;
        next.Interactable = index + 1 < list.Count;
        pageName.Say(list[index].Title);
        selectedSongMapIndex = list[index].id;
        bubbles?.Stop();
    }
}
