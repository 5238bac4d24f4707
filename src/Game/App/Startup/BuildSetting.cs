namespace Game.App;

/// <summary>What was decided when the game was built.</summary>
public sealed class BuildSetting
{
    public string configUrl = "";
    public string gameVersionUrl = "";
    public bool isDevMode;
}
