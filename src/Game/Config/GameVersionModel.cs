/*
 * Numbers the published configuration files so that LazyConfigLoader can tell a current copy from
 * an old one. It compares the published instance with the shipped one and with VersionOldLocal,
 * and puts the number into the names of many cached copies.
 */
namespace Game.Config;

/// <summary>The published version of each configuration file; a cached copy stays in use while its version matches.</summary>
public class GameVersionModel
{
    public int config = 1;
    public int localization = 1;
    public int ConfigSongData_Version = 1;
    public int ConfigSongDataKid_Version = 1;
    public int ConfigUserLevel_Version = 1;
    /// <summary>
    /// The cosmetic shop step takes its version from ABTestManager, not from here.
    /// </summary>
    public int ConfigCosmeticShop_version = 1;
    public int ConfigGacha_version = 1;
    public int ConfigLevelReward_version = 1;
    public int ConfigDailyReward_version = 1;
    public int ConfigUserSongPack_Version = 1;
    public int ConfigKidSongPack_Version = 1;
    public int ConfigSpecialSong_Version = 1;
    public int ConfigGenreSong_Version = 1;
    public int ConfigOnlineSong_Version = 1;
    public int ConfigArtistDiscovery_Version = 1;
    public int ConfigSongShard_Version = 1;
    public int ConfigWordHunt_Version = 1;
    public int ConfigKidModeAvatar_Version = 1;
    public int ConfigPersistentPlaylist_Version = 1;
    public int ConfigTutorialSongList_Version = 1;
    public int ConfigPlaylistIcon_Version = 1;
}
