/*
 * Chooses the address and version of each song list and starts its load. Each public step hands
 * PostSongs a source, a preference key, the name of a shipped list and an action that installs the
 * finished table in ConfigManager. PostSongs asks the source at once, registers the step and runs
 * LoadSongs, which prefers a cached or shipped copy of that name to a download. The configuration,
 * versions and test results must therefore be known before a step is posted.
 */
using Stage.Storage;

namespace Game.Config;

// The song lists, each from where the player's country and tests say.
public partial class LazyConfigLoader
{
    private const string Step5_1_ConfigSong_real = nameof(Step5_1_ConfigSong_real);
    private const string Step5_1_ConfigSong_kid = nameof(Step5_1_ConfigSong_kid);
    private const string Step5_9_DownloadConfigGenreSong = nameof(Step5_9_DownloadConfigGenreSong);
    private const string Step5_10_DownloadConfigOnlineSongs = nameof(Step5_10_DownloadConfigOnlineSongs);

    public void OnStep5_1_ConfigSong_real() => PostSongs(Step5_1_ConfigSong_real, MainSongList, PreferenceKeys.SongSource,
        ShippedTables.MainSongs, static table => Config.configSongData = table);

    /// <summary>
    /// Installs into the same configSongData as the normal list, so when both steps are run the one
    /// that finishes last decides.
    /// </summary>
    public void OnStep5_1_ConfigSong_kid() => PostSongs(Step5_1_ConfigSong_kid,
        static () =>
        {
            var url = GetLinkConfigByCountry(Country, ABName.NONE, Config.configs?.songKidDataConfigs, ContentDelivery.Url("ConfigGenenal/kid_songdata.txt"));
            Preferences.SetText(PreferenceKeys.KidSongSource, url);
            return (url, Versions.ConfigSongDataKid_Version);
        },
        PreferenceKeys.KidSongSource, "kid_songdata_1", static table => Config.configSongData = table);

    public void OnStep5_9_DownloadConfigGenreSong() => PostSongs(Step5_9_DownloadConfigGenreSong,
        static () => (Tested(ABName.AB_TAB_GENRE_V2) ?? GenreController.CurrentGenreConfig?.genre_song_url ?? "", Versions.ConfigGenreSong_Version),
        PreferenceKeys.GenreSongSource, "Chordara_SongData_genre_1", static table => Config.ConfigGenreSong = table);

    public void OnStep5_10_DownloadConfigOnlineSongs() => PostSongs(Step5_10_DownloadConfigOnlineSongs,
        static () => (Tested(ABName.AB_VIP_CHOOSE_SONG_ONLINE) ?? Config.configsFrb?.defaultConfig.new_online_song_url ?? "", Versions.ConfigOnlineSong_Version),
        PreferenceKeys.OnlineSongSource, "Chordara_SongData_custom_match_1", static table => Config.ConfigOnlineSong = table);

    private static string Country => GeoLocationManager.GetCountryCode();

    /// <summary>
    /// Creates and stores the model when there is none, so later steps share the same instance with
    /// every version at 1.
    /// </summary>
    private static GameVersionModel Versions => Config.versionsData ??= new GameVersionModel();

    /// <summary>
    /// Turns empty test data into null, so that a ?? after the call moves on to the next source.
    /// </summary>
    private static string? Tested(ABName test) => AbtestController.Instance.GetDataOptionAb(test) is { Length: > 0 } data ? data : null;

    private void PostSongs(string name, Func<(string url, int version)> source, string sourceKey, string shippedList, Action<ConfigSongData> install)
    {
        var (url, version) = source();
        // Without an address an empty table is installed straight away and no step is registered.
        // Readers then find a list without songs instead of null.
        if (url.Length == 0)
        {
            LogV2.LogWarning(LogV2Type.LOG_CONFIG, name + ": no address, no songs");
            install(new ConfigSongData());
            return;
        }
        // The version is part of the file name, so raising it from 1 to 2 makes the old copy
        // unfindable under the new name, and LoadSongs looks for a shipped or published one.
        Run(LoadSongs(Register(name, url, GetLocalFileName(url, version.ToString()), sourceKey, version), sourceKey, shippedList, install));
    }

    /// <summary>
    /// An enabled backend test decides alone, even when its address is empty. Otherwise later
    /// choices replace earlier ones: a non-empty suggested list beats the country's address, and
    /// data for AB_CADRIX beats both.
    /// </summary>
    private static (string, int) MainSongList()
    {
        if (ABTestManager.Instance.ABTestVDK is { enable: true } backend) return (backend.urlMainSong ?? "", backend.versionMain);

        var links = Config.configs?.songDataConfigs;
        var url = GetLinkConfigByCountry(Country, ABName.AB_SONG_CONFIG3, links, ContentDelivery.Url("ConfigGenenal/Chordara_SongData_2019_Jan2.txt"));
        url = GetLinkConfigByCountry(Country, ABName.AB_SONG_CONFIG4, links, url);
        if (Config.SongSuggestionOption is { isInAbtest: true, urlSongList: { Length: > 0 } suggested }) url = suggested;
        url = Tested(ABName.AB_CADRIX) ?? url;
        LogV2.Log(LogV2Type.LOG_CONFIG, "CONFIG SONG: " + url);
        return (url, Versions.ConfigSongData_Version);
    }
}
