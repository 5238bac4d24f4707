/*
 * Loads the configuration tables that are not song lists. Each public step describes its table by
 * a Source, preference keys and an install action, and PostTable does the rest: it works out the
 * names, puts the shipped copy in the cache where needed, registers the step and runs LoadTable.
 * LoadTable uses the cache only if the stored version equals the published one, so the file and
 * its number must be written together. A parsed table reaches ConfigManager through the install
 * action; until then the old one stays in use.
 */
using Stage.Storage;

namespace Game.Config;

// The tables. A shipped copy that is newer than the cached one replaces it before anything is fetched.
public partial class LazyConfigLoader
{
    /// <summary>
    /// The step's name is the constant's own identifier, so renaming the constant also changes the
    /// name that is registered and logged.
    /// </summary>
    private const string Step5_2_DownloadConfigCosmeticShop = nameof(Step5_2_DownloadConfigCosmeticShop);
    private const string Step5_3_ConfigUserLevel = nameof(Step5_3_ConfigUserLevel);
    private const string Step5_4_DownloadConfigLevelReward = nameof(Step5_4_DownloadConfigLevelReward);
    private const string Step5_5_DownloadConfigDailyReward = nameof(Step5_5_DownloadConfigDailyReward);
    private const string Step5_6_DownloadConfigSongPack = nameof(Step5_6_DownloadConfigSongPack);
    private const string Step5_13_ArtistDiscoveryConfig = nameof(Step5_13_ArtistDiscoveryConfig);
    private const string Step5_14_KidModeAvatarConfig = nameof(Step5_14_KidModeAvatarConfig);
    private const string Step5_15_WordHuntConfig = nameof(Step5_15_WordHuntConfig);

    /// <summary>Where a table is published, which version, and the fixed name of its copy where it has one.</summary>
    private record Source(string Url, Func<GameVersionModel, int> Version, string? FileName = null);

    /// <summary>
    /// The version comes from the shop's test and ignores the model it is given, so published,
    /// shipped and old numbers are equal. The shipped copy is therefore put in place only when the
    /// cached file or its stored version is missing.
    /// </summary>
    public void OnStep5_2_DownloadConfigCosmeticShop() => PostTable<ConfigCosmeticsShop>(Step5_2_DownloadConfigCosmeticShop,
        static () => new Source(ABTestManager.Instance.CosmeticShop.url ?? "", static _ => ABTestManager.Instance.CosmeticShop.version),
        PreferenceKeys.CosmeticShopVersion, null, static table => Config.CosmeticsShop = table);

    /// <summary>
    /// Gives a fixed file name, so a new version overwrites the same copy instead of adding a file.
    /// The two reward steps below do likewise.
    /// </summary>
    public void OnStep5_3_ConfigUserLevel() => PostTable<ConfigUserLevel>(Step5_3_ConfigUserLevel,
        static () => new Source(Config.configs?.ConfigUserLevel_Link ?? "", static versions => versions.ConfigUserLevel_Version, Config.configs?.FILE_LOCAL_CONFIG_LEVEL),
        PreferenceKeys.LevelVersion, null, static table => Config.configUserLevel = table);

    public void OnStep5_4_DownloadConfigLevelReward() => PostTable<ConfigLevelReward>(Step5_4_DownloadConfigLevelReward,
        static () => new Source(Config.configs?.ConfigLevelReward_Link ?? "", static versions => versions.ConfigLevelReward_version, Config.configs?.FILE_LOCAL_CONFIG_LEVEL_REWARD),
        PreferenceKeys.LevelRewardVersion, null, static table => Config.config_level_reward = table);

    public void OnStep5_5_DownloadConfigDailyReward() => PostTable<ConfigDailyReward>(Step5_5_DownloadConfigDailyReward,
        static () => new Source(Config.configs?.ConfigDailyReward_Link ?? "", static versions => versions.ConfigDailyReward_version, Config.configs?.FILE_LOCAL_CONFIG_DAILY_REWARD),
        PreferenceKeys.DailyRewardVersion, null, static table => Config.config_daily_reward = table);

    public void OnStep5_6_DownloadConfigSongPack() => PostTable<ConfigSongPack>(Step5_6_DownloadConfigSongPack, SongPacks,
        PreferenceKeys.SongPackVersion, PreferenceKeys.SongPackSource, static table => Config.configSongPack = table);

    /// <summary>Takes the place of the normal packs, in the load too.</summary>
    public void OnStep5_6_DownloadConfigSongPackKid() => PostTable<ConfigSongPack>(Step5_6_DownloadConfigSongPack,
        static () => new Source(CountryLink(Config.configs?.songPackKidConfigs), static versions => versions.ConfigKidSongPack_Version),
        PreferenceKeys.KidSongPackVersion, PreferenceKeys.KidSongPackSource, static table => Config.configSongPack = table);

    /// <summary>
    /// An enabled backend test supplies both address and version, so the number always belongs to
    /// the file it describes. Otherwise the country's address goes with the number in the versions
    /// model.
    /// </summary>
    public void OnStep5_13_ArtistDiscoveryConfig() => PostTable<ConfigArtistDiscovery>(Step5_13_ArtistDiscoveryConfig,
        static () => ABTestManager.Instance.ABTestVDK is { enable: true } backend
            ? new Source(backend.urlArtist ?? "", _ => backend.versionArtist)
            : new Source(CountryLink(Config.configs?.artistDiscoveryConfigs), static versions => versions.ConfigArtistDiscovery_Version),
        PreferenceKeys.ArtistVersion, PreferenceKeys.ArtistSource, static table => Config.configArtistDiscovery = table);

    /// <summary>
    /// Has no fixed file name, so the version becomes part of the copy's name and a raised number
    /// leads to a different file.
    /// </summary>
    public void OnStep5_14_KidModeAvatarConfig() => PostTable<ConfigKidModeAvatar>(Step5_14_KidModeAvatarConfig,
        static () => new Source(Config.configs?.kidModeAvatarConfigs ?? "", static versions => versions.ConfigKidModeAvatar_Version),
        PreferenceKeys.KidAvatarVersion, PreferenceKeys.KidAvatarSource, static table => Config.configKidModeAvatar = table);

    public void OnStep5_15_WordHuntConfig() => PostTable<ConfigWordHuntReward>(Step5_15_WordHuntConfig,
        static () => new Source(ABTestManager.Instance.ABTestWordHunt.linkUrl ?? "", static versions => versions.ConfigWordHunt_Version),
        PreferenceKeys.WordHuntVersion, PreferenceKeys.ArtistSource, static table => Config.configWordHunt = table);

    /// <summary>
    /// Gives an empty address when there are no links, or neither the country nor "default" is
    /// listed; the step then depends on its cached and shipped copies.
    /// </summary>
    private static string CountryLink(LinkConfig? links) => links?.GetDataWithCoutryCode(Country)?.url ?? "";

    private static Source SongPacks()
    {
        // Returning here means that promoted albums cannot replace the pack table of an enabled
        // backend test.
        if (ABTestManager.Instance.ABTestVDK is { enable: true } backend) return new Source(backend.urlSongpack ?? "", _ => backend.versionPack);

        // An album that is being promoted brings a pack table of its own.
        var url = CountryLink(Config.configs?.songPackDataConfigs);
        if (PromoteAlbumHelper.IsActiveDespacitoAlbum && PromoteAlbumHelper.GetAlbumConfig(PromoteAlbumHelper.DESPACITO)?.url is { Length: > 0 } first) url = first;
        // Comes second, so this album's table wins when both are active and have an address.
        if (PromoteAlbumHelper.IsActiveQuellbrookAlbum && PromoteAlbumHelper.GetAlbumConfig(PromoteAlbumHelper.QUELLBROOK)?.url is { Length: > 0 } second) url = second;
        return new Source(url, static versions => versions.ConfigUserSongPack_Version);
    }

    /// <summary>
    /// Prepares the cache before LoadTable looks at it. The source is asked once, now, so later
    /// changes to the configuration do not affect a step already posted.
    /// </summary>
    private void PostTable<TTable>(string name, Func<Source> source, string versionKey, string? sourceKey, Action<TTable> install)
        where TTable : IConfigDataTable, new()
    {
        var (url, version, fileName) = source();
        var published = version(Versions);
        var shipped = version(GameSettingInitial.VersionFromResource);
        // Without a fixed name the two names differ as soon as the published version differs from
        // the shipped one: the first names the copy to keep, the second the text to look for in
        // the build.
        var localName = fileName ?? GetLocalFileName(url, published.ToString());
        var shippedName = fileName ?? GetLocalFileName(url, shipped.ToString());
        // Any one reason is enough: the build brings a newer version than the old local one, the
        // file is missing, or its number is. Without a stored number LoadTable would read -1 and
        // pass over the file.
        if (version(GameSettingInitial.VersionOldLocal) < shipped || !FileUtilities.IsFileExist(localName) || !Preferences.Has(versionKey))
        {
            if (sourceKey != null) Preferences.SetText(sourceKey, localName);
            if (ShippedTables.Text(shippedName) is { } text)
            {
                GenericSaveLoad.SaveTextToFile(text, localName);
                // Stores the shipped number, not the published one, because that is the text just
                // saved. With shipped 3 and published 3 LoadTable uses the copy; with published 4
                // it downloads, and keeps this copy to fall back on.
                Preferences.SetInt(versionKey, shipped);
            }
        }
        LogV2.Log(LogV2Type.LOG_CONFIG, $"{name}: {url}");
        // LoadTable may call this parser up to four times: for the first text, a second download,
        // the cached copy and the shipped one.
        Run(LoadTable(Register(name, url, localName, versionKey, published), shippedName, text =>
        {
            // A fresh table for each attempt keeps rows of a failed text out of the next, and
            // installing only after success leaves the old table untouched by a bad one.
            var table = new TTable();
            if (!table.AppendConfigFromData(text)) return false;
            install(table);
            return true;
        }));
    }
}
