using Game.App;
using Game.Kit;

namespace Game.Playlists;

// Taking songs out, another name, the end of the playlist, and passing it on.
public sealed partial class PlaylistViewController
{
    private readonly HashSet<string> songsToRemove = [];
    private bool isRemoveMode;

    private void RemoveMode_OnClick()
    {
        PlaylistEventTracking.LogRemovePlaylistButtonClick(model.name);
        if (songs.Count == 0)
        {
            SceneManager.Instance.Tell("325", "playlist.remove.0song");
            return;
        }
        if (isRemoveMode)
        {
            LeaveRemoveMode();
            return;
        }
        isRemoveMode = true;
        ShowAll();
    }

    private void ShowTick(AddSongCardView card, int index)
    {
        var song = searchResults[index];
        card.Show(song, songsToRemove.Contains(song.troveID) ? StateButtonAdd.Removed : StateButtonAdd.CanRemove).OnClick(() =>
        {
            if (!songsToRemove.Remove(song.troveID))
            {
                songsToRemove.Add(song.troveID);
                PlaylistEventTracking.LogRemoveSongPlaylist(PlaylistEventTracking.Location.playlist_menu, song.songName, model.name);
            }
            ShowAll();
        });
    }

    private void ButtonDoneRemove_OnClick()
    {
        if (songsToRemove.Count == 0) LeaveRemoveMode();
        else SceneManager.Instance.Ask("325", Words.Of("playlist.remove.warning", songsToRemove.Count), "Playlist.Delete", RemoveChosen, "Playlist.Keep.Songs");
    }

    private void RemoveChosen()
    {
        var single = songs.Find(song => songsToRemove.Contains(song.troveID))?.songName ?? "";
        var removed = songsToRemove.Count(id => Manager.RemoveSongFromPlaylist(model.id, id));
        if (removed > 0) Toast.Show(removed == 1 ? Words.Of("playlist.remove.success.single", single) : Words.Of("playlist.remove.success.multi", removed), "check");
        songs.RemoveAll(song => !model.IsSongInPlaylist(song.troveID));
        LeaveRemoveMode();
    }

    private void LeaveRemoveMode()
    {
        isRemoveMode = false;
        songsToRemove.Clear();
        ShowAll();
    }

    private void Rename_OnClick()
    {
        PlaylistEventTracking.LogRenamePlaylistButtonClick(model.name);
        CreatePlaylistViewController.Create(model.id, onClosed: _ =>
        {
            if (!IsDestroyed) ShowAll();
        });
    }

    private void Delete_OnClick() => SceneManager.Instance.Ask("325", "playlist.delete.warning", "Playlist.Delete", () =>
    {
        PlaylistEventTracking.LogDeletePlaylistClick(model.name, PlaylistEventTracking.PopupChoice.yes);
        Manager.RemovePlaylist(model.id);
        base.Back();
    }, "Playlist.Keep", () => PlaylistEventTracking.LogDeletePlaylistClick(model.name, PlaylistEventTracking.PopupChoice.no));

    private void ButtonShare_OnClick()
    {
        PlaylistEventTracking.LogSharePlaylistClick(model.name);
        SharePlaylistViewController.Create(model);
    }
}
