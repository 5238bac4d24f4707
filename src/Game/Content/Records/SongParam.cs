namespace Game.Content;

/// <summary>One column of the game's song list, as the content service keeps it for a song.</summary>
public sealed class SongParam
{
    public string key = "";
    public string value = "";
}
