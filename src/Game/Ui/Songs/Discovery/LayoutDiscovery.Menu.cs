using System.Collections;
using Game.Config;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.Ui.Songs;

// The panel in the menu: how the player comes and goes, and finds everything again after a song.
public sealed partial class LayoutDiscovery
{
    private const float NothingKept = -99999, LeastKept = -9999;

    private bool isShown;

    public void OnPanelShown()
    {
        if (isShown) return;
        isShown = true;
        PlayerDataService.Instance.DiscoverySection = "";
        // Later on they follow by themselves when they come into sight.
        if (!bigScroll.isInitScrollView) bigScroll.InitScrollview();
        Run(CheckPreviousState());
    }

    public void OnPanelHidden()
    {
        isShown = false;
        MoveRectDown();
    }

    public bool OnPanelBack() => PressedBackKey();

    public void Navigate(NavigateData data)
    {
        if (bigScroll.Navigate(data.paths ?? [], skipAnim: false)) data.onSuccess?.Invoke();
        else data.onFail?.Invoke();
    }

    /// <summary>A link leads elsewhere than to where the player was.</summary>
    internal static void ForgetState()
    {
        var kept = PlayerDataService.Instance;
        (kept.BigScrollY, kept.BackupSong, kept.BackupGrid, kept.SearchText) = (NothingKept, null, null, null);
        kept.BackUpStack = [];
    }

    /// <summary>The catalogue may change while another panel is in sight.</summary>
    protected override void Created() => MessageBus.Instance.Subscribe(MessageBusType.ClearStateDiscovery, OnClearState);

    protected override void Destroyed() => MessageBus.Instance.Unsubscribe(MessageBusType.ClearStateDiscovery, OnClearState);

    protected override void Enabled()
    {
        this.Hear(MessageBusType.OnDiscoverySearch, OnSearchWanted);
        this.Hear(MessageBusType.CancelSearch, OnCancelSearch);
        this.Hear(MessageBusType.StackViewController_Create, OnCovered);
        Keyboard.Add(BeginSearch);
        // It was only out of sight, and still stands as it was.
        if (bigScroll.isInitScrollView) ForgetState();
    }

    protected override void Disabled()
    {
        ResetContentRect();
        Keyboard.Remove(BeginSearch);
        KeepState();
    }

    /// <summary>The menu may be making way for a song.</summary>
    private void KeepState()
    {
        if (!bigScroll.isInitScrollView) return;
        var kept = PlayerDataService.Instance;
        kept.BigScrollY = bigScroll.Scroll.Offset.Y;
        if (isShowSonglist || tempShowSonglist) kept.BackupSong = songList.GetBackupSongList();
        if (IsGridShown) kept.BackupGrid = gridList.GetBackupGridList();
        if (!isShowSearch || searchLayout == null) return;
        kept.SearchText = searchLayout.Text;
        var place = searchLayout.GetSongOffset();
        kept.PosSearch = (place.X, place.Y);
        kept.DiscoverySection = "search";
    }

    private void OnClearState(Message message)
    {
        ResetState();
        ForgetState();
    }

    private void OnSearchWanted(Message message) => OnClickedTabSearch();

    /// <summary>Whoever begins to write wants to find something.</summary>
    private bool BeginSearch(KeyEvent happened)
    {
        var isCommand = (happened.Modifiers & (KeyModifiers.Command | KeyModifiers.Alt)) != 0;
        if (!isShown || happened.Phase != KeyPhase.Down || isCommand || TextField.Focused != null) return false;
        if (!char.IsLetterOrDigit(happened.Symbol) || IsCovered) return false;
        searchLayout?.Write(happened.Symbol.ToString());
        return true;
    }

    private IEnumerator CheckPreviousState()
    {
        var kept = PlayerDataService.Instance;
        if (kept.BigScrollY <= LeastKept) yield break;
        // The rows have their places only after a frame.
        yield return null;
        bigScroll.Scroll.JumpTo(new(0, kept.BigScrollY));
        if (kept.BackupGrid is BackupGridDiscovery grid) Restore(grid);
        if (kept.BackupSong is BackupSongListDiscovery { data.Count: > 0 } songs) Restore(songs);
        if (kept.SearchText is { } text)
        {
            var place = kept.PosSearch;
            searchLayout?.DoSearch(text);
            searchLayout?.Jump(new(place.x, place.y));
        }
        ForgetState();
    }

    private void Restore(BackupGridDiscovery grid)
    {
        if (grid.album != null) ShowGridAlbum(grid.title, grid.album, grid.pos, skipAnim: true);
        else if (grid.genre != null) ShowGridGenre(grid.title, grid.genre, grid.pos, skipAnim: true);
        else if (grid.artist != null) ShowGridArtist(grid.title, grid.artist, grid.pos, skipAnim: true);
        else if (grid.gridType == GridListDiscovery.Playlists) bigScroll.PlaylistsOf(E_DISCOVERY.MY_PLAYLISTS)?.Open(null, skipAnim: true);
        else if (grid.gridType == GridListDiscovery.GivenPlaylists) bigScroll.PlaylistsOf(E_DISCOVERY.PLAYLIST_FOR_YOU)?.Open(null, skipAnim: true);
    }

    private void Restore(BackupSongListDiscovery list)
    {
        var songs = list.typePlayed == SongListDiscovery.Favourites ? SongDiscoveryScrollview.Favourites() : list.data;
        var played = PlayedOf(list.typePlayed, list.data[0]);
        if (list.typePlayed is SongListDiscovery.Genre or SongListDiscovery.Artist || (list.typePlayed == SongListDiscovery.Album && !string.IsNullOrWhiteSpace(list.troveID)))
            ShowSongListTrove(list.title, played, list.total, songs, list.pos, list.typePlayed, list.genre, list.pageToken, list.endOfList, list.troveID, skipAnim: true);
        else
            ShowSongList(list.title, played, list.total, songs, list.pos, list.typePlayed, skipAnim: true, list.description);
    }

    /// <summary>The song that was just played counts.</summary>
    private static int PlayedOf(int type, ConfigSongDataItem first)
    {
        var player = PlayerDataService.Instance;
        return type switch
        {
            SongListDiscovery.Album => player.NumPlayedByAlbum(Math.Abs(first.packid != 0 ? first.packid : first.fakePackid)),
            SongListDiscovery.Genre when GenreController.SortedGenre?.Find(genre => first.genre.Contains(genre.genre, StringComparison.OrdinalIgnoreCase)) is { } genre =>
                player.NumPlayedByGenre(genre.genre),
            _ => 0,
        };
    }
}
