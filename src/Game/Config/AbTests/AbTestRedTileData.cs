namespace Game.Config;

/// <summary>The red-tile test: a song table, and settings that each begin with a number.</summary>
public class AbTestRedTileData
{
    public string songDataUrl = "";
    public string[] config = [];

    /// <summary>The settings by their numbers, the highest first.</summary>
    public IEnumerable<string> Config => config.OrderByDescending(static entry => int.TryParse(entry.Split(':')[0], out var number) ? number : 0);
}
