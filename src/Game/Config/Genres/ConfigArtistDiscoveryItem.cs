namespace Game.Config;

/// <summary>An artist of the discovery screen. Those without a position come last.</summary>
[TableRow]
public class ConfigArtistDiscoveryItem
{
    public string id = "";
    public string name = "";
    [Empty(6969)] public int position;
    public string square_cover = "";
    public string troveId = "";
    public string region = "";
}
