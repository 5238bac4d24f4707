namespace Game.Content;

/// <summary>An artist of the content service.</summary>
public sealed class Artist
{
    public string id = "";
    public string name = "";
    public string romanized_name = "";
    public int spotifyPopularity;
    public List<string> genres = [];
    public List<Content> contents = [];
}
