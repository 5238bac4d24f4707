namespace Game.Config;

// What changes from week to week, and who hears of it.
public partial class GameConfigFirebase
{
    // Live operations, pop-ups, surveys and notifications.
    public List<string> PARTY_EVENT = [];
    public List<string> PARTY_EVENT_Staging = [];
    public List<string> PARTY_EVENT_Test = [];
    public List<string> INGAME_POPUP = [];
    public List<string> INGAME_POPUP_Test = [];
    public List<string> LOCAL_NOTI = [];
    public List<string> LOCAL_NOTI_Test = [];
    public string? surveyConditions;
    public ConfigSurveyItem? kidmode_survey;
    public List<string> configPopUpSurvay = ["on", "3", "VN"];
    public SongSuggestionSurveyConfig surveySuggestionConfig = new() { enable = true, must_show = true, song_start = 5 };
    public bool showXmasSnow2;
    public bool showXmasHat2;
    public bool showXmasIntro;
    public bool showXmasSubscreen;
    public bool isActivePopupEvent;
    public List<string> timeStartEvent = ["2018/3/27", "2018/3/27", "2018/3/27"];
    public List<string> timeEndEvent = ["2018/4/7", "2018/4/7", "2018/4/7"];
    public List<string> crossPromotionStore = [.. DefaultTexts.CrossPromotionStore];
    public bool onCrossInFirstSession = true;
    public bool isActiveCpro;
    public List<int> retentionLogDay = [0, 1, 2, 3, 4, 5, 6, 7, 30, 60];
    public List<string> remoteLogviewerWhiteList = [];
    public SQLiteDBCleanConfig sqliteDBCleanConfig = new();

    // Analytics, logging and attribution.
    public string logV2Config = "";
    public string? checkversion_config;
    public bool ENABLE_APPFLYER = true;
    public bool ENABLE_LOG_ANALYTICS;
    public List<string> eventBlacklist2 = [];
    public int analyticOption;
    public bool useEventGateway;
    public bool IS_HEAT_MAP;
    public string APPSFLYER_DEV_KEY = "";
    public string APPSFLYER_DEV_KEY_IOS = "";
    public string APPSFLYER_APP_ID = "";
    public bool ENABLE_CLEVERTAP;
    public string CLEVERTAP_ID = "";
    public string CLEVERTAP_TOKEN = "";
    public string CLEVERTAP_REGION = "sg1";
    public int CLEVERTAP_DEBUG_LEVEL;
    public string onesignal_app_id = "";
    public string firebaseName = "";

    // Advertising.
    public ZelAdsV2Config adsConfig = new();
    public List<string> adsVideoQueue = ["ironsrc"];
    public List<string> adsFullQueue = ["ogury", "ironsrc"];
    public List<string> adsVideoQueueIOS = ["ironsrc"];
    public List<string> adsFullQueueIOS = ["ironsrc"];
    public List<string> listRegionOgury = ["US", "GB", "IT", "FR", "ES", "DE", "AE", "SA", "HK", "PK", "BT", "MV", "NP", "LK", "JP", "KR", "CA"];
    public List<string> listRegionOguryIOS = ["US", "GB", "IT", "FR", "ES", "DE"];
    public string ironSourceAppKey = "";
    public string ironSourceAppKeyIOS = "";
    public string oguryApiKey = "";
    public float TotalWaitingAds = 15;
    public bool useNewAdIcon;
    public int adsInterval = 60;
    public bool IS_SHOW_ADS = true;
    public bool show_banner = true;
    public ConfigAdsPhase1 adsConfigP1 = new();
    public ShowFSConfig showFSConfig = new();
    public GameSpinoffConfig spinoffConfig = new();
}
