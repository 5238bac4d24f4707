using Game.Config;

namespace Game.Content;

// Songs of the service as records of the game.
public partial class TroveHelper
{
    private const string NotConnected = "No content service is connected";

    /// <summary>The playlists that were asked for, by id.</summary>
    public Dictionary<string, TroveCache> CachePlaylists { get; } = [];

    /// <summary>The song from the catalogue in force.</summary>
    public ConfigSongDataItem? GetSongDataFromCache(int id, string? troveID) => ConfigManager.Instance.configSongData?.GetSongDataItemById(id, troveID);

    public void GetSong(string troveID, Action<string> onFail, Action<ConfigSongDataItem> onSuccess)
    {
        if (GetSongDataFromCache(0, troveID) is { } song) onSuccess(song);
        else onFail(NotConnected);
    }

    /// <summary>The songs that are known here, in the order of their ids.</summary>
    public void GetSongsByIds(List<string> ids, Action<string> onError, Action<List<ConfigSongDataItem>> onSuccess, int limit)
    {
        List<ConfigSongDataItem> songs = [.. ids.Select(id => GetSongDataFromCache(0, id)).OfType<ConfigSongDataItem>().Take(limit)];
        if (songs.Count > 0 || ids.Count == 0) onSuccess(songs);
        else onError(NotConnected);
    }

    /// <summary>Fetches the next page of the playlist that goes with a song, which only the service knows.</summary>
    public void GetRecommendPlaylistBySong(ConfigSongDataItem song, Action<List<ConfigSongDataItem>, int, string?> onFinish) => onFinish([], 0, NotConnected);
}
