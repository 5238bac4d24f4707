using Game.Config;

namespace Game.Content;

// Searches. Songs come back as records of the game: the catalogue's own where it knows them.
public partial class TroveHelper
{
    public const string OTHER_GENRE = "other";

    private const string FIELD_EXTRA = "songParams,version,length", MostPopularFirst = "song_popularity:DESC";
    private const string RECO_SONG_IDS = "reco_song_ids";
    private const string NoInternet = "no internet";
    private const int LIMIT = 100;

    private Action? currentSearch;
    private bool isSearching;

    /// <summary>Finds songs by title, artist or genre, the most played first. While one search runs, only the newest of the others waits.</summary>
    public void SearchSong(string keyword, string pageToken, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess) => currentSearch = () =>
    {
        isSearching = true;
        Ask(Sdk.SearchSong(keyword).PageToken(pageToken).OrderBy(MostPopularFirst), error =>
        {
            isSearching = false;
            onError?.Invoke(error);
        }, reply =>
        {
            isSearching = false;
            onSuccess?.Invoke(Convert(reply.data), reply.total, reply.paging.cursors.after, keyword);
        });
    };

    /// <summary>The songs that the service has of these, in their order.</summary>
    public void GetSongsByIds(List<string> ids, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess, int limit) =>
        Ask(Sdk.SearchSong_ByIds(ids).Limit(limit), onError, reply => onSuccess?.Invoke(Keep(Convert(reply.data)), reply.total, reply.paging.next, ""));

    public void GetSong(string id, Action<string>? onFail, Action<ConfigSongDataItem>? onSuccess) => Ask(Sdk.SearchSong_ByIds([id]), onFail, reply =>
    {
        if (Convert(reply.data).FirstOrDefault() is { } song) onSuccess?.Invoke(song);
        else onFail?.Invoke("no data");
    });

    /// <summary>The songs of a genre, the most played first; "other" are those of no listed genre.</summary>
    public void SearchByGenre(string keyword, string pageToken, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess)
    {
        if (keyword == OTHER_GENRE)
            SearchExcludeGenres([.. (GenreController.SortedGenre ?? []).Select(static info => info.genre).Where(static genre => genre != OTHER_GENRE)], pageToken, onError, onSuccess);
        else
            SearchGenre(Sdk.SearchSong_ByGenre(keyword), keyword, song => ConfigSongDataItem.ConvertFromTroveDataForGenre(song, keyword), pageToken, onError, onSuccess);
    }

    /// <summary>Songs of none of these genres.</summary>
    public void SearchExcludeGenres(List<string> genres, string pageToken, Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess) =>
        SearchGenre(Sdk.SearchSong("").Where(string.Join(',', genres.Select(static genre => "music_genres!=" + AsTheServiceSpells(genre)))),
            OTHER_GENRE, static song => (ConfigSongDataItem)song, pageToken, onError, onSuccess);

    /// <summary>The songs that a song itself names as going with it.</summary>
    public void GetRecommendSongsById(string id, Action<string>? onFail, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess) => Sdk.GetSong(id, onFail, song =>
    {
        var named = song.song_params.Find(static column => column?.key == RECO_SONG_IDS)?.value ?? "";
        GetSongsByIds([.. named.Split(';', StringSplitOptions.RemoveEmptyEntries)], onFail, onSuccess, LIMIT);
    });

    internal static string AsTheServiceSpells(string genre) => genre.Length == 0 ? "" : (char.ToUpperInvariant(genre[0]) + genre[1..]).Replace("Rnb", "RnB").Replace("Edm", "EDM");

    /// <summary>Starts the search that waits, once the one before it is answered.</summary>
    private void StartWaitingSearch()
    {
        if (isSearching || currentSearch is not { } search) return;
        currentSearch = null;
        search();
    }

    private void SearchGenre(TroveSearchAction search, string keyword, Func<SongData, ConfigSongDataItem> convert, string pageToken,
        Action<string>? onError, OnSearchSuccessDelegate<ConfigSongDataItem>? onSuccess)
    {
        if (TroveConstant.IsWithinReach)
        {
            Ask(search.PageToken(pageToken).OrderBy(MostPopularFirst), onError,
                reply => onSuccess?.Invoke(Keep(Convert(reply.data, convert)), reply.total, reply.paging.cursors.after, keyword));
            return;
        }
        var known = GetSongsForDiscovery(keyword);
        onSuccess?.Invoke(known, known.Count, "", keyword);
    }

    private static void Ask(TroveSearchAction search, Action<string>? onError, Action<SearchSongResponse> onSuccess) => search.ExtraFields(FIELD_EXTRA).OnSuccess(onSuccess).OnError(error =>
    {
        LogV2.LogWarning("Error search song: " + error);
        onError?.Invoke(TroveConstant.IsWithinReach ? error : NoInternet);
    }).Run();

    /// <summary>The game's records. A song whose columns make no sense is left out, and the others come.</summary>
    private static List<ConfigSongDataItem> Convert(List<SongData> songs, Func<SongData, ConfigSongDataItem>? convert = null)
    {
        var records = new List<ConfigSongDataItem>(songs.Count);
        foreach (var song in songs)
        {
            try
            {
                records.Add(convert == null ? (ConfigSongDataItem)song : convert(song));
            }
            catch (Exception error) when (error is FormatException or OverflowException or ArgumentException or InvalidOperationException)
            {
                LogV2.LogError($"The service's song {song.id} makes no sense: {error.Message}");
            }
        }
        return records;
    }
}
