namespace Game.Config;

/// <summary>One named colour scheme of tiles, its colours written as in a web page.</summary>
public partial class TileConfigItem
{
    public string type = "slider";
    public List<string> colors = [];
    public bool repeat;
    public string? holdColor;
}
