using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>Puts one song into a playlist of the player's choice, or into a new one.</summary>
public sealed class AddToPlaylistViewController : BaseViewController
{
    private List<Playlist> searchResults = [];
    private bool isSearching;

    private static PlaylistManager Manager => PlaylistManager.Instance;

    /// <param name="songid">Its content id.</param>
    public static void Create(string songid, string songname, Action? onClosed = null) =>
        StackViewController.Instance.Create<AddToPlaylistViewController>(new() { ["songId"] = songid, ["songName"] = songname }, onClosed);

    public override void Back()
    {
        MessageBus.Annouce(MessageBusType.ClosePlaylist);
        base.Back();
    }

    public override void OnAnimationEnded(bool isMoveIn)
    {
        if (isMoveIn && searchResults.Count > 0 && Page.List.NodeOf(FirstRows) is { } first)
            PlaylistTutorial.ShowOnce(PlaylistTutorial.PREF_USER_COMPLETE_SELECT_PLAYLIST, first.Box(), "Playlist.Hint.Select", isBelow: true);
    }

    protected override void OnInitialized()
    {
        if (Option("songId").Length == 0)
        {
            base.Back();
            return;
        }
        Page.Header.Show("Playlist.AddTo");
        Page.AddHead<SearchField>().Show("Playlist.Search", Search).AskAfter = 0;
        var create = PartBoxes.Rows<Row>((row, _) => row.Show("1391", "plus").OnClick(OpenCreatePlaylist));
        var playlists = new RowKind(Row.Height, static row => row.Box().BecomePart<Row>(), (row, index) =>
        {
            var playlist = searchResults[index - FirstRows];
            var isFull = playlist.Count >= Manager.LimitSongsPerPlaylist;
            row.Get<Row>()!.Show(Words.Plain(playlist.name), PlaylistManager.PictureOf(playlist), Words.Plain($"{playlist.Count}/{Manager.LimitSongsPerPlaylist}"),
                isFull ? "Playlist.Full" : default).OnClick(() => ButtonAdd_OnClick(playlist));
        });
        Page.List.KindOf = index => index < FirstRows ? create : playlists;
        Search("");
    }

    /// <summary>The way to a new playlist stands first, but is no result of a search.</summary>
    private int FirstRows => isSearching ? 0 : 1;

    private void Search(string text)
    {
        isSearching = !string.IsNullOrWhiteSpace(text);
        searchResults = isSearching ? SongListSearchCache.Instance.SearchPlaylist.Find(text).FindAll(static playlist => !playlist.IsPersistent) : Manager.Playlists;
        Page.List.Count = searchResults.Count + FirstRows;
        Page.List.JumpTo(0);
        if (Page.List.Count == 0) Page.Empty.ShowNothingFound();
        else Page.Empty.Hide();
    }

    private void ButtonAdd_OnClick(Playlist playlist)
    {
        var isFull = playlist.Count >= Manager.LimitSongsPerPlaylist;
        if (isFull || playlist.IsSongInPlaylist(Option("songId")))
        {
            SceneManager.Instance.Tell("playlist.addFullOrExisted.title", Words.Of("playlist.addFullOrExisted.content", Manager.LimitSongsPerPlaylist));
            if (isFull) PlaylistEventTracking.LogAddSongLimitReached();
            return;
        }
        var from = SceneManager.Instance.CurrentScene == Scenes.ResultUI ? PlaylistEventTracking.Location.result
            : ConfigManager.Instance.CurrentSceneType == MergeSceneType.DISCOVERY ? PlaylistEventTracking.Location.playlist_menu : PlaylistEventTracking.Location.song_card;
        PlaylistEventTracking.LogAddSongPlaylistChose(from, Option("songName"), playlist.name);
        AddTo(playlist.id);
    }

    private void OpenCreatePlaylist()
    {
        const PlaylistEventTracking.Location from = PlaylistEventTracking.Location.my_playlist;
        GlobalService.Instance.createPlaylistLocation = from.ToString();
        PlaylistEventTracking.LogCreatePlaylistClick(from, Option("songName"));
        CreatePlaylistViewController.Create("", Option("songId"), Option("songName"), view =>
        {
            if (view.CreatedId.Length > 0 && !IsDestroyed) AddTo(view.CreatedId);
        });
    }

    private void AddTo(string playlistId)
    {
        if (Manager.AddSongToPlaylist(playlistId, Option("songId")))
        {
            Toast.Show(Words.Of("playlist.addedToPlaylist.single", Manager.GetPlaylistById(playlistId)!.name), "check");
            PlaylistEventTracking.LogAddPopupShown();
        }
        PlaylistEventTracking.LogAddSongPlaylistDone();
        base.Back();
    }
}
