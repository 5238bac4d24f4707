using Game.Config;
using Game.Content;

namespace Game.Profile;

// Songs that are fetched while one is played, so that the results can suggest them at once.
public partial class GlobalService
{
    private const float limitTroveRequestTimeout = 3;
    private bool timeOut;
    private double _time;

    /// <summary>What the recommendation service would play next.</summary>
    public List<ConfigSongDataItem> ostinatoRecommends { get; private set; } = [];

    public ConfigSongDataItem? GetSongByTroveID(string? troveID) => TroveHelper.Instance.GetSongDataFromCache(0, troveID);

    /// <summary>Asks the recommendation service what goes with the songs played lately.</summary>
    public void FetchOstinatoRecommend(string api, int limit)
    {
        ostinatoRecommends = [];
        var recent = PlayerDataService.Instance.GetPlayerData().ListSongPlayed.ConvertAll(static song => song.troveID)
            .FindAll(static id => !string.IsNullOrWhiteSpace(id));
        new OstinatoHelper(api)
            .SetListTroveIDs([.. recent.Take(limit).Reverse()])
            .Set_OnComplete(ids => TroveHelper.Instance.GetSongsByIds(ids, LogError, (songs, _, _, _) => ostinatoRecommends = songs, 100))
            .Request(this);
    }

    /// <summary>Fetches the playlist that goes with the current song, page after page, for a few seconds.</summary>
    public void GetRecommendPlaylist()
    {
        if (currentSongPlay is not { } song) return;

        _time = Stage.Frame.Time.RealNow;
        if (!string.IsNullOrWhiteSpace(song.reco_playlist_global_v1))
        {
            TroveHelper.Instance.GetRecommendPlaylistBySong(song, GetRecommendPlaylistCallback);
            return;
        }
        TroveHelper.Instance.GetSong(song.troveID, LogError, found =>
        {
            song.reco_playlist_global_v1 = found.reco_playlist_global_v1;
            if (!string.IsNullOrWhiteSpace(found.reco_playlist_global_v1))
                TroveHelper.Instance.GetRecommendPlaylistBySong(found, GetRecommendPlaylistCallback);
        });
    }

    public void GetRecommendPlaylistCallback(List<ConfigSongDataItem> songs, int total, string? error)
    {
        if (!string.IsNullOrWhiteSpace(error) || currentSongPlay?.reco_playlist_global_v1 is not { } playlist) return;
        if (!TroveHelper.Instance.CachePlaylists.TryGetValue(playlist, out var cache)) return;

        LogV2.Log($"Recommended playlist: {cache.Total} songs, {Stage.Frame.Time.RealNow - _time} s");
        if (!cache.isCompleted && !timeOut) TroveHelper.Instance.GetRecommendPlaylistBySong(currentSongPlay, GetRecommendPlaylistCallback);
    }

    private static void LogError(string error) => LogV2.LogError(error);

    private void FetchRecommendations()
    {
        var backend = ABTestManager.Instance.ABTestVDK;
        if (backend is { enable: true, recommendAPI: { } api } && GetSongStartTotal(false) >= backend.minSongStartForRecommend - 1
            && !PlayerDataService.Instance.forceTutorial) FetchOstinatoRecommend(api, backend.limitRecentID);

        if (!ABTestManager.Instance.ABRecommendPlaylist) return;
        timeOut = false;
        Async.Call(() => timeOut = true, limitTroveRequestTimeout, "RECOMMEND_TIMEOUT");
        GetRecommendPlaylist();
    }
}
