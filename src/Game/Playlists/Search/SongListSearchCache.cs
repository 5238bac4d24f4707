using Game.Config;
using Game.Content;
using Game.Profile;

namespace Game.Playlists;

/// <summary>The indexes behind every search on this device. Each is made when a search first needs it, and anew after a reset.</summary>
public sealed class SongListSearchCache : MonoSingleton<SongListSearchCache>
{
    /// <summary>A single letter finds no artist by the last letter of a name.</summary>
    private const int ShortestOfArtists = 2;

    private Task<SuffixIndex<ConfigSongDataSimple>>? songs;
    private SuffixIndex<ConfigArtistDiscoveryItem>? artists;
    private SuffixIndex<Playlist>? playlists;
    private SuffixIndex<ConfigSongDataItem>? kept;
    private SuffixIndex<ConfigSongDataItem> songsOfPlaylist = new();

    public SuffixIndex<ConfigSongDataSimple> SearchSongByAll => (songs ??= Songs()).GetAwaiter().GetResult();

    public SuffixIndex<ConfigArtistDiscoveryItem> SearchArtistByAll => artists ??= Artists();

    /// <summary>The player's playlists by their names.</summary>
    public SuffixIndex<Playlist> SearchPlaylist => playlists ??= Playlists();

    /// <summary>What earlier searches brought from the content service, as long as it cannot be asked itself.</summary>
    public List<ConfigSongDataItem> FindOffline(string text)
    {
        if (TroveConstant.IsWithinReach) kept = null;
        else if (!ABTestManager.Instance.IsInKidMode) return (kept ??= Index(TroveHelper.Instance.KeptSongs, static song => $"{song.songName} {song.singerName}")).Find(text);
        return [];
    }

    /// <summary>The songs of the playlist that was looked at last.</summary>
    /// <param name="reInit">Takes these songs in place of those.</param>
    public SuffixIndex<ConfigSongDataItem> SearchSongInPlaylistByAll(IEnumerable<ConfigSongDataItem> list, bool reInit)
    {
        if (reInit) songsOfPlaylist = Index(list, static song => $"{song.singerName} {song.songName}");
        return songsOfPlaylist;
    }

    /// <summary>Begins with the songs aside, so that the first letter is answered as quickly as the others.</summary>
    public void Prepare() => songs ??= Songs();

    /// <summary>The catalogue has changed, or may have.</summary>
    public void ResetState() => (songs, artists, kept) = (null, null, null);

    protected override void Created()
    {
        if (PlaylistManager.instance is not { } owner) return;
        owner.OnPlaylistChanged += (_, _) => playlists = null;
        owner.OnLoaded += (_, _) => playlists = null;
    }

    private static Task<SuffixIndex<ConfigSongDataSimple>> Songs()
    {
        var summary = ConfigManager.Instance.ConfigSongDataSummary;
        // The catalogue may change meanwhile, these do not.
        ConfigSongDataSimple[] offered = [.. summary.ListSongDataSimple.Values.Where(song => summary.isSongAvailable(song.ID))];
        return Task.Run(() => Index(offered, static song => $"{song.songName} {song.singerName}"));
    }

    private static SuffixIndex<ConfigArtistDiscoveryItem> Artists() => ABTestManager.Instance.IsInKidMode
        ? new SuffixIndex<ConfigArtistDiscoveryItem>(ShortestOfArtists)
        : Index(ConfigManager.Instance.configArtistDiscovery?.records ?? [], static artist => artist.name, ShortestOfArtists);

    private static SuffixIndex<Playlist> Playlists() => Index(PlaylistManager.instance?.Playlists ?? [], static playlist => playlist.name);

    private static SuffixIndex<T> Index<T>(IEnumerable<T> values, Func<T, string> text, int shortest = 1) where T : class
    {
        var index = new SuffixIndex<T>(shortest);
        foreach (var value in values)
            foreach (var key in SearchWords.KeysOf(text(value))) index.Add(key, value);
        return index;
    }
}
