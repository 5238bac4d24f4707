using Game.Config;

namespace Game.App;

/// <summary>The versions of the configuration files: those that came with the build, and those of the run before.</summary>
public static partial class GameSettingInitial
{
    public static GameVersionModel VersionFromResource { get; set; } = new();

    public static GameVersionModel VersionOldLocal { get; set; } = new();
}
