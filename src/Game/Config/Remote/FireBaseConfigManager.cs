using Game.App;
using Stage.Storage;

namespace Game.Config;

/// <summary>
/// Where the remote configuration comes from: the shipped text. A fetch may answer later, but features that want fresh
/// values ask for them by name; the live object never changes.
/// </summary>
public class FireBaseConfigManager
{
    public static FireBaseConfigManager Instance { get; } = new();

    /// <summary>The remote values were fetched; new players are drawn into A/B tests only then.</summary>
    public bool fetchCompleteOK;

    /// <summary>Makes the shipped configuration the live one, or what a developer saved in its place.</summary>
    public void LoadLocal()
    {
        var live = ReadSaved() ?? ShippedTables.Record<GameConfigFirebase>(ShippedTables.RemoteConfiguration);
        ConfigManager.Instance.configsFrb = live;
        LogV2.Log("log_config", "CONFIG FIREBASE: Get file config local: " + live.checkversion_config);
    }

    /// <summary>Switches on the log tags that the configuration names; one that names none leaves the log as it is.</summary>
    public void UpdateLogV2TagHash()
    {
        if (ConfigManager.Instance.configsFrb is { } live && live.GetLogV2Config().Exists(tag => tag.Length > 0))
            LogV2.SetTagHash(live.GetLogV2Config());
    }

    /// <summary>Keeps a developer's changes for the next run. The text itself holds keys and never reaches the log.</summary>
    public void GM_SaveCurrentConfig()
    {
        if (ConfigManager.Instance.configsFrb is not { } live) return;
        Preferences.SetText(PreferenceKeys.SavedConfiguration, JsonMapper.Write(live));
        Preferences.SetText(PreferenceKeys.SavedBuild, GameConsts.BUILD_NUMBER);
        Preferences.Flush();
    }

    private static GameConfigFirebase? ReadSaved() =>
        Preferences.GetInt(PreferenceKeys.UseSavedConfiguration) == 1
            ? JsonMapper.ReadOr<GameConfigFirebase?>(Preferences.GetText(PreferenceKeys.SavedConfiguration), static () => null)
            : null;
}
