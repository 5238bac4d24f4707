/*
 * Supplies the built-in tuning: where tables are published and cached, the languages, points,
 * prices and the weights of local draws. GameSettingInitial.LoadLocalGameVersions reads the
 * shipped file into an instance, or makes a plain new one when that gives null, and shares it
 * through ConfigManager.Instance.configs. LazyConfigLoader takes addresses and file names from
 * there, so the instance has to be in place before the loading steps are posted; without it they
 * work with empty addresses or fallbacks of their own. Changes made in memory outlast the process
 * only when SaveGameConfigData writes them.
 */
using Stage.Storage;

namespace Game.Config;

/// <summary>
/// The local tuning of the game. The shipped file may override any field; what it leaves out keeps these values.
/// </summary>
public partial class GameConfigModel
{
    // Where the tables are.
    public bool getFrebase = true;
    public bool usingFirebaseConfig;
    public float timeoutFirebaseConfig = 3;
    public string FILE_LOCAL_CONFIG_SONGDATA = "SongData";
    /// <summary>
    /// The level step uses this one name for both the cached and the shipped copy. It carries no
    /// version, so the number stored in the preferences is what tells whether the cached copy is
    /// current. The names for level and daily rewards work the same way.
    /// </summary>
    public string FILE_LOCAL_CONFIG_LEVEL = "configlevel";
    public string FILE_LOCAL_CONFIG_QUEST = "configQuest";
    public string FILE_LOCAL_CONFIG_LEVEL_REWARD = "configLevelReward";
    public string FILE_LOCAL_CONFIG_DAILY_REWARD = "configDailyReward";
    public string ConfigSongData_Link = "";
    public string ConfigSongData_Link2 = "";
    public string ConfigSurvey_Link = "";
    /// <summary>
    /// Empty by default, yet the level step still runs: unlike a song list, a table without an
    /// address goes on to its cached and shipped copies.
    /// </summary>
    public string ConfigUserLevel_Link = "";
    public string ConfigQuest_Link = "";
    /// <summary>
    /// Computed when the instance is constructed, like the other addresses built with
    /// ContentDelivery.Url, so a later change in what that method returns does not reach an
    /// existing instance.
    /// </summary>
    public string ConfigLevelReward_Link = ContentDelivery.Url("ConfigGenenal/Chordara_level_reward_mar3.txt");
    public string ConfigDailyReward_Link = ContentDelivery.Url("ConfigGenenal/Chordara_DailyReward.txt");
    public string configSongPack_url = ContentDelivery.Url("ConfigGenenal/Chordara_Songpack_2018_May2.csv");
    public string ConfigArtistDiscoveryURL = ContentDelivery.Url("ConfigGenenal/Discovery_mapping_artist.txt");
    public string kidModeAvatarConfigs = ContentDelivery.Url("ConfigGenenal/Avt_Kid%20Mode_map.txt");
    public string? localizationURL;
    /// <summary>
    /// Starts with a single "default" entry, so every country gets this address until the
    /// configuration lists others.
    /// </summary>
    public LinkConfig songDataConfigs = new(ContentDelivery.Url("ConfigGenenal/Chordara_SongData_2019_Jan2.txt"));
    public LinkConfig songKidDataConfigs = new(ContentDelivery.Url("ConfigGenenal/kid_songdata.txt"));
    public LinkConfig levelDataConfigs = new(ContentDelivery.Url("ConfigGenenal/Chordara_level_2018_Mar1.txt"));
    public LinkConfig songPackDataConfigs = new(ContentDelivery.Url("ConfigGenenal/Chordara_Songpack_2019_Apr1.csv"));
    public LinkConfig songPackKidConfigs = new(ContentDelivery.Url("ConfigGenenal/kid_songpack.txt"));
    public LinkConfig artistDiscoveryConfigs = new(ContentDelivery.Url("ConfigGenenal/Discovery_mapping_artist.txt"));
    public LinkConfig tutorialConfigs = new(ContentDelivery.Url("ConfigGenenal/Chordara_SongData_Tutorial.txt"));

    // Languages: the name, "#" and the flag's address.
    public List<string> localizeConfig =
    [
        "English#" + ContentDelivery.Url("icon/england.png"),
        "French#" + ContentDelivery.Url("icon/france.png"),
        "German#" + ContentDelivery.Url("icon/germany.png"),
        "Spanish#" + ContentDelivery.Url("icon/spain.png"),
        "Portuguese#" + ContentDelivery.Url("icon/portugal.png"),
        "Japanese#" + ContentDelivery.Url("icon/japan.png"),
        "Russian#" + ContentDelivery.Url("icon/russian.png"),
        "Korean#" + ContentDelivery.Url("icon/korean.png"),
        "Italian#" + ContentDelivery.Url("icon/italy.png"),
        "Chinese (Simplified)#" + ContentDelivery.Url("icon/china.png"),
        "Chinese (Traditional)#" + ContentDelivery.Url("icon/china.png"),
        "Indonesian#" + ContentDelivery.Url("icon/indo.png"),
        "Turkish#" + ContentDelivery.Url("icon/turkish.png"),
        "Vietnamese#" + ContentDelivery.Url("icon/vietnam.png"),
    ];
    public List<string> localizeConfigSong = [];

    // Hits and points.
    public float FACTOR_PERFECT = 0.3f;
    public float FACTOR_GREAT = 0.5f;
    public float FACTOR_GOOD = 0.75f;
    /// <summary>
    /// LoadLocalGameVersions sets this to 5 again after reading the shipped file, so an override
    /// there has no effect. LoadGameConfigDataFromLocal does not, so a saved copy brings its own
    /// value.
    /// </summary>
    public int SCORE_PERFECT = 5;
    public int SCORE_GREAT = 3;
    public int SCORE_GOOD = 2;
    public int SCORE_BAD = 1;
    /// <summary>
    /// The preference under which the player's latency is stored. Another key makes AudioLatency
    /// fall back to the default, as if the player had never set one.
    /// </summary>
    public string KEY_AUDIO_LATENCY = "Audio_Latencyv3.90";
    public float DEFAULT_AUDIO_LATENCY;
    /// <summary>By how many seconds this player's notes come later than the chart says.</summary>
    public float AudioLatency => Preferences.GetFloat(KEY_AUDIO_LATENCY, DEFAULT_AUDIO_LATENCY);
    public bool USING_CODE_ONOFF_MULTITOUCH = true;
    public bool usesnowingame;
    public List<float> cacheBoundDifficulty = [];
    public int lastNoteTutorial = 8;
    public int step2NoteTutorial = 4;
    public bool useBackupGamePlay;

    // Continuing and the economy.
    public int startingPriceToContinue = 5;
    public List<float> valueContinue = [0.8f, 0.8f, 0.8f, 0.8f];
    public int videoAdsRewardRuby = 5;
    public int videoAdsRewardRubyLimitTime = 50;
    public int videoAdsRewardLife = 5;
    public List<int> coins_exchange_values = [100, 1100, 15000];
    /// <summary>
    /// This list and the two after it are null until the configuration names them, whereas
    /// coins_exchange_values has entries from the start; readers must test for null.
    /// </summary>
    public List<int>? lives_exchange_values;
    public List<int>? lives_exchange_prices;
    public List<int>? lives_exchange_values_coin;
    public int percentDiscount = 50;
    public int rubyLessThanToshowOffser = 50;
    public int REWARD_FIRST_TIME_LOGIN = 10;
    public List<ConfigCoinData> dataCoinAbtest = [];

    // Weights of the local draws.
    public List<int> listPercenABTestBtnPlayHome = [50, 50];
    public List<int> listPercenABTestOnBoardingSonglist = [50, 50];
    public List<int>? listPercenABTestConfigSong2;
    public List<float> listPercenABTestVideoOnboarding = [0, 50, 50];
    public List<string>? listConfigSong2;
    public List<float> listVolumeOP2 = [0.75f, 1, 1, 0.75f, 0.625f, 0.5f, 0.25f, 0];
    /// <summary>
    /// The four weights add up to 100 (82 + 6 + 6 + 6), as do the five of the next list (80 + 4 ×
    /// 5). Keep the sum when moving share from one choice to another.
    /// </summary>
    public List<int> listABSmooth = [82, 6, 6, 6];
    public List<int> abTestPercent_Aug2Themes = [80, 5, 5, 5, 5];
    public int defaultThemes = -1;
    public int abTestChangePitchGameplay = -1;
    public int abTestChangePitchGameplayPercent = 100;
    public int percentShop = -1;
    public bool enableSwichPlayBtnHome = true;
    public int levelShowOnboarding = 4;
    public int levelShowOnboardingOnline = 9;
}
