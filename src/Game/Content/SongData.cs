namespace Game.Content;

/// <summary>A song of the content service.</summary>
public partial class SongData
{
    public string id = "";
    public string name = "";
    public List<Artist> artists = [];
    public List<string> genres = [];
    public List<SongParam?> song_params = [];

    /// <summary>"Full" for a full-length song.</summary>
    public string length = "";

    /// <summary>"Original" for the artist's own recording.</summary>
    public string version = "";
}
