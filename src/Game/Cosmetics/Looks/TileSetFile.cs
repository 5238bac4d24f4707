namespace Game.Cosmetics;

/// <summary>A tile set as its bundle describes it, in tiles.json.</summary>
internal sealed class TileSetFile
{
    public string name = "";

    /// <summary>What takes the place of the game's own picture of a tile, by that picture's name. What is not named stays as it is.</summary>
    public Dictionary<string, TilePictureData> pictures = [];

    /// <summary>The light of a perfect hit, and of others.</summary>
    public string hit = "#62E0FF", other = "#B9A6FF";

    /// <summary>The words on the start tile.</summary>
    public string text = "";

    /// <summary>A slide's path, from its foot to its head.</summary>
    public List<string> slide = [];
}

/// <summary>A drawing of the bundle and the colours that take the places it names.</summary>
internal sealed class TilePictureData
{
    public string art = "";
    public Dictionary<string, string> colours = [];
}
