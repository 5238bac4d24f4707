using Stage.Nodes;

namespace Game.Playlists;

/// <summary>The owner of the live playlists. The profile is told of every change and stores them.</summary>
public partial class PlaylistManager : Component
{
    /// <summary>The preference that holds the id of the playlist given to the player.</summary>
    public const string PREF_KEY_GIFT_ID = "playlistGiftId";

    private readonly List<Playlist> playlists = [];
    private bool isPlayingPlaylistMode;

    /// <summary>None until the game has playlists.</summary>
    public static PlaylistManager? instance { get; private set; }

    public event Action<PlaylistManager, PlaylistEventArgs>? OnPlaylistChanged;

    public event Action<PlaylistManager, PlaylistEventArgs>? OnLoaded;

    public event Action<PlaylistManager, PlaylistEventArgs>? OnFavoritesChanged;

    /// <summary>The playlist that plays on by itself; empty when none does.</summary>
    public string AutoplayPlaylistID { get; set; } = "";

    public bool IsPlayingPlaylistMode => isPlayingPlaylistMode && !string.IsNullOrWhiteSpace(AutoplayPlaylistID);

    /// <summary>The playlists that come with the game, once their table is loaded.</summary>
    public List<Playlist> BuiltIn { get; } = [];

    /// <summary>All playlists, in the order in which they came.</summary>
    public IReadOnlyList<Playlist> Playlists => playlists;

    public Playlist? Favourites => playlists.Find(static playlist => playlist.isFavorite);

    public Playlist? GetPlaylistById(string id) => playlists.Find(playlist => playlist.id == id);

    public void SetIsPlayingPlaylistMode(bool value, string playlistId)
    {
        isPlayingPlaylistMode = value;
        AutoplayPlaylistID = playlistId;
    }

    /// <summary>Takes the playlists of the profile in place of the present ones.</summary>
    public void Load(List<Playlist>? stored)
    {
        playlists.Clear();
        playlists.AddRange(stored ?? []);
        OnLoaded?.Invoke(this, new PlaylistEventArgs([.. playlists], null));
    }

    /// <summary>Adds the playlists that come with the game; they are never stored.</summary>
    public void InitPersistentPlaylists()
    {
        foreach (var playlist in BuiltIn)
        {
            playlist.IsPersistent = true;
            playlists.Add(playlist);
            OnPlaylistChanged?.Invoke(this, new PlaylistEventArgs([.. playlists], playlist));
        }
    }

    /// <summary>Replaces the songs of the favourites playlist, which is made when there is none.</summary>
    public void SetFavorites(List<string> songIds, bool setNoNotify)
    {
        if (Favourites is not { } favourites)
        {
            favourites = new Playlist { id = Guid.NewGuid().ToString(), isFavorite = true, timeCreated = DateTime.Now };
            playlists.Add(favourites);
        }
        favourites.songIds = [.. songIds];
        if (!setNoNotify) OnFavoritesChanged?.Invoke(this, new PlaylistEventArgs([.. playlists], favourites));
        OnPlaylistChanged?.Invoke(this, new PlaylistEventArgs([.. playlists], favourites));
    }

    protected override void Created() => instance ??= this;

    protected override void Destroyed()
    {
        if (instance == this) instance = null;
    }
}
