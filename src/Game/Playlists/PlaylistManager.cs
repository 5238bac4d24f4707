using Game.Config;
using Game.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Playlists;

/// <summary>
/// The owner of all playlists: the favourites, a gift, the player's own, and those that come with the game. The profile is told
/// of every change and stores them.
/// </summary>
public partial class PlaylistManager : Component
{
    /// <summary>The preference that holds the id of the playlist given to the player.</summary>
    public const string PREF_KEY_GIFT_ID = "playlistGiftId";

    /// <summary>The preference that holds the id of the favourites, which stays the same for good.</summary>
    public const string PREF_KEY_FAVORITE_ID = "playlistFavoriteId";

    private readonly List<Playlist> playlists = [];
    private PlaylistMirror mirror = null!;

    /// <summary>None until the game has playlists.</summary>
    public static PlaylistManager? instance { get; private set; }

    /// <summary>The one of the running game.</summary>
    public static PlaylistManager Instance => instance ?? SceneTree.KeptScene.Add(nameof(PlaylistManager)).Add<PlaylistManager>();

    public event Action<PlaylistManager, PlaylistEventArgs>? OnPlaylistChanged;

    public event Action<PlaylistManager, PlaylistEventArgs>? OnLoaded;

    public event Action<PlaylistManager, PlaylistEventArgs>? OnFavoritesChanged;

    /// <summary>The table that ships, unless another one was set.</summary>
    public ConfigPersistentPlaylist? ConfigPersistentPlaylists { get; set; }

    public int LimitPlaylists => 100;

    public int LimitSongsPerPlaylist => 100;

    /// <summary>How many playlists count towards the limit.</summary>
    public int Count => playlists.Count(static playlist => !playlist.IsPersistent);

    /// <summary>The favourites, the gift, then the newest first.</summary>
    public List<Playlist> Playlists => [.. playlists.Where(static playlist => !playlist.IsPersistent)
        .OrderByDescending(static playlist => playlist.isFavorite).ThenByDescending(static playlist => IsPlaylistGift(playlist.id))
        .ThenByDescending(static playlist => playlist.timeCreated)];

    /// <summary>Those that come with the game.</summary>
    public List<Playlist> PersistentPlaylists => playlists.FindAll(static playlist => playlist.IsPersistent);

    public static IReadOnlyList<ConfigPlaylistIconItem> Icons => ConfigManager.Instance.ConfigPlaylistIcon?.records ?? [];

    public Playlist? Favourites => playlists.Find(static playlist => playlist.isFavorite);

    public Playlist? GetPlaylistById(string id) => playlists.Find(playlist => playlist.id == id);

    /// <summary>The copy of a shared playlist, or that playlist itself.</summary>
    public Playlist? GetPlaylistByOriginalId(string originalId) =>
        originalId.Length == 0 ? null : playlists.Find(playlist => playlist.originalId == originalId || playlist.id == originalId);

    public static bool IsPlaylistGift(string id) => id == Preferences.GetText(PREF_KEY_GIFT_ID);

    /// <summary>The name of a picture, square or wide; that of its row in the table where the playlist names none itself.</summary>
    public static string PictureOf(Playlist playlist, bool isWide = false)
    {
        var own = isWide ? playlist.widecardUrl : playlist.iconUrl;
        if (!string.IsNullOrWhiteSpace(own)) return own;
        var row = Icons.ElementAtOrDefault(playlist.iconIndex) ?? Icons.FirstOrDefault();
        return (isWide ? row?.widecardUrl : row?.iconUrl) ?? "";
    }

    /// <summary>Takes the playlists of the profile in place of the present ones.</summary>
    public void Load(List<Playlist>? stored)
    {
        playlists.Clear();
        foreach (var playlist in stored?.OfType<Playlist>() ?? [])
        {
            // Of two with one id the first stays.
            if (GetPlaylistById(playlist.Mended().id) == null) playlists.Add(playlist);
        }
        CheckIfValidForGift();
        OnLoaded?.Invoke(this, new PlaylistEventArgs(Playlists, null));
    }

    /// <summary>Adds the playlists that come with the game; they are never stored.</summary>
    public void InitPersistentPlaylists()
    {
        foreach (var row in (ConfigPersistentPlaylists ??= ConfigPersistentPlaylist.Shipped()).GetSortedPlaylists())
            AddPlaylist(row.name, row.songIds, row.avatarUrl, row.widecardUrl, isFavorite: false, isPersistent: true, "", out _, out _);
    }

    /// <summary>Replaces the songs of the favourites playlist, which is made when there is none.</summary>
    public void SetFavorites(List<string> songIds, bool setNoNotify)
    {
        if (Favourites is { } favourites) favourites.songIds = [.. songIds];
        else MakeFavourites(songIds);
        if (!setNoNotify) Tell(OnFavoritesChanged, EventType.FAVORITE_CHANGE, Favourites);
        Tell(OnPlaylistChanged, EventType.FAVORITE_CHANGE, Favourites);
    }

    protected override void Created()
    {
        instance ??= this;
        mirror = new PlaylistMirror(this);
        Localization.Changed += NameFavourites;
    }

    protected override void Destroyed()
    {
        if (instance == this) instance = null;
        mirror.End();
        Localization.Changed -= NameFavourites;
    }

    private void NameFavourites()
    {
        if (playlists.Find(static playlist => playlist.isFavorite) is not { } favourites) return;
        favourites.name = Localization.Get("1418");
        Tell(OnPlaylistChanged, EventType.RENAME, favourites);
    }

    private void MakeFavourites(List<string> songIds)
    {
        var id = Preferences.GetOrMakeText(PREF_KEY_FAVORITE_ID, NewId);
        var picture = Icons.FirstOrDefault(static icon => icon.IsFavorite);
        playlists.Add(new Playlist
        {
            id = id,
            name = Localization.Get("1418"),
            iconUrl = picture?.iconUrl,
            widecardUrl = picture?.widecardUrl,
            songIds = [.. songIds],
            isFavorite = true,
            timeCreated = DateTime.Now,
        });
        Tell(OnPlaylistChanged, EventType.CREATE, playlists[^1]);
    }

    /// <summary>Some players get a playlist, once.</summary>
    private void CheckIfValidForGift()
    {
        var songs = ABTestManager.Instance.ABTestPlaylist.giftedSongIds;
        if (songs is not { Count: > 0 } || Preferences.Has(PREF_KEY_GIFT_ID)) return;
        var picture = Icons.FirstOrDefault(static icon => icon.IsPremium);
        if (AddPlaylist(Localization.Get("1390"), songs, picture?.iconUrl, picture?.widecardUrl, isFavorite: false, isPersistent: false, "", out _, out var id))
            Preferences.SetText(PREF_KEY_GIFT_ID, id);
    }

    private void Tell(Action<PlaylistManager, PlaylistEventArgs>? listeners, EventType type, Playlist? changed) =>
        listeners?.Invoke(this, new PlaylistEventArgs([.. playlists], changed, type));

    private static string NewId() => Guid.NewGuid().ToString();
}
