using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>One playlist: its songs, and playing them one after the other.</summary>
public sealed partial class PlaylistViewController : BaseViewController
{
    private const string WasOpened = "openedAddSong";

    /// <summary>Fewer songs are found without a search.</summary>
    private const int ManySongs = 10;

    private Playlist model = null!;
    private List<ConfigSongDataItem> songs = [], searchResults = [];
    private string currentSearchText = "";
    private PlaylistHead head = null!;
    private Image? shuffle;
    private ActionButton answer = null!;
    private RowKind cards = null!, ticks = null!;

    private static PlaylistManager Manager => PlaylistManager.Instance;

    /// <param name="sourceView">"discovery", "createPlaylist", or empty.</param>
    public static void Create(string playlistId, string sourceView, Action? onClosed = null)
    {
        if (StackViewController.Instance.Peek() is PlaylistViewController) return;
        StackViewController.Instance.Create<PlaylistViewController>(new() { ["playlistId"] = playlistId, ["sourceView"] = sourceView }, onClosed);
    }

    public override void Back()
    {
        MessageBus.Annouce(MessageBusType.ClosePlaylist);
        if (isRemoveMode) LeaveRemoveMode();
        else base.Back();
    }

    public override void OnAnimationEnded(bool isMoveIn)
    {
        // A new playlist is there to be filled.
        if (isMoveIn && Option("sourceView") == "createPlaylist" && Options.TryAdd(WasOpened, true)) ButtonAdd_OnClick();
        else if (isMoveIn) ShowHints();
    }

    /// <summary>Plays all songs, in their order or shuffled.</summary>
    public void PressPlayButton()
    {
        if (songs.Count == 0) return;
        Manager.SetIsPlayingPlaylistMode(true, model.id);
        Manager.SetUpSongSelectedPlaylist(songs);
        var index = Math.Max(0, Manager.GetNextSongIndex(true));
        PlaylistEventTracking.LogNonstopClick(songs.Count, model.name);
        GlobalService.Instance.CurrentSongPlayType = "discovery_playlist";
        SongStart.Play(songs[index], "playlist", index + 1);
    }

    protected override void Enabled() => Manager.OnPlaylistChanged += OnPlaylistChanged;

    protected override void Disabled()
    {
        if (PlaylistManager.instance is { } manager) manager.OnPlaylistChanged -= OnPlaylistChanged;
    }

    protected override void OnInitialized()
    {
        if (Manager.GetPlaylistById(Option("playlistId")) is not { } playlist)
        {
            base.Back();
            return;
        }
        model = playlist;
        head = Page.AddHead<PlaylistHead>();
        shuffle = head.AddAction("Shuffle", "shuffle", Shuffle);
        if (!model.IsPersistent) AddTools();
        if (model.Count >= ManySongs) Page.AddHead<SearchField>().Show("Playlist.Filter", InputFieldSearch_OnValueChanged).AskAfter = 0;
        cards = PartBoxes.Rows<SongCardUGUI>((card, index) =>
        {
            card.OnSongPlayClicked -= SongCard_OnSongPlayClicked;
            card.OnSongPlayClicked += SongCard_OnSongPlayClicked;
            card.Show(searchResults[index], "playlist", index + 1);
        });
        ticks = PartBoxes.Rows<AddSongCardView>(ShowTick);
        Page.List.KindOf = _ => isRemoveMode ? ticks : cards;
        Page.List.Node.Add<ListKeys>(keys => keys.IsHeard = () => StackViewController.Instance.Peek() == this);
        answer = Page.AddAnswer("Playlist.Play", OnAnswer);
        ShowShuffle();
        RefreshSongList();
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("playlist_open",
            "location", model.IsPersistent ? "playlist_for_you" : "my_playlist", "playlist_name", model.name);
    }

    private void AddTools()
    {
        head.AddAction("Add", "plus", ButtonAdd_OnClick);
        head.AddAction("Remove", "minus", RemoveMode_OnClick);
        head.AddAction("Share", "share", ButtonShare_OnClick);
        if (model.isFavorite) return;
        head.AddAction("Rename", "edit", Rename_OnClick);
        head.AddAction("Delete", "trash", Delete_OnClick);
    }

    private void RefreshSongList() => PlaylistSongs.Find(model.songIds, found =>
    {
        if (IsDestroyed) return;
        songs = found;
        ShowAll();
    });

    /// <summary>A favourite whose heart is taken back leaves its playlist.</summary>
    private void OnPlaylistChanged(PlaylistManager sender, PlaylistEventArgs args)
    {
        if (args.eventType != EventType.FAVORITE_CHANGE || args.lastUpdatedPlaylist != model) return;
        songs.RemoveAll(song => !model.IsSongInPlaylist(song.troveID));
        ShowAll();
    }

    private void ShowAll()
    {
        Page.Header.Show(model.ShownName);
        head.Show(model, model.Count);
        searchResults = string.IsNullOrWhiteSpace(currentSearchText) ? songs : SongListSearchCache.Instance.SearchSongInPlaylistByAll(songs, reInit: true).Find(currentSearchText);
        Page.List.Count = searchResults.Count;
        if (songs.Count == 0) Page.Empty.Show("music", "Playlist.Empty", "Playlist.Empty.Advice");
        else if (searchResults.Count == 0) Page.Empty.ShowNothingFound();
        else Page.Empty.Hide();
        answer.Node.IsOn = songs.Count > 0 || !model.IsPersistent;
        answer.Show(isRemoveMode ? songsToRemove.Count > 0 ? Words.Of("Playlist.Remove", songsToRemove.Count) : "Playlist.Remove.Done"
            : songs.Count > 0 ? "Playlist.Play" : "Playlist.AddSongs", ButtonLook.Primary);
    }

    private void InputFieldSearch_OnValueChanged(string keyword)
    {
        currentSearchText = keyword;
        ShowAll();
        Page.List.JumpTo(0);
    }

    private void OnAnswer()
    {
        if (isRemoveMode) ButtonDoneRemove_OnClick();
        else if (songs.Count > 0) PressPlayButton();
        else ButtonAdd_OnClick();
    }

    private void SongCard_OnSongPlayClicked(SongCardUGUI card, ConfigSongDataItem song)
    {
        GlobalService.Instance.CurrentSongPlayType = "discovery_playlist";
        Manager.SetIsPlayingPlaylistMode(Manager.IsPlayingPlaylistMode, model.id);
    }

    private void Shuffle()
    {
        var isOn = !Manager.IsShuffleModeON(model.id);
        Manager.updateShufflePlaylist(model.id, isOn);
        Toast.Show(isOn ? "1435" : "1436", "shuffle");
        ShowShuffle();
    }

    private void ShowShuffle() => shuffle!.Sprite = Art.Sprite(Manager.IsShuffleModeON(model.id) ? "ui/disc-primary" : "ui/disc");

    /// <summary>One at a time, the next when the player comes again.</summary>
    private void ShowHints()
    {
        if (songs.Count == 0 || PlaylistTutorial.ShowOnce(PlaylistTutorial.PREF_USER_COMPLETE_PLAY_PLAYLIST, answer.Box, "Playlist.Hint.Play", "play_playlist_popup")) return;
        PlaylistTutorial.ShowOnce(PlaylistTutorial.PREF_USER_COMPLETE_SHUFFLE_PLAYLIST, shuffle!.Box, "Playlist.Hint.Shuffle");
    }

    private void ButtonAdd_OnClick()
    {
        PlaylistEventTracking.LogAddSongPlaylistClick(PlaylistEventTracking.Location.playlist_menu, "");
        SearchSongToAddViewController.Create(model.id, () =>
        {
            if (!IsDestroyed) RefreshSongList();
        });
    }
}
