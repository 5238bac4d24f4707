using Stage.Storage;

namespace Game.Config;

/// <summary>
/// The remote configuration: every public field is one key of its JSON text, spelt exactly, with its built-in value here.
/// What follows from the keys is worked out on first use and kept for the run.
/// </summary>
public partial class GameConfigFirebase
{
    private const string DefaultLongNoteHaptic = """{"intensity":0.4,"sharpness":0,"interval":0.1}""";

    private List<AbTestModel>? tmpAbtestListModel;
    private List<TutorialSongList>? tutSongList;
    private NewGameplayConfig? _music_config;

    public AnalyticsOptions AnalyticOption => AnalyticsOptions.STANDARDIZED;

    public bool useSuperpowered => true;

    /// <summary>Social sign-in is offered where the local configuration has the social network switched on.</summary>
    public bool useFacebookLogin => ConfigManager.Instance.configs?.ENABLE_FACEBOOK ?? false;

    public Layout2020Config DiscoveryLayout => ABTestManager.Instance.ABTestVDK.enable ? layout_vdk : layout2020;

    /// <summary>The new tile features, from the player's test when there is one.</summary>
    public NewGameplayConfig MusicalizationConfig => _music_config ??= JsonMapper.ReadOr(
        AbtestController.Instance.GetOptionAb(ABName.AB_MUSICALIZATION2) >= 0
            ? AbtestController.Instance.GetDataOptionAb(ABName.AB_MUSICALIZATION2)
            : newGameplayConfig,
        static () => new NewGameplayConfig());

    public List<TutorialSongList> TutSongList => tutSongList ??= JsonMapper.ReadOr(tutorialSongList, static () => new List<TutorialSongList>());

    /// <summary>Whether a battle's result may offer a song; a developer may override it.</summary>
    public bool ShowSongRewardInBattleResult => Preferences.GetInt(PreferenceKeys.Override + nameof(ShowSongRewardInBattleResult), -1) switch
    {
        0 => false,
        1 => true,
        _ => showSongRewardInBattleResult,
    };

    /// <summary>
    /// Every test definition in force. Those of the second list count only while the first has any;
    /// the definitions are the configuration's own objects, so a developer's change reaches the player's tests.
    /// </summary>
    public List<AbTestModel> GetListAllAbtest()
    {
        if (tmpAbtestListModel != null) return tmpAbtestListModel;

        tmpAbtestListModel = [];
        if (listAllAbtest_2019Jan2 is not { Count: > 0 }) return tmpAbtestListModel;

        if (InForce(listAllAbtest_2019Jan2) is { } main) tmpAbtestListModel = main;
        if (InForce(listAllAbtest) is { } more) tmpAbtestListModel.AddRange(more);
        return tmpAbtestListModel;
    }

    /// <summary>The tests of the first list that apply without a draw.</summary>
    public List<AbTestModel> GetListAllABTestRun() =>
        InForce(listAllAbtest_2019Jan2)?.FindAll(static test => test.state == nameof(AbTestState.FOCUS) && test.focusOp != -1) ?? [];

    public List<string> GetadsFullQueue() => adsFullQueue;

    public List<string> GetadsVideoQueue() => adsVideoQueue;

    public List<string> GetlistRegionOgury() => listRegionOgury;

    public (float intensity, float sharpness, float interval) GetLongNoteHapticSetting()
    {
        if (string.IsNullOrEmpty(longNoteHaptic)) longNoteHaptic = DefaultLongNoteHaptic;
        var values = JsonMapper.ReadOr(longNoteHaptic, static () => new Dictionary<string, float>());
        return (values.GetValueOrDefault("intensity"), values.GetValueOrDefault("sharpness"), values.GetValueOrDefault("interval"));
    }

    /// <summary>The log tags that are switched on.</summary>
    public List<string> GetLogV2Config() => [.. logV2Config.Split(',', StringSplitOptions.TrimEntries)];

    /// <summary>Asks the host whether it has values. Nothing changes by it.</summary>
    public static void Fetchdata(Action<bool>? onComplete) => Async.Api.Run(RemoteValues.Fetch(values => onComplete?.Invoke(values != null)));

    public void setDirty() => globalConfig.ForgetEvents();

    private static List<AbTestModel>? InForce(List<AbtestVersionModel>? versions) =>
        versions?.Find(static block => block.dataVersion == AbtestVersionModel.VersionInForce)?.data;
}
