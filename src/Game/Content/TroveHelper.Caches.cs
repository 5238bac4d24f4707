using System.Collections;
using System.Text;
using Game.Config;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Content;

// Songs of the service that the catalogue lacks, kept so that playlists and searches find them again after a restart.
public partial class TroveHelper
{
    private const string CACHE_SEARCH_SONG = "cache_search_song", CACHE_DISCOVERY_SONG = "cache_discovery_song";
    private const double SecondsBetweenSaves = 10, SecondsBetweenChecks = 0.1;

    // By the song's id in the game. The order matters: licences are checked a part at a time.
    private OrderedDictionary<string, ConfigSongDataItem> cacheSearchSong = [];

    // The ids of the songs for each keyword.
    private Dictionary<string, List<string>> cacheDiscovery = [];

    private bool needSaveSearch, needSaveDiscovery;
    private bool callLoadTrove, isSavingByItself;

    /// <summary>The songs that the service sent and the catalogue lacks.</summary>
    public IEnumerable<ConfigSongDataItem> KeptSongs => cacheSearchSong.Values;

    /// <summary>Reads what is kept, once a run, and tells whether the service knows the game already.</summary>
    public void StartLoadTrove(Action? onSuccess = null, Action? onFail = null)
    {
        if (callLoadTrove) return;
        callLoadTrove = true;
        LoadCacheSearch();
        if (TroveConstant.IsWithinReach) Run(WaitForFinishTroveLoading(onSuccess, onFail));
        else onFail?.Invoke();
    }

    /// <summary>Reads what is kept anew, in place of what is in memory.</summary>
    public void RefreshTrove(Action? onSuccess, Action? onFail)
    {
        LoadCacheSearch();
        (TroveConstant.IsWithinReach ? onSuccess : onFail)?.Invoke();
    }

    /// <summary>Forgets all that belongs to the catalogue in force, as another takes its place. What is on disk stays.</summary>
    public void ClearTroveState()
    {
        FilterFinished = false;
        filterTable.Clear();
        filterOffline.Clear();
        cacheSearchSong.Clear();
        cacheDiscovery.Clear();
        needSaveSearch = needSaveDiscovery = false;
        GetCacheSongData().ClearMappingCache();
    }

    /// <summary>Keeps songs that the catalogue lacks, so that they are found again after a restart.</summary>
    public void CheckSongSearchForCache(List<ConfigSongDataItem> songs)
    {
        foreach (var song in songs)
        {
            if (ConfigManager.Instance.configSongData?.GetSongDataItemById(song.id, song.troveID) != null) continue;
            cacheSearchSong[song.GetCorrectSongId()] = song;
            needSaveSearch = true;
        }
    }

    /// <summary>Keeps them, and their order under a keyword.</summary>
    public void CheckSongSearchDiscovery(List<ConfigSongDataItem> songs, string keyword)
    {
        CheckSongSearchForCache(songs);
        if (!cacheDiscovery.TryGetValue(keyword, out var keys)) cacheDiscovery[keyword] = keys = [];
        foreach (var key in songs.Select(static song => song.GetCorrectSongId()).Except(keys).ToList())
        {
            keys.Add(key);
            needSaveDiscovery = true;
        }
    }

    /// <summary>What was kept under a keyword.</summary>
    public List<ConfigSongDataItem> GetSongsForDiscovery(string keyword)
    {
        if (!cacheDiscovery.TryGetValue(keyword, out var keys)) return [];
        if (keys.RemoveAll(key => !cacheSearchSong.ContainsKey(key)) > 0) needSaveDiscovery = true;
        return keys.ConvertAll(key => cacheSearchSong[key]);
    }

    /// <summary>A song of the catalogue, or one that the service sent before.</summary>
    public ConfigSongDataItem? GetSongDataFromCache(int id, string? troveID)
    {
        if (ConfigManager.Instance.configSongData?.GetSongDataItemById(id, troveID) is { } song) return song;
        if (id > 0 && cacheSearchSong.TryGetValue(id.ToString(), out song)) return song;
        return string.IsNullOrEmpty(troveID) ? null : cacheSearchSong.Values.FirstOrDefault(known => known.troveID == troveID);
    }

    /// <summary>The song that a line in the list of all songs stands for, when the service sent it.</summary>
    public ConfigSongDataItem? GetSongDataFromSimple(ConfigSongDataSimple song) =>
        cacheSearchSong.GetValueOrDefault(song.ID > 0 ? song.ID.ToString() : song.troveId);

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Paused or AppNotice.Quitting) SaveCacheSearch();
    }

    private List<ConfigSongDataItem> Keep(List<ConfigSongDataItem> songs)
    {
        CheckSongSearchForCache(songs);
        return songs;
    }

    private IEnumerator WaitForFinishTroveLoading(Action? onSuccess, Action? onFail)
    {
        while (CurrentInitState == InitState.Initializing) yield return Wait.RealSeconds(SecondsBetweenChecks);
        (CurrentInitState == InitState.Successful ? onSuccess : onFail)?.Invoke();
    }

    private void LoadCacheSearch()
    {
        if (Read(CACHE_SEARCH_SONG) is { } songs)
            cacheSearchSong = JsonMapper.ReadOr<OrderedDictionary<string, ConfigSongDataItem>>(FileUtilities.DecodeData(songs), static () => []);
        if (Read(CACHE_DISCOVERY_SONG) is { } discovery)
            cacheDiscovery = JsonMapper.ReadOr<Dictionary<string, List<string>>>(discovery, static () => []);
        if (isSavingByItself) return;
        isSavingByItself = true;
        Run(SaveByItself());
    }

    private IEnumerator SaveByItself()
    {
        while (true)
        {
            yield return Wait.RealSeconds(SecondsBetweenSaves);
            SaveCacheSearch();
        }
    }

    /// <summary>Writes what changed. During a song that waits, but for the names of files.</summary>
    private void SaveCacheSearch()
    {
        GetCacheSongData().SaveData();
        if (ScreenInFront.IsGame) return;
        if (needSaveSearch)
        {
            needSaveSearch = false;
            FileService.Write(CACHE_SEARCH_SONG, FileUtilities.EncodeData(JsonMapper.Write(cacheSearchSong)), () => needSaveSearch = true);
        }
        if (needSaveDiscovery)
        {
            needSaveDiscovery = false;
            FileService.Write(CACHE_DISCOVERY_SONG, JsonMapper.Write(cacheDiscovery), () => needSaveDiscovery = true);
        }
    }

    private static string? Read(string file)
    {
        if (!FileUtilities.IsFileExist(file)) return null;
        if (FileUtilities.LoadFile(file) is { } bytes) return Encoding.UTF8.GetString(bytes);
        LogV2.LogError("data null: " + file);
        return null;
    }
}
