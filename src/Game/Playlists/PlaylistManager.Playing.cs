using Game.Config;

namespace Game.Playlists;

// A playlist that plays on by itself, one song after the other.
public partial class PlaylistManager
{
    private readonly HashSet<int> handedOut = [];
    private readonly HashSet<string> shuffled = [];
    private bool isPlayingPlaylistMode;

    /// <summary>The place of the song last handed out; -1 after the end.</summary>
    private int curAutoplayIndex;

    /// <summary>The playlist that plays on by itself; empty when none does.</summary>
    public string AutoplayPlaylistID { get; set; } = "";

    public List<ConfigSongDataItem> AutoplaySongs { get; private set; } = [];

    public bool IsPlayingPlaylistMode => isPlayingPlaylistMode && !string.IsNullOrWhiteSpace(AutoplayPlaylistID);

    public string CurrentPlaylistName => GetPlaylistById(AutoplayPlaylistID)?.name ?? "Playlist";

    public void SetIsPlayingPlaylistMode(bool value, string playlistId)
    {
        isPlayingPlaylistMode = value;
        AutoplayPlaylistID = playlistId;
    }

    public void SetUpSongSelectedPlaylist(IEnumerable<ConfigSongDataItem> datas)
    {
        AutoplaySongs = [.. datas];
        ResetPlayListChecking();
    }

    /// <summary>Begins anew with all songs.</summary>
    public void ResetPlayListChecking()
    {
        handedOut.Clear();
        curAutoplayIndex = 0;
    }

    public bool IsShuffleModeON(string playlistId) => shuffled.Contains(playlistId);

    public void updateShufflePlaylist(string playlistId, bool val)
    {
        if (val) shuffled.Add(playlistId);
        else shuffled.Remove(playlistId);
    }

    /// <summary>The place of the next song; -1 when all were played. A list of a single song has no next one.</summary>
    public int GetNextSongIndex(bool isFirst)
    {
        int next;
        if (IsShuffleModeON(AutoplayPlaylistID))
        {
            int[] left = [.. Enumerable.Range(0, AutoplaySongs.Count).Where(index => !handedOut.Contains(index))];
            if (left.Length == 0) return -1;
            next = left[Random.Shared.Next(left.Length)];
        }
        else
        {
            if (curAutoplayIndex + 1 >= AutoplaySongs.Count) return -1;
            next = isFirst ? 0 : curAutoplayIndex + 1;
        }
        handedOut.Add(next);
        return next;
    }

    /// <summary>The song to go on with; none after the last.</summary>
    public ConfigSongDataItem? GetNextAutoplaySong()
    {
        curAutoplayIndex = GetNextSongIndex(false);
        return curAutoplayIndex < 0 ? null : AutoplaySongs[curAutoplayIndex];
    }
}
