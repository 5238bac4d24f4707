namespace Game.Config;

/// <summary>What was decided when the game was built.</summary>
public sealed class BuildSetting
{
    public string configUrl = "";
    public string gameVersionUrl = "";
    public bool isDevMode;
}
