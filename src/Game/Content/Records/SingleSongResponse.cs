namespace Game.Content;

/// <summary>One song with its files.</summary>
public sealed class SingleSongResponse : IResponse
{
    public string id = "";
    public string name = "";
    public List<Artist> artists = [];
    public List<string> genres = [];
    public List<SongParam?> song_params = [];
    public string length = "";
    public string version = "";
    public string fileType = "";
    public string thumbnailUrl = "";
    public int bitRates;

    /// <summary>Its files may not be kept for playing without a network.</summary>
    public bool disable_offline_cache;

    public List<Content> contents = [];

    public int ResponseCode { get; set; }

    public string ErrorMessage { get; set; } = "";
}
