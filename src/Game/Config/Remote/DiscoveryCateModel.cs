namespace Game.Config;

/// <summary>One section of the discovery screen.</summary>
public class DiscoveryCateModel
{
    public int id;
    public string name = "";
    public string localized = "";
    public int pos;
    public int limit;
    public int packid;
}
