namespace Game.Config;

/// <summary>
/// The one holder of configuration: settings, tables and song lists. It fills almost nothing itself: start-up and the
/// lazy loader put things in, and any of them may be none before that.
/// </summary>
public partial class ConfigManager
{
    private static readonly GameConfigModel usualTuning = new();
    private static ConfigManager? instance;

    private ConfigManager()
    {
    }

    public static ConfigManager Instance => instance ??= new ConfigManager();

    public static bool IsInstanceValid() => instance != null;

    /// <summary>Forgets everything, for a fresh run in the same process.</summary>
    public static void Reset()
    {
        instance = null;
        ConfigSongDataItem.cacheSongMainList = null;
        GenreController.Reset();
    }

    /// <summary>Local tuning.</summary>
    public GameConfigModel? configs;

    /// <summary>The local tuning, or the usual one before it is read.</summary>
    public static GameConfigModel Tuning => Instance.configs ?? usualTuning;

    /// <summary>Remote configuration.</summary>
    public GameConfigFirebase? configsFrb;

    /// <summary>Settings of this edition of the game.</summary>
    public GameSpinoffConfig? spinoffConfig;

    /// <summary>The published version of every table.</summary>
    public GameVersionModel? versionsData;

    public MapDataPositionList? configMapData;

    // What several screens share.
    public string CurrentSearchTxt { get; set; } = "";

    public int CurrentSearchIndex { get; set; }

    public bool IsOpenUserProfile { get; set; }

    // Longer names for the same things.
    public GameConfigModel? GameConfigs { get => configs; set => configs = value; }

    public GameConfigFirebase? GameConfigsFrb { get => configsFrb; set => configsFrb = value; }

    public GameVersionModel? VersionsData { get => versionsData; set => versionsData = value; }

    public MapDataPositionList? MapConfigData { get => configMapData; set => configMapData = value; }
}
