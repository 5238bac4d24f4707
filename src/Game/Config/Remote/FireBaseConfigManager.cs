using Stage.Storage;

namespace Game.Config;

/// <summary>
/// Where the remote configuration comes from: the shipped text. Features that want fresh values ask for them by name, so
/// the live object never changes while the game runs, unless somebody starts a fetch.
/// </summary>
public partial class FireBaseConfigManager
{
    public static FireBaseConfigManager Instance { get; } = new();

    /// <summary>The remote values were fetched; new players are drawn into A/B tests only then.</summary>
    public bool fetchCompleteOK;

    /// <summary>Makes the shipped configuration the live one, or what a developer saved in its place.</summary>
    public void LoadLocal() => Install((IsManualSetConfigFB ? ReadSaved() : null) ?? ShippedTables.Record<GameConfigFirebase>(ShippedTables.RemoteConfiguration));

    /// <summary>Switches on the log tags that the configuration names; one that names none leaves the log as it is.</summary>
    public void UpdateLogV2TagHash()
    {
        if (ConfigManager.Instance.configsFrb is { } live && live.GetLogV2Config().Exists(tag => tag.Length > 0))
            LogV2.SetTagHash(live.GetLogV2Config());
    }

    /// <summary>Keeps a developer's changes for the next run, but not the codes that let him in. The text never reaches the log.</summary>
    public void GM_SaveCurrentConfig()
    {
        if (ConfigManager.Instance.configsFrb is not { } live) return;
        var codes = (live.globalConfig.passwordGM, live.globalConfig.passwordAmazon);
        (live.globalConfig.passwordGM, live.globalConfig.passwordAmazon) = ("", "");
        SaveCopy(JsonMapper.Write(live));
        (live.globalConfig.passwordGM, live.globalConfig.passwordAmazon) = codes;
    }

    /// <summary>A developer's configuration stands in for the published one.</summary>
    private static bool IsManualSetConfigFB => Preferences.GetInt(PreferenceKeys.UseSavedConfiguration) == 1;

    private static void Install(GameConfigFirebase live)
    {
        ConfigManager.Instance.configsFrb = live;
        LogV2.Log(LogV2Type.LOG_CONFIG, "CONFIG FIREBASE: Get file config local: " + live.checkversion_config);
    }

    private static GameConfigFirebase? ReadSaved()
    {
        var saved = JsonMapper.ReadOr<GameConfigFirebase?>(Preferences.GetText(PreferenceKeys.SavedConfiguration), static () => null);
        // A copy without its codes must not let everybody in.
        if (saved is { globalConfig: { passwordGM: "" } codes } && ShippedTables.Record<GameConfigFirebase>(ShippedTables.RemoteConfiguration) is { } shipped)
            (codes.passwordGM, codes.passwordAmazon) = (shipped.globalConfig.passwordGM, shipped.globalConfig.passwordAmazon);
        return saved;
    }

    private static void SaveCopy(string text)
    {
        Preferences.SetText(PreferenceKeys.SavedConfiguration, text);
        Preferences.SetText(PreferenceKeys.SavedBuild, GameConsts.BUILD_NUMBER);
        Preferences.Flush();
    }
}
