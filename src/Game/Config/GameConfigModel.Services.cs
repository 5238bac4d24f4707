/*
 * Holds built-in values for service switches, time keeping, friend scores and touch timing, as
 * public fields that the shipped configuration may replace by name.
 * GameSettingInitial.LoadLocalGameVersions fills one instance and puts it in
 * ConfigManager.Instance.configs, where readers find it. Nothing here checks a value, and a field
 * without an initialiser starts as false, zero or null.
 */
namespace Game.Config;

// Services, time, battles, and what only the earlier tile engines read.
public partial class GameConfigModel
{
    public bool ENABLE_LOG_ANALYTICS = true;
    public bool ENABLE_APPFLYER = true;
    /// <summary>
    /// Starts false, as a bool without an initialiser does, so it stays off until something sets
    /// it.
    /// </summary>
    public bool ENABLE_FACEBOOK;
    public bool ENABLE_CHARTBOOST = true;
    public bool ENABLE_OFFERWALL = true;
    public bool ENABLE_LOCALPUSH = true;
    public bool ENABLE_ZELANALYTIC;
    public bool ENABLE_REMOVE_OLDSONGS;
    public bool enableTapStream = true;
    public string tapStreamAccountName = "";
    public string tapStreamSDKSecret = "";
    public string secondAdsAndroidID = "";
    public string secondAdsIOSID = "";
    public List<string> nativead_android = ["YOUR_PLACEMENT_ID", "YOUR_PLACEMENT_ID", "YOUR_PLACEMENT_ID"];
    public NativeAdConfig? crosspromotion;
    public bool cacheimgcross = true;
    public bool AlwayshowFullAds;
    public bool IS_USE_GM = true;
    public int sessionTime = 30;
    public int fanpageClick = 1;
    public bool enableTips;
    /// <summary>
    /// Null, not empty, until it is set: enableTips may be true while there is still no key to
    /// show.
    /// </summary>
    public List<string>? tipsKey;
    public int limmitReportQuestInOneSession = 1;
    public bool IS_QUEST_LOGIN;
    public bool IS_CHECK_HARDDISK = true;
    public int freeStorageForContinue = 500;

    public bool IS_SERVER_TIME = true;
    public float REFRESH_SYNC_SAVE_DATA_TIME = 30;
    public float COFF_UPDATE_TIME_SERVER = 60;
    public long TIME_DISCONNECT_ALLOW = 1800;
    public int MAXFPS = 60;
    public float timeOutLoading = 30;
    public float throwTimeOnline = 40;

    public bool isShowProgressScoreInGame = true;
    public bool isEnableMakingOnline = true;
    public bool onAutoModeOnline = true;
    public bool isShowElo = true;
    public int scoreRangeForShowFriend = 10;
    public int tilesRangeForShowNextFriend = 5;
    public int defaultAbFriendInGame = -1;
    public int minScoreForShow = 100;

    public float TIME_SMOOTH_BEGIN = 0.15f;
    public float TIME_SMOOTH_END = 0.15f;
    public float AUDIO_DELAY_MIDI = 0.1f;
    public float AUDIO_DELAY_PLAY = 0.1f;
    public float TIME_DELAY_INTERRUPT = 0.5f;
    public float DELAY_TIME_FOR_SYNC = 0.1f;
    public float ANDROID_ADD_DISTANCE;
    public bool PERPECT_MODE = true;
    public bool PERPECT_LINE = true;
    public float PERPECT_LOCATION = -600;
    public float PERPECT_LOCATION_Y_SPRITE = 120;
    public float TIME_MAXIMUM_SKIP_NOTE = 0.01f;
    public float DISTANCE_PERFECT = 250;
    public float DISTANCE_GOOD = 450;
    public float DISTANCE_WITH_NOTE = 400;
    public float NOTE_CENTER = 240;
    public float overlapValue = 0.2f;
    public float TIME_SYNC_LIMIT = 0.1f;
    /// <summary>
    /// The nine lists from here on have four entries each and form three sets of limits up, limits
    /// down and distances. Within a set the limits fall while the distances rise: here 5, 3, 1, 0
    /// and 6, 3, 2, 0 beside 100, 150, 220, 300. Whoever overrides one list should check that the
    /// other two still match its length and direction.
    /// </summary>
    public List<int> listlimitTouchFalseUp = [5, 3, 1, 0];
    public List<int> listlimitTouchFalseDown = [6, 3, 2, 0];
    public List<int> listDistanSyncConfig = [100, 150, 220, 300];
    public List<int> listlimitTouchFalseUp1 = [6, 4, 3, 2];
    public List<int> listlimitTouchFalseDown1 = [6, 4, 3, 2];
    public List<int> listDistanSyncConfig1 = [150, 220, 300, 400];
    /// <summary>
    /// The distances of this set equal those of the set before; only the limits differ, being one
    /// higher after the first entry.
    /// </summary>
    public List<int> listlimitTouchFalseUp2 = [6, 5, 4, 3];
    public List<int> listlimitTouchFalseDown2 = [6, 5, 4, 3];
    public List<int> listDistanSyncConfig2 = [150, 220, 300, 400];
}
