using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Platform;

namespace Game.Playlists;

/// <summary>Picks songs for a playlist. They go into it all at once, at the end.</summary>
public sealed class SearchSongToAddViewController : BaseViewController
{
    private readonly List<string> selectedSongIds = [];
    private List<ConfigSongDataItem> listAllSongs = [], listResultSearchItem = [];
    private Playlist model = null!;
    private SearchField search = null!;
    private ActionButton buttonDone = null!;
    private ListKeys keys = null!;
    private SongPages pages = null!;

    private static PlaylistManager Manager => PlaylistManager.Instance;

    public static void Create(string playlistId, Action? onClosed = null) =>
        StackViewController.Instance.Create<SearchSongToAddViewController>(new() { ["playlistId"] = playlistId }, onClosed);

    public override void Back()
    {
        if (selectedSongIds.Count == 0)
        {
            base.Back();
            return;
        }
        SceneManager.Instance.Ask("playlist.back.title", "playlist.back.content", "Playlist.Leave", () =>
        {
            PlaylistEventTracking.LogAddSongPlaylistExist(PlaylistEventTracking.PopupChoice.yes);
            base.Back();
        }, "Playlist.Stay", static () => PlaylistEventTracking.LogAddSongPlaylistExist(PlaylistEventTracking.PopupChoice.no));
    }

    public override void OnAnimationEnded(bool isMoveIn)
    {
        if (isMoveIn) search.Entry.Focus();
    }

    protected override void OnInitialized()
    {
        if (Manager.GetPlaylistById(Option("playlistId")) is not { } playlist)
        {
            base.Back();
            return;
        }
        model = playlist;
        Page.Header.Show(Words.Plain(playlist.name));
        search = Page.AddHead<SearchField>().Show("Discovery.Search", OnSearchTextfieldChange);
        search.AskAfter = 0;
        search.Entry.KeyFilter = TakeKey;
        listAllSongs = Addable(ConfigManager.Instance.ConfigSongDataSummary.ListSongDataSimple.Keys);
        var cards = PartBoxes.Rows<AddSongCardView>((card, index) =>
        {
            var song = listResultSearchItem[index];
            card.Show(song, StateOf(song)).OnClick(() => ButtonAdd_OnClick(song));
        });
        var toCome = SongPages.RowToCome(cards.Length);
        Page.List.KindOf = index => index < listResultSearchItem.Count ? cards : toCome;
        keys = Page.List.Node.Add<ListKeys>(it => it.IsHeard = () => StackViewController.Instance.Peek() == this);
        pages = Page.List.Node.Add<SongPages>(it => it.Came = OnPage);
        buttonDone = Page.AddAnswer("Playlist.Add", ButtonDone_OnClick);
        Show(listAllSongs);
        CheckButtonDone();
    }

    /// <summary>Songs without a content id could not be told apart in a playlist.</summary>
    private static List<ConfigSongDataItem> Addable(IEnumerable<int> ids) => [.. ids.Select(ConfigManager.Instance.ConfigSongDataSummary.GetSongDataItem)
        .OfType<ConfigSongDataItem>().Where(static song => song.troveID.Length > 0).DistinctBy(static song => song.troveID)];

    private StateButtonAdd StateOf(ConfigSongDataItem song) =>
        model.IsSongInPlaylist(song.troveID) ? StateButtonAdd.CannotAdd : selectedSongIds.Contains(song.troveID) ? StateButtonAdd.Added : StateButtonAdd.CanAdd;

    private void OnSearchTextfieldChange(string text)
    {
        pages.Search(text);
        Show(string.IsNullOrWhiteSpace(text) ? listAllSongs : Find(text));
        keys.Chosen = text.Length > 0 ? 0 : -1;
    }

    private static List<ConfigSongDataItem> Find(string text)
    {
        var cache = SongListSearchCache.Instance;
        return [.. Addable(cache.SearchSongByAll.Find(text).Select(static song => song.ID)).Concat(cache.FindOffline(text)).DistinctBy(static song => song.troveID)];
    }

    /// <summary>The content service has more songs than this device.</summary>
    private void OnPage(List<ConfigSongDataItem> songs, int total)
    {
        var shown = listResultSearchItem.Select(static song => song.troveID).ToHashSet();
        listResultSearchItem.AddRange(songs.Where(song => song.troveID.Length > 0 && shown.Add(song.troveID)));
        ShowCount();
    }

    private void Show(List<ConfigSongDataItem> songs)
    {
        listResultSearchItem = songs;
        ShowCount();
        Page.List.JumpTo(0);
    }

    private void ShowCount()
    {
        Page.List.Count = listResultSearchItem.Count + (pages.IsExpecting ? 1 : 0);
        if (Page.List.Count == 0) Page.Empty.ShowNothingFound();
        else Page.Empty.Hide();
    }

    private void ButtonAdd_OnClick(ConfigSongDataItem song)
    {
        if (selectedSongIds.Remove(song.troveID))
        {
            PlaylistEventTracking.LogRemoveSongPlaylist(PlaylistEventTracking.Location.playlist_menu, song.songName, model.name);
        }
        else if (!model.IsSongInPlaylist(song.troveID) && model.Count + selectedSongIds.Count < Manager.LimitSongsPerPlaylist)
        {
            selectedSongIds.Add(song.troveID);
            PlaylistEventTracking.LogAddSongPlaylistChose(PlaylistEventTracking.Location.playlist_menu, song.songName, model.name);
        }
        else
        {
            SceneManager.Instance.Tell("playlist.addFullOrExisted.title", Words.Of("playlist.addFullOrExisted.content", Manager.LimitSongsPerPlaylist));
            if (!model.IsSongInPlaylist(song.troveID)) PlaylistEventTracking.LogAddSongLimitReached();
        }
        Page.List.Refresh(listResultSearchItem.IndexOf(song));
        CheckButtonDone();
    }

    private void CheckButtonDone()
    {
        buttonDone.Node.IsOn = selectedSongIds.Count > 0;
        buttonDone.Show(Words.Of("Playlist.Add", selectedSongIds.Count), ButtonLook.Primary);
    }

    private void ButtonDone_OnClick()
    {
        PlaylistEventTracking.LogAddSongPlaylistDone();
        var added = selectedSongIds.Count(song => Manager.AddSongToPlaylist(model.id, song));
        selectedSongIds.Clear();
        Toast.Show(Words.Of("playlist.addedSongToPlaylist", added, model.name), "check");
        PlaylistEventTracking.LogAddPopupShown();
        base.Back();
    }

    /// <summary>While the player writes, the arrows choose a song, and Enter ticks it.</summary>
    private bool TakeKey(KeyEvent happened)
    {
        if (happened is not { Key: Key.Escape, Phase: KeyPhase.Down }) return happened.Key is not (Key.Left or Key.Right) && keys.Take(happened);
        if (search.Text.Length > 0) search.Entry.Text = "";
        else Back();
        return true;
    }
}
