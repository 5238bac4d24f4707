namespace Game.Config;

/// <summary>The sections of the discovery screen.</summary>
public class Layout2020Config
{
    public bool enable;
    public List<DiscoveryCateModel> data = [new()];
}
