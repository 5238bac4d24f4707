using Game.Content;

namespace Game.Config;

// Songs of the music content service.
public partial class ConfigSongDataItem
{
    /// <summary>The record of a content song: the catalogue's own when it knows the song, else a new one from the song's parameters.</summary>
    public static explicit operator ConfigSongDataItem(SongData data)
    {
        var genre = data.genres.FirstOrDefault();
        var song = FromCatalogueOrNew(data, out var parameters, out var isNew);
        if (genre != null) song.genre = genre;
        song.reco_playlist_global_v1 = parameters.GetValueOrDefault(RECOMMEND_PLAYLIST_KEY);
        if (!isNew) return song;

        song.artistId = string.Join(',', (ConfigManager.Instance.configArtistDiscovery?.records ?? [])
            .Where(row => data.artists.Exists(artist => artist.id == row.troveId)).Select(static row => row.id));
        if (VDKConfig.GetCurrentConfig() is { enable: true } backend) song.songName += LengthSuffix(backend.songLengthToDisplay, data.length == "Full");
        if (!UsesOtherBackend) CheckValidSongCover(song, genre);
        return song;
    }

    /// <summary>The same for a song that is listed under a genre.</summary>
    public static ConfigSongDataItem ConvertFromTroveDataForGenre(SongData data, string genre)
    {
        var song = FromCatalogueOrNew(data, out var parameters, out _);
        song.genre = genre;
        song.reco_playlist_global_v1 = parameters.GetValueOrDefault(RECOMMEND_PLAYLIST_KEY);
        if (!UsesOtherBackend) CheckValidSongCover(song, genre);
        return song;
    }

    /// <summary>Gives a song without a cover that of its genre.</summary>
    public static void CheckValidSongCover(ConfigSongDataItem song, string? genre)
    {
        if (!string.IsNullOrWhiteSpace(song.coverUrl) || string.IsNullOrWhiteSpace(genre)) return;
        if (cacheGenre?.Find(info => info.genre.Equals(genre, StringComparison.OrdinalIgnoreCase)) is not { } found) return;
        song.coverUrl = found.songCover;
        song.squareCover = found.iconPath;
    }

    public void CheckValidSongCover(string genre) => CheckValidSongCover(this, genre);

    private static bool UsesOtherBackend => VDKConfig.GetCurrentConfig().enable;

    private static ConfigSongDataItem FromCatalogueOrNew(SongData data, out Dictionary<string, string> parameters, out bool isNew)
    {
        var columns = data.song_params.OfType<SongParam>().ToList();
        parameters = [];
        foreach (var column in columns) parameters[column.key] = column.value;
        var id = int.Parse(parameters.GetValueOrDefault(SONG_KQ_ID, "0"));
        var known = cacheSongMainList?.GetSongDataItemById(id, data.id);
        isNew = known == null;
        if (known != null) return known;

        // The service keeps the columns in the order of a song list.
        var song = new ConfigSongDataItem();
        song.ReadData(columns.ConvertAll(static column => column.value));
        song.troveID = data.id;
        song.songName = data.name;
        song.singerName = (data.version == "Original" ? "" : "Original By ") + string.Join(", ", data.artists.Select(static artist => artist.name));
        return song;
    }

    private static string LengthSuffix(string? shown, bool isFull) => shown?.ToLowerInvariant() switch
    {
        "full" when isFull => " " + Localization.Get("(Full Version)"),
        "short" when !isFull => " " + Localization.Get("(Short Version)"),
        _ => "",
    };
}
