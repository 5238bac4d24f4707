using Game.Profile;
using Game.Services;

namespace Game.Playlists;

/// <summary>A playlist as players pass it to each other: all of it in a text, or the id under which the server keeps that text.</summary>
public static class SharedPlaylist
{
    private const string Mark = "chordara-playlist:";

    public static string Link(string id) => Mark + id;

    /// <param name="done">Told null when the text is none of the two, or the server has no such playlist.</param>
    public static void Read(string text, Action<Playlist?> done)
    {
        text = text.Trim();
        if (!text.StartsWith(Mark, StringComparison.Ordinal))
        {
            done(PlaylistManager.ImportPlaylist(text));
            return;
        }
        var id = text[Mark.Length..];
        FirebaseStorageService.DownloadPlaylist(Uri.EscapeDataString(id), stored =>
        {
            var shared = stored == null ? null : PlaylistManager.ImportPlaylist(stored);
            if (shared != null) shared.originalId = id;
            done(shared);
        });
    }
}
