using System.Numerics;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>
/// The discovery panel of the main menu: rows of songs, albums, artists and genres, the pages that open over them, the search
/// over all, and the way back through them. Rows, cells and pages ask it to open what they lead to.
/// </summary>
public sealed partial class LayoutDiscovery : Component, IPanel, INavigable
{
    /// <summary>Albums from this number on belong to parties.</summary>
    public const int FirstPartyAlbum = 200000;

    private const float animTime = 0.35f;

    /// <summary>Whether screens of a later folder lie over the menu; that folder sets it.</summary>
    public static Func<bool>? HasScreensAbove { get; set; }

    /// <summary>Something lies over the menu: keys are not meant for it, and nobody sees its cells.</summary>
    public static bool IsCovered => HasScreensAbove?.Invoke() == true || SV_Root.IsCovering();

    private DiscoveryScrollview bigScroll = null!;
    private GridListDiscovery gridList = null!;
    private SongListDiscovery songList = null!;
    private DiscoverySearch? searchLayout;
    private Group bigScrollGroup = null!, gridGroup = null!, songGroup = null!;

    /// <summary>Hidden when the search opened, and shown again after it.</summary>
    private Group? curHideGroup;

    /// <summary>The list of songs is open, but lies under the search.</summary>
    private bool tempShowSonglist;

    private bool isGridBefore;

    /// <summary>A grid is the page to which a list of songs or the search leads back; else it is the main page.</summary>
    public bool IsGridShown { get; private set; }

    public bool isShowSonglist { get; private set; }

    /// <summary>Set by the search itself.</summary>
    public bool isShowSearch { get; set; }

    /// <summary>The rows from which the cells of grids and of the search come, for reports.</summary>
    public DiscoveryCateModel? artistModel { get; set; }

    public DiscoveryCateModel? genreModel { get; set; }

    public DiscoveryCateModel? albumModel { get; set; }

    public void ShowGridAlbum(string title, List<ConfigSongPackItem> albums, Vector2 pos, bool skipAnim)
    {
        gridList.InitGridAlbum(title, albums, pos);
        ShowGrid(skipAnim);
    }

    public void ShowGridArtist(string title, List<ConfigArtistDiscoveryItem> artists, Vector2 pos, bool skipAnim)
    {
        gridList.InitGridArtist(title, artists, pos);
        ShowGrid(skipAnim);
    }

    public void ShowGridGenre(string title, List<GenreConfigInfo> genre, Vector2 pos, bool skipAnim)
    {
        gridList.InitGridGenre(title, genre, pos);
        ShowGrid(skipAnim);
    }

    public void ShowGridPlaylist(string title, GridShape shape, RowKind cells, int count, int limit, bool skipAnim)
    {
        gridList.InitGridPlaylist(title, shape, cells, count, limit);
        ShowGrid(skipAnim);
    }

    /// <summary>Brings the grid up to date, if it shows these cells.</summary>
    public void RefreshGridPlaylist(RowKind? cells, int count, int limit)
    {
        if (IsGridShown && cells != null && gridList.loopList.Kind == cells) gridList.ShowPlaylists(count, limit);
    }

    public void ShowSongList(string title, int played, int total, List<ConfigSongDataItem> songs, Vector2 pos, int type, bool skipAnim, string description)
    {
        songList.InitSongs(title, played, total, songs, pos, type, description);
        OpenSongList(skipAnim);
    }

    public void ShowSongListTrove(string title, int played, int total, List<ConfigSongDataItem> songlist, Vector2 pos, int type,
        string genreName, string pageToken, bool endOfList, string trovePlaylistId, bool skipAnim)
    {
        songList.InitSongsWithTrove(title, played, total, type, genreName, songlist, pos, pageToken, endOfList, trovePlaylistId);
        OpenSongList(skipAnim);
    }

    /// <param name="pos">The song to begin with.</param>
    public void ShowAlbum(ConfigSongPackItem album, int pos, DiscoveryCateModel? model, bool skipAnim)
    {
        if (album.ChildSongItems == null) album.RefreshSongDataItems();
        var songs = album.ChildSongItems!.ToList();
        foreach (var song in songs) song.packid = album.id;
        Tell(model, album.albumName, pos);
        var (played, place) = (PlayerDataService.Instance.NumPlayedByAlbum(album.id), new Vector2(pos, 0));
        if (string.IsNullOrWhiteSpace(album.TrovePlaylistId))
            ShowSongList(album.ShownName, played, songs.Count, songs, place, SongListDiscovery.Album, skipAnim, album.ShownDescription);
        else
            ShowSongListTrove(album.ShownName, played, songs.Count, songs, place, SongListDiscovery.Album, "", "", false, album.TrovePlaylistId, skipAnim);
    }

    public void ShowGenre(GenreConfigInfo genre, int pos, DiscoveryCateModel? model, bool skipAnim)
    {
        Tell(model, genre.genre, pos);
        var songs = GenreController.GetAndCacheSongsByGenre(genre.genre) ?? [];
        ShowSongListTrove(GenreDiscoveryItem.NameOf(genre).ToString(), PlayerDataService.Instance.NumPlayedByGenre(genre.genre), 0, songs,
            default, SongListDiscovery.Genre, genre.genre, "", false, PlaylistOf(genre.genre), skipAnim);
    }

    /// <summary>An artist is shown as a search for their name.</summary>
    public void ShowSearchResult(string text) => searchLayout?.DoSearch(text);

    public void OnClickedTabSearch() => searchLayout?.OnBtnClickTextfield();

    /// <summary>Goes back one step: out of the search, the list of songs, or the grid. False on the main page.</summary>
    public bool PressedBackKey()
    {
        if (isShowSearch) searchLayout!.OnBtnClickCancel();
        else if (isShowSonglist) HideSongList();
        else if (IsGridShown) HideGrid();
        else return false;
        return true;
    }

    public void HideSongList()
    {
        ScenePopupTracking.RemoveCurrentPopup("see_all");
        isShowSonglist = tempShowSonglist = false;
        songList.MoveOut();
        if (IsGridShown) ShowAnim(gridGroup, false);
        else ShowBigScrollAnim();
    }

    public void HideGrid()
    {
        ScenePopupTracking.RemoveCurrentPopup("see_all");
        IsGridShown = false;
        gridList.MoveOut();
        ShowBigScrollAnim();
    }

    /// <summary>The search opens over the present page.</summary>
    public void HideLayoutDiscovery()
    {
        if (isShowSearch) return;
        tempShowSonglist = isShowSonglist;
        isShowSonglist = false;
        curHideGroup = tempShowSonglist ? songGroup : BaseGroup;
        isGridBefore = IsGridShown;
        // What is found stands in its place at the first letter.
        curHideGroup.Interactable = false;
        curHideGroup.Box().Leave();
    }

    /// <summary>Back to the main page, whatever lies over it.</summary>
    public void ResetState()
    {
        searchLayout?.ResetState();
        IsGridShown = isShowSearch = isShowSonglist = tempShowSonglist = false;
        curHideGroup = null;
        foreach (var page in (BaseListDiscovery[])[songList, gridList])
        {
            page.Center();
            page.Node.IsOn = false;
        }
        ShowAnim(bigScrollGroup, true);
    }

    private Group BaseGroup => IsGridShown ? gridGroup : bigScrollGroup;

    private void OnCancelSearch(Message message)
    {
        if (curHideGroup == null) return;
        ShowAnim(curHideGroup, false);
        curHideGroup = null;
        IsGridShown = isGridBefore;
        isShowSonglist = tempShowSonglist;
        tempShowSonglist = false;
    }

    private void OpenSongList(bool skipAnim)
    {
        LeaveSearch();
        songList.MoveIn(skipAnim);
        ShowAnim(songGroup, skipAnim);
        if (!skipAnim) TakePressesLater(songGroup);
        isShowSonglist = true;
        HideAnim(BaseGroup, skipAnim);
    }

    private void ShowGrid(bool skipAnim)
    {
        LeaveSearch();
        ShowAnim(gridGroup, true);
        if (!skipAnim) TakePressesLater(gridGroup);
        if (!IsGridShown) gridList.MoveIn(skipAnim);
        IsGridShown = true;
        HideAnim(bigScrollGroup, skipAnim);
    }

    private void LeaveSearch()
    {
        searchLayout?.HideUnusedUI();
        curHideGroup = null;
    }

    private void ShowBigScrollAnim()
    {
        GlobalService.Instance.ResetDiscoveryCache();
        ShowAnim(bigScrollGroup, false);
    }

    private void ShowAnim(Group group, bool skipAnim)
    {
        // What comes begins with the bar: it may be too short to be scrolled.
        MoveRectDown();
        Tween.Stop(group);
        group.Interactable = group.Node.IsOn = true;
        if (skipAnim) group.Alpha = 1;
        else group.FadeTo(1, animTime).Ease(Ease.InQuad).RealTime();
    }

    /// <summary>Who clicks twice on the way to a page does not mean what lies on it in the same place.</summary>
    private static void TakePressesLater(Group group)
    {
        group.BlocksPresses = false;
        // No other tween of the group may stop this one.
        Tween.Call(animTime, () => group.BlocksPresses = true).RealTime();
    }

    private static void HideAnim(Group group, bool skipAnim)
    {
        Tween.Stop(group);
        group.Interactable = false;
        if (skipAnim) (group.Alpha, group.Node.IsOn) = (0, false);
        else group.FadeTo(0, animTime).Ease(Ease.OutQuad).RealTime().OnDone(() => group.Node.IsOn = false);
    }

    private static void Tell(DiscoveryCateModel? model, string name, int pos)
    {
        GlobalService.Instance.SetDiscoverySubLoc(model, name, pos);
        if (model != null) PlayerDataService.Instance.DiscoverySection = model.name;
    }

    private static string PlaylistOf(string genre) => ConfigManager.Instance.configsFrb?.genre_vdk is { Length: > 0 } map
        ? JsonMapper.ReadOr(map, static () => new Dictionary<string, string>()).GetValueOrDefault(genre, "") : "";
}
