namespace Game.Config;

/// <summary>The names under which configuration keeps its preferences. They are stored on players' devices: never change one.</summary>
public static class PreferenceKeys
{
    /// <summary>Put before a setting's name for a developer's override of it.</summary>
    public const string Override = "GM_";

    // The start.
    public const string LanguageChecked = "CHECK_LANGUAGE";
    public const string SessionTime = "sessionTime";
    public const string FirstDay = "RR1";
    /// <summary>With its leading space.</summary>
    public const string Onboarding = " onboading";

    public const string KidMode = "PREF_KID_MODE";
    public const string GamePlaySmooth = "ABgameplayjuly7";
    public const string Shop = "SEP1_AB_SHOP";
    public const string Themes = "AB_TEST_THEMES";
    public const string Smoothness = "AB_ABSmoothness";
    public const string EffectAudioPitch = "EffectAudioPitchGameplay";

    // The player's A/B tests.
    public const string NewUserForTests = "CHECK_NEW_USER_FOR_AB_TEST";
    public const string NewUserFocus = "NEWUSERFOCUS";
    public const string DrawnTest = "MODEL_ABTEST";

    // The popular pack: its position (not its id), since when, and a bought one that stays.
    public const string CurrentPopularPosition = "ID_CURR_SONG_POPULAR";
    public const string PopularSince = "TIME_LEFT_FOR_QUEST";
    public const string KeptPopularPack = "SONGIN_BUY_COMMING";
    public const string HintUnlockPopular = "HINT_UNLOCK_POPULAR";

    // The configuration that a developer saved, and the build that wrote it.
    public const string SavedConfiguration = "CONFIG_FIREBASE_LOCAL";
    public const string SavedBuild = "LAST_GAME_VERSION";
    public const string UseSavedConfiguration = "Manual_set_config_ab_test";
    public const string ConfigurationAddress = "remote_config_url_cached";
    public const string CrossPromotionSegment = "CP_SEGMENT_USER";
    public const string LastCountedDay = "last_time_log_dau";

    // Which version of each table the cache holds.
    public const string SongPackVersion = "PREF_CONFIG_SONGPACK_VERSION";
    public const string KidSongPackVersion = "PREF_CONFIG_SONGPACK_KID_VERSION";
    public const string KidAvatarVersion = "PREF_KID_MODE_AVATAR_VERSION";
    public const string ArtistVersion = "PREF_ARTIST_DISCOVEY_VERSION";
    public const string WordHuntVersion = "PREF_WORD_HUNT_VERSION";
    public const string CosmeticShopVersion = "Pref_Quest_Version";
    public const string LevelVersion = "Pref_Level_Version";
    public const string LevelRewardVersion = "PREF_CONFIG_LEVEL_REWARD_VERSION";
    public const string DailyRewardVersion = "PREF_CONFIG_DAILY_REWARD_VERSION";

    // Where each table was last loaded from, for developers.
    public const string SongSource = "GM_SONG_CONFIG";
    public const string KidSongSource = "GM_KID_SONG_CONFIG";
    public const string OnlineSongSource = "GM_CONFIG_ONLINE_SONG";
    public const string GenreSongSource = "GM_GENRE_SONG";
    public const string SongPackSource = "GM_SONGPACK_CONFIG";
    public const string KidSongPackSource = "GM_SONGPACK_KID_CONFIG";
    public const string KidAvatarSource = "GM_KID_MODE_AVATAR_CONFIG";
    public const string ArtistSource = "GM_ARTIST_CONFIG";
}
