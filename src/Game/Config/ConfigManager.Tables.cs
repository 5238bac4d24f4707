namespace Game.Config;

// The song lists and tables. One that is set again is replaced whole.
public partial class ConfigManager
{
    private ConfigSongData? _configSongData;
    private ConfigSongData? configGenreSong;
    private ConfigSongData? configOnlineSongs;
    private ConfigSongData? configSongShards;
    private ConfigArtistAndGenreData? artistAndgenreConfigData;

    public ConfigSongDataSummary ConfigSongDataSummary { get; private set; } = new();

    /// <summary>Songs of the main list that are not offered in the player's country.</summary>
    public List<ConfigSongDataItem> listSongsofOtherCountry = [];

    public ConfigSongData? configTutorialSongData;
    public ConfigSongPack? configSongPack;
    public ConfigUserLevel? configUserLevel;
    public ConfigBadge? configBadge;
    public ConfigArtistDiscovery? configArtistDiscovery;
    public ConfigPlaylistIcon? ConfigPlaylistIcon;
    public ConfigWordHuntReward? configWordHunt;
    public ConfigKidModeAvatar? configKidModeAvatar;
    public ConfigCosmeticsShop CosmeticsShop = new();
    public ConfigLevelReward? config_level_reward;
    public ConfigDailyReward? config_daily_reward;
    public ConfigDailyQuest? configDailyQuest;

    /// <summary>The main song list. Installing one enters it in the summary and leaves out what the player's country has no right to.</summary>
    public ConfigSongData? configSongData
    {
        get => _configSongData;
        set
        {
            ArgumentNullException.ThrowIfNull(value);
            _configSongData = Tag(value, SongConfigType.Main);
            value.SummarySongID();
            value.FixWrongData();
            value.FilterCountry();
            ConfigSongDataItem.cacheSongMainList = value;
        }
    }

    public ConfigSongData? ConfigGenreSong { get => configGenreSong; set => configGenreSong = Tag(value, SongConfigType.Genre); }

    /// <summary>The songs of battles.</summary>
    public ConfigSongData? ConfigOnlineSong { get => configOnlineSongs; set => configOnlineSongs = Tag(value, SongConfigType.Online); }

    public ConfigSongData? ConfigSongShard { get => configSongShards; set => configSongShards = Tag(value, SongConfigType.SongShard); }

    public ConfigSpecialSong? ConfigSpecialSong { get; set; }

    public ConfigArtistAndGenreData? ArtistAndGenreConfigData
    {
        get => artistAndgenreConfigData;
        set
        {
            artistAndgenreConfigData = value;
            value?.SplitArtistAndGenre();
        }
    }

    // Longer and shorter names for the same things.
    public ConfigSongData? configOnlineSong => configOnlineSongs;

    public ConfigSongData? configSongShard => configSongShards;

    public ConfigSongData? ConfigTutorialSongData { get => configTutorialSongData; set => configTutorialSongData = value; }

    public ConfigLevelReward? Config_Level_Reward { get => config_level_reward; set => config_level_reward = value; }

    public ConfigDailyReward? Config_daily_reward { get => config_daily_reward; set => config_daily_reward = value; }

    /// <summary>Empties what changes between the normal game and kid mode.</summary>
    public void ClearSongData()
    {
        _configSongData = null;
        configOnlineSongs = null;
        configSongPack = null;
        ConfigSongDataSummary = new ConfigSongDataSummary();
    }

    private static ConfigSongData? Tag(ConfigSongData? table, SongConfigType type)
    {
        if (table != null) table.mSongType = type;
        return table;
    }
}
