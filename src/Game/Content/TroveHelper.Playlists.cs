using Game.Config;

namespace Game.Content;

// Playlists, fetched page by page and kept for the run once they are whole.
public partial class TroveHelper
{
    private const int SongsPerRecommendation = 20;

    // Who waits for the page of a playlist that is on its way.
    private readonly Dictionary<string, List<OnGetTroveSongFinishDelegate?>> waitingForPage = [];

    /// <summary>The playlists and artists that were asked for, by id.</summary>
    public Dictionary<string, TroveCache> CachePlaylists { get; } = [];

    /// <summary>The next page of the playlist that goes with a song.</summary>
    public void GetRecommendPlaylistBySong(ConfigSongDataItem song, OnGetTroveSongFinishDelegate? onFinish) =>
        GetSongByPlaylist(song.reco_playlist_global_v1 ?? "", SongsPerRecommendation, onFinish);

    /// <summary>
    /// The next page of a playlist, such as "popular" or "genre:Rock"; all of its songs once they have come. Who asks while a page is
    /// on its way gets that page.
    /// </summary>
    public void GetSongByPlaylist(string playlistId, int songsPerPage, OnGetTroveSongFinishDelegate? onFinish)
    {
        var cache = CachePlaylists.GetValueOrDefault(playlistId);
        if (cache is { isCompleted: true })
        {
            onFinish?.Invoke([.. cache], cache.Count, "");
            return;
        }
        if (waitingForPage.TryGetValue(playlistId, out var waiting))
        {
            waiting.Add(onFinish);
            return;
        }
        waitingForPage[playlistId] = [onFinish];
        Ask(Sdk.SearchPlaylist(playlistId).IsOnlyPlaylist(true).PageToken(cache?.nextPageToken ?? "").Limit(songsPerPage),
            error => Finish([], 0, error), reply => Finish(AddPage(playlistId, reply), reply.total, ""));

        void Finish(List<ConfigSongDataItem> songs, int total, string error)
        {
            waitingForPage.Remove(playlistId, out var all);
            foreach (var answer in all ?? []) answer?.Invoke(songs, total, error);
        }
    }

    /// <summary>The next page of an artist's songs, with those before it.</summary>
    public void GetSongsByArtistId(string artistId, int limit, Action<TroveCache?, int, string>? onFinish)
    {
        if (CachePlaylists.GetValueOrDefault(artistId) is { } known && (known.isCompleted || !TroveConstant.IsWithinReach))
        {
            onFinish?.Invoke(known, known.Total, "");
            return;
        }
        Ask(Sdk.SearchSong_ByArtistId(artistId).OrderBy(MostPopularFirst).Limit(limit).PageToken(CachePlaylists.GetValueOrDefault(artistId)?.nextPageToken ?? ""),
            error => onFinish?.Invoke(null, 0, error), reply =>
            {
                AddPage(artistId, reply);
                onFinish?.Invoke(CachePlaylists[artistId], reply.total, "");
            });
    }

    private List<ConfigSongDataItem> AddPage(string id, SearchSongResponse reply)
    {
        if (!CachePlaylists.TryGetValue(id, out var cache)) CachePlaylists[id] = cache = [];
        var songs = Keep(Convert(reply.data));
        cache.AddRange(songs);
        cache.failedParseItemCount += reply.data.Count - songs.Count;
        cache.nextPageToken = reply.paging.cursors.after;
        cache.CompleteAt(reply.total);
        return songs;
    }
}
