/*
 * Adds the settings of the app shell and the service addresses to the one configuration object.
 * FireBaseConfigManager replaces that object as a whole when it installs or fetches values, so a
 * reference kept from earlier goes on showing the old settings.
 */
namespace Game.Config;

// The program around the game, and its services.
public partial class GameConfigFirebase
{
    // App shell, update, assets and links.
    public ZelGlobalConfig globalConfig = new();
    public DefaultConfig defaultConfig = new();
    public int versionCodeForceUpdate;
    /// <summary>
    /// ForceUpdateConfig.linkUpdateGame reads this through the live configuration, so the pop-up's
    /// link is set here and not in its own block.
    /// </summary>
    public string linkUpdateGame = "";
    public ForceUpdateConfig forceUpdateConfig = new();
    /// <summary>
    /// Null unless the configuration names it, unlike the blocks around it.
    /// </summary>
    public RequireUpdateConfig? requireUpdateConfig;
    public LoadingScreenConfig loadingScreenConfig = new();
    public AssetBundleConfig assetBundleConfig = new();
    public float TIME_WAIT_LOAD_MENU = 1;
    public bool showCMPPopup;
    public SongBannerConfig songBannerConfig = new();
    public string termsOfUserLinkIOS = "";
    public string privatePolicesIOS = "";
    public string appleMusicLink = "";
    public bool showAppleMusicButton;
    public bool isShowGMSetting;
    public bool OPEN_GM;
    public int levelShowBottomBar = 3;
    public int levelShowOnboardingAlbum = 6;
    public bool activeRollbackData;
    public bool OffPopularSongs3;
    public bool isActiveConditionIOS = true;

    // Services.
    public string newShareUrl = "";
    public string newParseUrl = "";
    public string newBattleUrl = "";
    public string newRankingUrl = "";
    public string PARSE_DOT_NET_KEY = "";
    public ServerConfig serverParseConfig = new();
}
