using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;

namespace Game.Playlists;

/// <summary>Shows a playlist that another player shared, and keeps a copy of it.</summary>
public sealed class SavePlaylistViewController : BaseViewController
{
    private Playlist model = null!;
    private ActionButton save = null!;
    private List<ConfigSongDataItem> songs = [];

    private static PlaylistManager Manager => PlaylistManager.Instance;

    public static void Create(Playlist model, Action? onClosed = null) => StackViewController.Instance.Create<SavePlaylistViewController>(new() { ["model"] = model }, onClosed);

    public override void Back()
    {
        PlaylistEventTracking.LogSharedPlaylistPopupClose();
        MessageBus.Annouce(MessageBusType.ClosePlaylist);
        base.Back();
    }

    public override void OnAnimationEnded(bool isMoveIn)
    {
        if (isMoveIn) PlaylistTutorial.ShowOnce(PlaylistTutorial.PREF_USER_COMPLETE_SAVE_PLAYLIST, save.Box, "Playlist.Hint.Save", "save_playlist_popup");
    }

    protected override void OnInitialized()
    {
        if (Options.GetValueOrDefault("model") is not Playlist shared)
        {
            base.Back();
            return;
        }
        model = shared;
        Page.Header.Show(Words.Plain(model.name));
        Page.AddHead<PlaylistHead>().Show(model, model.Count);
        Page.List.Kind = PartBoxes.Rows<SongCardUGUI>((card, index) => card.Show(songs[index], "playlist", index + 1));
        PlaylistSongs.Find([.. model.songIds.Distinct()], ShowSongs);
        save = Page.AddAnswer("Playlist.Save", ButtonSave_OnClick);
        PlaylistEventTracking.LogSharedPlaylistPopupShown(model.name, model.Count);
    }

    private void ShowSongs(List<ConfigSongDataItem> found)
    {
        if (IsDestroyed) return;
        songs = found;
        Page.List.Count = songs.Count;
        if (songs.Count == 0) Page.Empty.Show("music", "Playlist.Empty", "Playlist.Unknown");
        else Page.Empty.Hide();
    }

    private void ButtonSave_OnClick()
    {
        // What comes from elsewhere keeps to the rules of what is made here.
        List<string> ids = [.. model.songIds.Distinct().Take(Manager.LimitSongsPerPlaylist)];
        if (!Manager.AddPlaylist(model.name, ids, PlaylistManager.PictureOf(model), PlaylistManager.PictureOf(model, isWide: true), isFavorite: false, isPersistent: false,
                model.originalId, out var error, out var id))
        {
            App.SceneManager.Instance.Tell("325", error);
            return;
        }
        Toast.Show(Words.Of("1231", model.name), "check");
        PlaylistEventTracking.LogSharedPlaylistPopupSaved(model.name, ids.Count);
        PlaylistEventTracking.LogAddPopupShown();
        base.Back();
        PlaylistViewController.Create(id, "");
        PlaylistEventTracking.LogOpenSharedPlaylist(model.originalId, model.name);
    }
}
