using Game.Content;
using Game.Profile;

namespace Game.Config;

/// <summary>
/// Replaces the song catalogue and a group of tables while the game runs. A load prepares its texts at once; it parses
/// them one at a time, and only after the caller set <see cref="IsStartLazyLoading"/>. Then the queued continuations run.
/// </summary>
public partial class LazyConfigLoader : MonoSingleton<LazyConfigLoader>
{
    // The load outlives the scene that the component belongs to.
    private static readonly Dictionary<string, StepConfig> listConfig = [];
    private static bool isBusyParse;

    /// <summary>Lets the prepared texts be parsed; reads false again when all are done.</summary>
    public static bool IsStartLazyLoading { get; set; }

    /// <summary>A load is under way.</summary>
    public bool IsUsingLazyConfigLoader;

    /// <summary>What runs once everything is parsed. Whoever starts a load empties it first.</summary>
    public Action? NextLazyParseConfig;

    private static ConfigManager Config => ConfigManager.Instance;

    /// <summary>Forgets the load under way, for a fresh run in the same process.</summary>
    public static void Reset()
    {
        listConfig.Clear();
        isBusyParse = IsStartLazyLoading = false;
    }

    public void SwitchToNormalMode()
    {
        BeginSwitch();
        OnStep5_1_ConfigSong_real();
        OnStep5_6_DownloadConfigSongPack();
        OnStep5_10_DownloadConfigOnlineSongs();
    }

    public void SwitchToKidMode()
    {
        BeginSwitch();
        PlayerDataService.Instance.ResetCommonVar();
        OnStep5_1_ConfigSong_kid();
        OnStep5_6_DownloadConfigSongPackKid();
        OnStep5_14_KidModeAvatarConfig();
    }

    /// <summary>Loads what the first screens can do without. Start-up calls it, and lets it parse once the steps have registered.</summary>
    public void LazyDownloadAndParseConfigData()
    {
        IsUsingLazyConfigLoader = true;
        OnStep5_3_ConfigUserLevel();
        OnStep5_4_DownloadConfigLevelReward();
        OnStep5_5_DownloadConfigDailyReward();
        OnStep5_6_DownloadConfigSongPack();
        OnStep5_9_DownloadConfigGenreSong();
        OnStep5_10_DownloadConfigOnlineSongs();
        OnStep5_13_ArtistDiscoveryConfig();
        if (ABTestManager.Instance.ABTestWordHunt.enabled) OnStep5_15_WordHuntConfig();
        if (ABTestManager.Instance.EnableCosmeticShop) OnStep5_2_DownloadConfigCosmeticShop();
    }

    protected override void Update()
    {
        if (IsUsingLazyConfigLoader && IsStartLazyLoading) CheckStatusLazy();
    }

    /// <summary>Ends the load when every text is parsed.</summary>
    public void CheckStatusLazy()
    {
        if (listConfig.Values.Any(static step => !step.isParsed)) return;

        // The packs may have been parsed before the catalogue that their songs come from.
        Config.configSongPack?.RefreshAllPacks();
        listConfig.Clear();
        IsUsingLazyConfigLoader = IsStartLazyLoading = false;
        NextLazyParseConfig?.Invoke();
    }

    private void BeginSwitch()
    {
        IsUsingLazyConfigLoader = true;
        Config.ClearSongData();
        TroveHelper.Instance.ClearTroveState();
    }

    private static StepConfig Register(string name, string url, string localName, string versionKey, int version)
    {
        var step = new StepConfig { StepName = name, configURL = url, localName = localName, versionNamePref = versionKey, versionID = version };
        return listConfig[name] = step;
    }
}
