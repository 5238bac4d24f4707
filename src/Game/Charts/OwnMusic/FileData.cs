namespace Game.Charts.OwnMusic;

/// <summary>One entry that the player may choose: a folder to open or a song to import.</summary>
public sealed record FileData(string name, string path, FileData.Type fileType)
{
    public enum Type
    {
        FILE = 0,
        FOLDER = 1,
    }
}
