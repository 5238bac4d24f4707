namespace Game.Config;

/// <summary>The word hunt: on or off, its words and its table.</summary>
public class ABTestWordHunt
{
    public bool enabled;
    public string? linkUrl;
    public int numSongs;
    public int hourPush;
    public string[]? words;
}
