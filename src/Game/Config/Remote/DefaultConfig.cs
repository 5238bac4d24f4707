/*
 * Carries remote settings as plain fields whose initial values stay in force for keys that the
 * configuration text leaves out. Deserialization fills the fields first and then calls
 * OnDeserialized, which turns the haptic text into an enum value. An instance made with new skips
 * that step, which is enough for ConfigUrlHelper, as it only reads the package name.
 */
using System.Text.Json.Serialization;
using Stage.Device;

namespace Game.Config;

/// <summary>The block of remote settings that most features read.</summary>
public class DefaultConfig : IJsonOnDeserialized
{
    public string enable_haptic_tile = "None";
    /// <summary>
    /// Derived from enable_haptic_tile and kept out of the JSON, so a saved copy carries the text
    /// alone.
    /// </summary>
    [JsonIgnore] public HapticType hapticTileType = HapticType.None;
    public EndLoopBonusConfig endLoopBonusConfig = new();
    public ShowFullAdsUniqueSongConfig showFullAdsUniqueSongConfig = new();
    public string online_pool_song_url = "";
    public string new_online_song_url = ContentDelivery.Url("ConfigGenenal/Chordara_SongData_custom_match.txt");
    public BoolConfigByVersion useSuperpowered = new();
    public BoolConfigByVersion useFacebookLogin = new();
    public List<PromoteAlbumConfig> promoteAlbumConfigList = [];
    public AdsIntervalConfig adsIntervalConfig = new();
    public TileConfig tileConfig = new();
    public string APPSFLYER_DEV_KEY_ANDROID = "";
    public string APPSFLYER_DEV_KEY_IOS = "";
    public string APPSFLYER_APP_ID = "";
    public string APPSFLYER_PACKAGE_NAME = "com.zelmorin.crag.larkin";
    public float speedMoveText = -50;
    public float timeDelayRunText = 2;
    public bool ActiveMoreGame = true;
    public IDFAConfig idfaConfig = new();
    public BattleRankingConfig battleRankConfig = new();
    public string access_key_ranking = "";
    public float abDisplayOffsetAboveSongCard;
    public bool logFullAdsStuck;
    public IntConfigByVersion analyticOptConfig = new();
    public bool removeAllCurrency;
    public int maxReportBR = 3;

    /// <summary>
    /// Has to run after the fields are filled, because it reads enable_haptic_tile; a later change
    /// to that text does not reach hapticTileType.
    /// </summary>
    public void OnDeserialized() => hapticTileType = Helpers.StringToEnum(enable_haptic_tile, HapticType.None);
}
