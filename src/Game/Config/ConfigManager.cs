namespace Game.Config;

/// <summary>The one holder of configuration: settings, tables and song lists. Either is none until start-up has loaded it.</summary>
public partial class ConfigManager
{
    private static ConfigManager? instance;

    public static ConfigManager Instance => instance ??= new ConfigManager();

    public static bool IsInstanceValid() => instance != null;

    /// <summary>Forgets everything, for a fresh run in the same process.</summary>
    public static void Reset() => instance = null;

    /// <summary>Local tuning.</summary>
    public GameConfigModel? configs;

    /// <summary>Remote configuration.</summary>
    public GameConfigFirebase? configsFrb;

    public GameVersionModel? versionsData;

    private ConfigSongData? _configSongData;

    /// <summary>The main song list.</summary>
    public ConfigSongData? configSongData
    {
        get => _configSongData;
        set
        {
            _configSongData = value;
            if (value != null) value.mSongType = SongConfigType.Main;
            ConfigSongDataItem.cacheSongMainList = value;
        }
    }

    public ConfigSongData? configTutorialSongData;
    public ConfigSongData? configOnlineSong;

    public MergeSceneType CurrentSceneType { get; set; }

    public string CurrentSearchTxt { get; set; } = "";

    public bool IsOpenUserProfile { get; set; }

    /// <summary>Long notes never vibrate: no device has said that it can.</summary>
    public bool UseLongNoteHaptic => false;
}
