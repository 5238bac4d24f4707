namespace Game.Config;

/// <summary>The names under which the player's side keeps its preferences. They are stored on players' devices: never change one.</summary>
public static class ProfileKeys
{
    // How far the player is in the tutorials.
    public const string NewUser = "IS_NEW_USER";
    public const string SessionId = "session_id";
    public const string OldUser = "PREF_IS_OLD_USER";
    public const string FirstHome = "IS_1ST_HOME";
    public const string OnboardingBadge = "IS_ONBOARDING_BADGE";
    public const string TappedSongs = "song_tap_unique";
    public const string AlbumPlayed = "ALBUM_PLAYED";

    // Days since the installation, by periods of 24 hours and by the calendar.
    public const string LastStart = "CACHE_DAY";
    public const string SessionsInDay = "CACHE_SESSION_IN_DAY";
    public const string DaysInstalled = "CACHE_DAY_INSTALL";
    public const string LastStart0h = "CACHE_DAY_0H";
    public const string SessionsInDay0h = "CACHE_SESSION_IN_DAY_0H";
    public const string DaysInstalled0h = "CACHE_DAY_INSTALL_0H";
    public const string LastSessionDay = "PREF_LAST_SESSSION_DAYDIFF";
    public const string FirstSessionOfDay = "UserFirstSessionTimeOfDay";
    public const string TimeInGame = "INC_TIME_IN_GAME";

    // Clocks.
    public const string TimeZone = "time_zone";
    public const string UseDeviceTime = "gm_tool_set_localtime";

    // The game's look and feel.
    public const string TileStyle = "tilesStyles";
    public const string Haptic = "USER_HAPTIC_SETTING";
    public const string FixedPerfectLine = "PREF_IS_FIXED_PERFECT_LINE";
    public const string ThemeOverride = "PREF_OVERRIDE_THEME";

    // Song starts and ends.
    public const string SongsPlayedInDay = "song_played_day";
    public const string UniqueNormal = "Song_start_unique_normal";
    public const string UniqueSpecial = "Song_start_unique_special";
    public const string Unique = "song_unlock";
    public const string UniqueRecommend = "Song_start_unique_recommend";
    public const string SongStarts = "song_start_total";
    public const string SongEnds = "song_end_normal";
    public const string UniqueSongEnds = "song_end_unique";
    public const string SuggestOnline = "GetTotalShowPopupSuggestOnline";

    public const string GiftPlaylist = "playlistGiftId";
    /// <summary>The economy log of this installation has begun.</summary>
    public const string EconomyLogBegun = "LOG_MODEL_RESET_FT";
}
