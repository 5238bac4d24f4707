using Stage.Storage;

namespace Game.Config;

/// <summary>What the build itself decides: its settings, the configuration files that it ships, and the table of texts.</summary>
public static class GameSettingInitial
{
    public const string GAME_CONFIG_FILE = "75216653504";
    public const string GAME_VERSION_DATA_FILE = "15589111";
    public const string GAME_LOCALIZATION = "localization";

    private const int SCORE_PERFECT = 5;

    private static readonly Lazy<BuildSetting> build = new(static () => JsonMapper.ReadOr(Resources.Text("GameCachedData/buildsetting"), static () => new BuildSetting()));

    public static GameVersionModel VersionFromResource { get; set; } = new();

    public static GameVersionModel VersionOldLocal { get; set; } = new();

    /// <summary>The texts of all languages, as a table.</summary>
    public static string LocalizationData { get; private set; } = "";

    /// <summary>A build for developers.</summary>
    public static bool bDevMode => build.Value.isDevMode;

    public static string configKQURL => build.Value.configUrl;

    public static string gameVersionKQURL => build.Value.gameVersionUrl;

    /// <summary>Where the two files were enciphered, this opens them.</summary>
    private static string? Key => Settings.Secret("ConfigurationKey");

    /// <summary>Puts the shipped configuration in place. What a file does not name keeps its built-in value.</summary>
    public static void LoadLocalGameVersions()
    {
        var config = ConfigManager.Instance;
        config.versionsData = VersionFromResource = FileUtilities.DeserializeObjectFromResource<GameVersionModel>(GAME_VERSION_DATA_FILE, Key) ?? new GameVersionModel();
        config.configs = FileUtilities.DeserializeObjectFromResource<GameConfigModel>(GAME_CONFIG_FILE, Key) ?? new GameConfigModel();
        config.configs.SCORE_PERFECT = SCORE_PERFECT;
    }

    public static void RefreshLocalizationData() => LocalizationData = Resources.Text("texts/" + GAME_LOCALIZATION) ?? "";

    public static void SaveGameConfigData() => FileUtilities.SerializeObjectToFile(ConfigManager.Instance.configs, GAME_CONFIG_FILE, Key);

    public static void SaveGameVersionsData() => FileUtilities.SerializeObjectToFile(ConfigManager.Instance.versionsData, GAME_VERSION_DATA_FILE, Key);

    /// <summary>Takes back what <see cref="SaveGameConfigData"/> wrote; without such a file nothing changes.</summary>
    public static void LoadGameConfigDataFromLocal() =>
        ConfigManager.Instance.configs = FileUtilities.DeserializeObjectFromFile<GameConfigModel>(GAME_CONFIG_FILE, Key) ?? ConfigManager.Instance.configs;
}
