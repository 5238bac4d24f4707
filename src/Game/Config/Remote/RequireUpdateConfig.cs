namespace Game.Config;

/// <summary>Which versions of the game must or may update, and how often the offer shows.</summary>
public class RequireUpdateConfig
{
    public string? forceVersion;
    public string? optionalVersion;
    public List<string> forceSpecificVersions = [];
    public int maxShow;
    public int showPerSession;
    public int showPerDay;
}
