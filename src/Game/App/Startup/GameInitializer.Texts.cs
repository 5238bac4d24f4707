using System.Collections;
using Game.Ads;
using Game.Config;
using Game.Profile;
using Stage.Device;
using Stage.Storage;

namespace Game.App;

// Texts in the player's language, and the A/B tests, which may name another song list.
public sealed partial class GameInitializer
{
    private static readonly Dictionary<string, string> languages = new()
    {
        ["en"] = "English", ["fr"] = "French", ["de"] = "German", ["es"] = "Spanish", ["pt"] = "Portuguese", ["ja"] = "Japanese", ["ru"] = "Russian",
        ["ko"] = "Korean", ["it"] = "Italian", ["id"] = "Indonesian", ["tr"] = "Turkish", ["vi"] = "Vietnamese",
    };

    private IEnumerator LoadTexts()
    {
        CheckAndLogFN("FN_loading_step3");
        UpdateStepProgress();
        yield return null;
        GameSettingInitial.RefreshLocalizationData();
        yield return null;
        CheckAndLogFN("FN_loading_step4");
        Localization.Load(GameSettingInitial.LocalizationData);
        UpdateStepProgress();
        yield return null;
        ChooseLanguage();
        UpdateStepProgress();
        yield return null;
        // Fonts follow the language by themselves: the game's own has most letters, the system's fonts the rest.
        UpdateStepProgress();
        yield return null;
        CheckAndLogFN("FN_loading_step5");
        SetConfigAbTest();
        if (GlobalService.Instance.IsNewUser()) SegmentationForIRS.SetUserCreationDate();
        UpdateStepProgress();
        yield return null;
        UpdateStepProgress();
        yield return null;
        LoadConfigTutorialSong();
    }

    /// <summary>The first start takes the system's language, where the game speaks it; after that the player's choice stands, which the texts remember by themselves.</summary>
    private static void ChooseLanguage()
    {
        if (Preferences.GetInt(PreferenceKeys.LanguageChecked) != 0) return;
        Preferences.SetInt(PreferenceKeys.LanguageChecked, 1);
        var name = DeviceLanguage.Code == "zh" ? ChineseOf(DeviceLanguage.Tag) : languages.GetValueOrDefault(DeviceLanguage.Code, "English");
        if (ConfigManager.Instance.configs?.localizeConfig.Find(entry => entry.Contains(name)) is { } offered)
            Localization.Language = offered.Split('#')[0];
    }

    private static string ChineseOf(string tag) =>
        tag.Contains("TW") || tag.Contains("HK") || tag.Contains("MO") || tag.Contains("Hant") ? "Chinese (Traditional)" : "Chinese (Simplified)";

    /// <summary>Draws the A/B tests. One of them may choose other tables, kept under names of their own.</summary>
    private static void SetConfigAbTest()
    {
        var config = ConfigManager.Instance.configs!;
        if (!config.getFrebase) FireBaseConfigManager.Instance.fetchCompleteOK = false;
        var tests = AbtestController.Instance;
        if (!tests.init) tests.RunAbSystem(FireBaseConfigManager.Instance.fetchCompleteOK);
        if (tests.GetModelAb(ABName.AB_TEST_SONGDATA) is not { focusOp: >= 0 } test) return;

        var links = JsonMapper.ReadOr<List<AbConfigUrlModel>>(test.dataJsonStr, static () => []);
        if (test.focusOp >= links.Count || test.focusOp >= (test.eventName?.Count ?? 0))
        {
            LogV2.LogError("Error: array ABtest songlist");
            return;
        }
        var chosen = links[test.focusOp];
        config.ConfigSongData_Link = chosen.songDataUrl;
        config.ConfigDailyReward_Link = chosen.dailyBonusDataUrl;
        config.ConfigUserLevel_Link = chosen.levelDataUrl;
        config.ConfigLevelReward_Link = chosen.levelRewardDataUrl;
        config.ConfigQuest_Link = chosen.questDataUrl;
        var option = "_" + test.eventName![test.focusOp];
        config.FILE_LOCAL_CONFIG_SONGDATA += option;
        config.FILE_LOCAL_CONFIG_DAILY_REWARD += option;
        config.FILE_LOCAL_CONFIG_LEVEL += option;
        config.FILE_LOCAL_CONFIG_LEVEL_REWARD += option;
        config.FILE_LOCAL_CONFIG_QUEST += option;
    }
}
