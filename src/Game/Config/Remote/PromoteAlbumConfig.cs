namespace Game.Config;

/// <summary>The promotion of one album.</summary>
public class PromoteAlbumConfig
{
    public bool enable;
    public string albumId = "";
    public List<int> songStart = [];
    public List<int> level = [];
    public int promoteResultPosition = 3;
    public string youtubeUrl = "";
    public string spotifyUrl = "";
    public string url = "";
}
