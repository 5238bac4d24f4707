namespace Game.Config;

/// <summary>The genres in their order, and the songs of each.</summary>
public static class GenreController
{
    private static readonly string[] BuiltIn = ["blue", "dance", "edm", "hiphop", "jazz", "pop", "rnb", "rock"];

    // These share the genres' list but are no genres.
    private static readonly string[] NotShown = ["favorite", "battleonline", "history", "get3crown"];

    private static readonly Dictionary<string, List<ConfigSongDataItem>> cachedSongsGenre = [];
    private static GenreConfig? currentGenreConfig;
    private static List<GenreConfigInfo>? sortedGenre;

    public static GenreConfig? CurrentGenreConfig => currentGenreConfig ??= ConfigManager.Instance.configsFrb?.genreConfig;

    /// <summary>The genres that have an entry, in their configured order; none without remote configuration.</summary>
    public static List<GenreConfigInfo>? SortedGenre
    {
        get
        {
            if (sortedGenre is { Count: > 0 }) return sortedGenre;
            if (CurrentGenreConfig == null) return null;

            var active = GetActiveGenre();
            foreach (var name in NotShown) active.Remove(name);
            sortedGenre = [.. active.Distinct().OrderBy(GetGenreOrder).Select(GetGenreConfigInfo).OfType<GenreConfigInfo>().Distinct()];
            return ConfigSongDataItem.cacheGenre = sortedGenre;
        }
    }

    public static List<string> GetActiveGenre() =>
        CurrentGenreConfig is { genreInfos: { Count: > 0 } genres } ? genres.ConvertAll(static info => info.genre) : [.. BuiltIn];

    public static GenreConfigInfo? GetGenreConfigInfo(string genre) => CurrentGenreConfig?.genreInfos?.Find(info => info.genre == genre);

    public static int GetGenreOrder(string genreName)
    {
        if (GetGenreConfigInfo(genreName) is { } info) return info.GetOrder(0);
        LogV2.LogError("Could not found this genre name: " + genreName);
        return 1000;
    }

    /// <summary>The genre's songs, numbered from 1; none before their list is loaded.</summary>
    public static List<ConfigSongDataItem>? GetAndCacheSongsByGenre(string genre)
    {
        genre = genre.ToLowerInvariant();
        if (cachedSongsGenre.TryGetValue(genre, out var songs)) return songs;
        if (ConfigManager.Instance.ConfigGenreSong is not { } table) return null;

        songs = table.GetSongsByGenre(genre);
        for (var i = 0; i < songs.Count; i++) songs[i].indexInList = i + 1;
        return cachedSongsGenre[genre] = songs;
    }

    /// <summary>Forgets the genres, so that they are read anew from the configuration.</summary>
    public static void ClearGenreData()
    {
        currentGenreConfig = null;
        sortedGenre = null;
    }

    /// <summary>Forgets the songs too, for a fresh run in the same process.</summary>
    internal static void Reset()
    {
        ClearGenreData();
        cachedSongsGenre.Clear();
    }
}
