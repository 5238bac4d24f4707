namespace Game.Config;

/// <summary>An artist or a genre; the id tells which.</summary>
[TableRow]
public class ConfigArtistAndGenreItem
{
    private const int LastGenreId = 20000;

    public int ID;
    public string ArtistName = "";
    public string CoverURL = "";
    public int Priority;
    public int Position;

    public bool IsArtist => ID > LastGenreId;
}
