using System.Text.RegularExpressions;
using Game.Profile;
using Game.Services;
using Stage.Storage;

namespace Game.Playlists;

/// <summary>A playlist as players pass it to each other: all of it in a text, or the id under which the server keeps that text.</summary>
public static partial class SharedPlaylist
{
    private const string Mark = "chordara-playlist:", Key = "playlist_id=";

    /// <summary>An address that opens the game where the game has a host for such, else a mark for the clipboard.</summary>
    public static string Link(string id)
    {
        if (Settings.Get("ShareLinkUrl") is not { Length: > 0 } host) return Mark + id;
        var page = Uri.EscapeDataString(Settings.Get("ShareLinkPage", ""));
        return $"{host.TrimEnd('/')}/uGLs?pid=test1&af_web_dp={page}&af_dp=nightchime3%3A%2F%2Fmain&c=test1&is_retargeting=true&af_force_deeplink=true&{Key}{id}";
    }

    /// <param name="done">Told null when the text is none of the two, or the server has no such playlist.</param>
    public static void Read(string text, Action<Playlist?> done)
    {
        if (IdIn(text) is not { } id)
        {
            done(PlaylistManager.ImportPlaylist(text.Trim()));
            return;
        }
        FirebaseStorageService.DownloadPlaylist(id, stored =>
        {
            var shared = stored == null ? null : PlaylistManager.ImportPlaylist(stored);
            if (shared != null) shared.originalId = id;
            done(shared);
        });
    }

    internal static string? IdIn(string text) => SharedId().Match(text) is { Success: true } found ? found.Groups[1].Value : null;

    /// <summary>Nothing but an id as the game makes them gets into the path at the server.</summary>
    [GeneratedRegex("(?:" + Mark + "|[?&]" + Key + @")([0-9a-fA-F]{8}(?:-[0-9a-fA-F]{4}){3}-[0-9a-fA-F]{12})\b")]
    private static partial Regex SharedId();
}
