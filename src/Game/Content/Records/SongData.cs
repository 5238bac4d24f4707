namespace Game.Content;

/// <summary>A song of the content service.</summary>
public sealed class SongData
{
    public string id = "";
    public string name = "";
    public List<Artist> artists = [];
    public List<string> genres = [];

    /// <summary>The columns of the game's song list, in their order.</summary>
    public List<SongParam?> song_params = [];

    /// <summary>"Full" for a full-length song.</summary>
    public string length = "";

    /// <summary>"Original" for the artist's own recording.</summary>
    public string version = "";

    public string thumbnail_url = "";

    /// <summary>Its files may not be kept for playing without a network.</summary>
    public bool disable_offline_cache;

    public List<Content> contents = [];
}
