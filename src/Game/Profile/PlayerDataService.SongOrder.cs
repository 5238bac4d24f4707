using Game.Config;

namespace Game.Profile;

// In which order songs are offered, given what was played.
public partial class PlayerDataService
{
    /// <summary>The catalogue by popularity; played songs at the end, the latest last.</summary>
    public List<ConfigSongDataItem> PopularPos { get; private set; } = [];

    /// <summary>The songs of battles, in the same manner.</summary>
    public List<ConfigSongDataItem> OnlinePos { get; private set; } = [];

    public Dictionary<string, List<ConfigSongDataItem>> TotalSongArtist { get; } = [];

    /// <summary>The song list has been put in the player's order.</summary>
    public bool genreSelectRearrange { get; private set; }

    /// <summary>Lets the song list be put in order again, after it was replaced.</summary>
    public void ResetCommonVar() => genreSelectRearrange = false;

    /// <summary>Builds the orders from the lists in force and the history.</summary>
    public void BuildCacheCategoryPosition()
    {
        var history = GetPlayerData().ListSongPlayed;
        var songs = ConfigManager.Instance.configSongData?.records ?? [];
        PopularPos = PlayedLast(songs.OrderBy(static song => song.popularPos), history);
        OnlinePos = PlayedLast(ConfigManager.Instance.configOnlineSong?.records ?? [], history);

        TotalSongArtist.Clear();
        foreach (var song in songs)
        {
            if (string.IsNullOrEmpty(song.artistId)) continue;
            if (!TotalSongArtist.TryGetValue(song.artistId, out var ofArtist)) TotalSongArtist[song.artistId] = ofArtist = [];
            ofArtist.Add(song);
        }
    }

    /// <summary>Counts a song that begins, and moves it to the end of the orders. Call it before the song enters the history.</summary>
    public void CaculateCategoryPosition(GAME_PLAY_MODE mode, ConfigSongDataItem song)
    {
        MoveToEnd(OnlinePos, song);
        MoveToEnd(PopularPos, song);
        if (History.Exists(played => played.IsSong(song.id, song.troveID))) return;

        var profile = GetPlayerData();
        if (!ABTestManager.Instance.IsInKidMode)
        {
            if (!string.IsNullOrEmpty(song.artistId)) CountOne(profile.countArtist, song.artistId);
            if (GenreController.SortedGenre?.Find(known => song.genre.Contains(known.genre, StringComparison.OrdinalIgnoreCase)) is { } found)
                CountOne(profile.countGenre, found.genre);
        }
        var album = song.packid >= 1 ? song.packid : song.fakePackid;
        if (album >= 1) CountOne(profile.countAlbums, album);
    }

    public List<KeyValuePair<string, int>> GetSortedGenrePlayed() => MostFirst(GetPlayerData().countGenre);

    public List<KeyValuePair<int, int>> GetSortedAlbumPlayed() => MostFirst(GetPlayerData().countAlbums);

    public List<KeyValuePair<string, int>> GetSortedArtistPlayed() => MostFirst(GetPlayerData().countArtist);

    public int NumPlayedByGenre(string genre) => GetPlayerData().countGenre.GetValueOrDefault(genre);

    public int NumPlayedByArtist(string artistId) => GetPlayerData().countArtist.GetValueOrDefault(artistId);

    public int NumPlayedByAlbum(int albumId) => GetPlayerData().countAlbums.GetValueOrDefault(albumId);

    /// <summary>Puts the songs of the first games on top of the catalogue, open to everybody.</summary>
    public void ArrangeSongBasedOnData()
    {
        if (genreSelectRearrange || ConfigManager.Instance.configSongData is not { } catalogue) return;

        var profile = GetPlayerData();
        var needed = ConfigManager.Instance.configsFrb?.TutorialFlow is { freeRecmd: true } ? 2 : 1;
        genreSelectRearrange = profile.SongData.Count >= needed;
        if (!genreSelectRearrange) return;

        List<ConfigSongDataItem> first;
        if (profile.SyncLocalData.songFirstPlayed is { Count: > 1 } known)
        {
            first = [.. known.Select(troveID => catalogue.GetSongDataItemById(0, troveID)).OfType<ConfigSongDataItem>()];
        }
        else
        {
            first = [.. profile.SongData.Keys.Take(needed)
                .Select(key => int.TryParse(key, out var id) ? catalogue.GetSongDataItemById(id) : null).OfType<ConfigSongDataItem>()];
            profile.SyncLocalData.songFirstPlayed = first.ConvertAll(static song => song.troveID);
        }

        first = [.. first.DistinctBy(static song => song.GetCorrectSongId())];
        foreach (var song in first)
        {
            song.levelUnlock = 1;
            song.Types_S = SongTypes.LEVEL;
            song.types_Str = nameof(SongTypes.LEVEL);
        }
        catalogue.records.RemoveAll(song => first.Exists(taken => ReferenceEquals(taken, song)));
        catalogue.records.InsertRange(0, first);
    }

    private static List<ConfigSongDataItem> PlayedLast(IEnumerable<ConfigSongDataItem> songs, List<SongHistoryData> history)
    {
        // Places by song key, so that a long catalogue is walked once and not for every song of the history.
        var played = new Dictionary<string, int>();
        for (var i = 0; i < history.Count; i++)
        {
            if (history[i].songID != 0) played.TryAdd(history[i].songID.ToString(), history.Count - i);
        }
        return [.. songs.OrderBy(song => played.GetValueOrDefault(song.IdToString))];
    }

    private static void MoveToEnd(List<ConfigSongDataItem> songs, ConfigSongDataItem song)
    {
        var at = songs.FindIndex(known => known.GetCorrectSongId() == song.GetCorrectSongId());
        if (at < 0) return;
        var known = songs[at];
        songs.RemoveAt(at);
        songs.Add(known);
    }

    private static void CountOne<TKey>(Dictionary<TKey, int> counts, TKey key) where TKey : notnull => counts[key] = counts.GetValueOrDefault(key) + 1;

    private static List<KeyValuePair<TKey, int>> MostFirst<TKey>(Dictionary<TKey, int> counts) where TKey : notnull =>
        [.. counts.OrderByDescending(static entry => entry.Value)];
}
