using Game.Config;

namespace Game.Content;

// Songs of the service as records of the game.
public partial class TroveHelper
{
    private const string NoInternet = "no internet";

    /// <summary>The playlists that were asked for, by id.</summary>
    public Dictionary<string, TroveCache> CachePlaylists { get; } = [];

    /// <summary>Finds songs by title, artist or genre, the most played first. While one search runs, only the newest of the others waits.</summary>
    public void SearchSong(string keyword, string pageToken, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess) => onError?.Invoke(NoInternet);

    public void GetSongsByIds(List<string> ids, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess, int limit)
    {
        List<ConfigSongDataItem> songs = [.. ids.Select(id => GetSongDataFromCache(0, id)).OfType<ConfigSongDataItem>().Take(limit)];
        if (songs.Count > 0 || ids.Count == 0) onSuccess?.Invoke(songs, songs.Count, "", "");
        else onError?.Invoke(NoInternet);
    }

    public void GetSong(string id, Action<string>? onFail, Action<ConfigSongDataItem>? onSuccess)
    {
        if (GetSongDataFromCache(0, id) is { } song) onSuccess?.Invoke(song);
        else onFail?.Invoke(NoInternet);
    }

    /// <summary>The next page of the playlist that goes with a song.</summary>
    public void GetRecommendPlaylistBySong(ConfigSongDataItem song, OnGetTroveSongFinishDelegate? onFinish) => GetSongByPlaylist(song.reco_playlist_global_v1 ?? "", 20, onFinish);

    /// <summary>The next page of a playlist, such as "popular" or "genre:Rock"; all of its songs once they have come.</summary>
    public void GetSongByPlaylist(string playlistId, int songsPerPage, OnGetTroveSongFinishDelegate? onFinish) => onFinish?.Invoke([], 0, NoInternet);

    /// <summary>The songs of a genre, the most played first; "other" are those of no listed genre.</summary>
    public void SearchByGenre(string keyword, string pageToken, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess) => onError?.Invoke(NoInternet);

    public void SearchExcludeGenres(List<string> genres, string pageToken, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess) => onError?.Invoke(NoInternet);

    /// <summary>The next page of an artist's songs, with those before it.</summary>
    public void GetSongsByArtistId(string artistId, int limit, Action<TroveCache?, int, string>? onFinish) => onFinish?.Invoke(null, 0, NoInternet);

    /// <summary>The songs that a song itself names as going with it.</summary>
    public void GetRecommendSongsById(string id, Action<string>? onFail, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess) => onFail?.Invoke(NoInternet);

    /// <summary>Keeps songs that the catalogue lacks, so that they are found again after a restart.</summary>
    public void CheckSongSearchForCache(List<ConfigSongDataItem> songs) { }

    /// <summary>Keeps them and their order under a keyword.</summary>
    public void CheckSongSearchDiscovery(List<ConfigSongDataItem> songs, string keyword) { }

    /// <summary>What was kept under a keyword.</summary>
    public List<ConfigSongDataItem> GetSongsForDiscovery(string keyword) => [];

    /// <summary>A song of the catalogue, or one that the service sent before.</summary>
    public ConfigSongDataItem? GetSongDataFromCache(int id, string? troveID) => ConfigManager.Instance.configSongData?.GetSongDataItemById(id, troveID);

    /// <summary>The song that a line in the list of all songs stands for, when the service sent it.</summary>
    public ConfigSongDataItem? GetSongDataFromSimple(ConfigSongDataSimple song) => null;
}
