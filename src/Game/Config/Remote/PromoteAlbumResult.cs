namespace Game.Config;

/// <summary>A song that promotes its album among the results.</summary>
public class PromoteAlbumResult
{
    public int songId;
    public int albumId;
    public int position = 1;
}
