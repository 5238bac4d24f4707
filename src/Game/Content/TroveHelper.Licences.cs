using Game.Config;
using Stage.Storage;

namespace Game.Content;

// Songs whose licence has ended leave the catalogue when the player changes between catalogues.
public partial class TroveHelper
{
    private const string CACHE_FILTERD = "cache_filtered_song", StartKey = "start_cache";

    // Songs that the service has not confirmed yet, by their ids there.
    private readonly Dictionary<string, ConfigSongDataItem> filterTable = [];

    // The same for the songs kept from searches, with their keys.
    private readonly Dictionary<string, string> filterOffline = [];

    private int filterCounter;

    /// <summary>The catalogue holds only songs that may be played.</summary>
    public bool FilterFinished { get; private set; }

    /// <summary>Asks the service which songs of the catalogue may still be played, and takes out the others.</summary>
    public void FilterMainSongList()
    {
        filterTable.Clear();
        foreach (var song in ConfigManager.Instance.configSongData?.GetAllSongInRecord() ?? [])
        {
            if (!string.IsNullOrWhiteSpace(song.troveID)) filterTable.TryAdd(song.troveID, song);
        }
        var batches = filterTable.Keys.Chunk(LIMIT).ToList();
        filterCounter = batches.Count;
        if (batches.Count == 0) FilterFinished = true;
        foreach (var batch in batches)
        {
            Sdk.CheckLicenseByIds([.. batch], FilterError, licensed =>
            {
                foreach (var id in licensed.data) filterTable.Remove(id);
                CheckFilter();
            });
        }
    }

    /// <summary>Takes out the songs that the service refused last time.</summary>
    public void FilterWhenOffline()
    {
        if (Read(CACHE_FILTERD) is { } refused)
        {
            foreach (var id in JsonMapper.ReadOr<List<int>>(refused, static () => []))
            {
                // It is offered nowhere, but found by its id: the player's own results name it.
                if (ConfigManager.Instance.configSongData is { } songs && songs.GetSongDataItemById(id) is { } song) songs.GetAllSongInRecord().Remove(song);
                ConfigManager.Instance.ConfigSongDataSummary.RemoveSongFromMainList(id);
            }
        }
        FilterFinished = true;
    }

    /// <summary>Gives up on the answers that are still to come and uses the last good ones.</summary>
    public void FallbackIfEncounterException()
    {
        filterCounter = 0;
        filterTable.Clear();
        FilterWhenOffline();
    }

    /// <summary>Asks the same about a part of the songs kept from searches; the next call goes on where this one ends.</summary>
    public void FilterOfflineCache()
    {
        var start = Preferences.GetInt(StartKey);
        var end = Math.Min(start + LIMIT, cacheSearchSong.Count);
        filterOffline.Clear();
        for (var i = start; i < end; i++) filterOffline[cacheSearchSong.GetAt(i).Value.troveID] = cacheSearchSong.GetAt(i).Key;
        Preferences.SetInt(StartKey, end == cacheSearchSong.Count ? 0 : end);
        if (filterOffline.Count == 0) return;

        Ask(Sdk.SearchSong_ByIds([.. filterOffline.Keys]).Limit(LIMIT), null, reply =>
        {
            foreach (var song in reply.data) filterOffline.Remove(song.id);
            foreach (var key in filterOffline.Values) needSaveSearch |= cacheSearchSong.Remove(key);
            filterOffline.Clear();
        });
    }

    /// <summary>A service that does not answer says nothing about licences.</summary>
    private void FilterError(string error)
    {
        LogV2.LogError("filter main list error: " + error);
        if (!FilterFinished) FallbackIfEncounterException();
    }

    private void CheckFilter()
    {
        if (FilterFinished || --filterCounter > 0) return;
        foreach (var song in filterTable.Values)
        {
            ConfigManager.Instance.configSongData?.RemoveFromIndex(song);
            ConfigManager.Instance.ConfigSongDataSummary.RemoveSongFromMainList(song.id);
        }
        FileService.Write(CACHE_FILTERD, JsonMapper.Write(filterTable.Values.Select(static song => song.id).Where(static id => id >= 1).ToList()));
        filterTable.Clear();
        FilterFinished = true;
    }
}
