using System.Collections;
using Game.Ads;
using Game.Analytics;
using Game.Config;
using Game.Profile;
using Stage.Device;
using Stage.Frame;
using Stage.Storage;

namespace Game.App;

// The last checks, and the way into the game.
public sealed partial class GameInitializer
{
    private const int SentOnce = -2;

    private bool needFillProgress;

    private bool IsProgressFull => dataStep >= totalSteps;

    /// <summary>The bar runs to its end, one step a frame.</summary>
    protected override void Update()
    {
        if (needFillProgress && !IsProgressFull) UpdateStepProgress();
    }

    private void FinalStep()
    {
        CheckAndLogFN("FN_loading_step14");
        if (int.Parse(GameConsts.BUILD_NUMBER) < ConfigManager.Instance.configsFrb!.versionCodeForceUpdate)
        {
            SceneManager.Instance.OpenPopup(Scenes.MessageInviteFriends, new MessageBoxDataModel(Localization.Get("239"),
                static () => Browser.Open(ConfigManager.Instance.configsFrb!.linkUpdateGame)));
            return;
        }
        UpdateStepProgress();
        Run(AccessGame());
        if (Reachability.IsOnline) AnalyticsHelper.Instance.LogNormalAnalytic("Wifi_User");
        ReportReturn();
        CheckAndLogRetention();
    }

    /// <summary>Whoever comes back on another day is reported once.</summary>
    private static void ReportReturn()
    {
        var day = GlobalService.Instance.GetCurrentTime().Day;
        var first = Preferences.GetInt(PreferenceKeys.FirstDay, -1);
        if (first == -1) Preferences.SetInt(PreferenceKeys.FirstDay, day);
        else if (first != SentOnce && first != day)
        {
            AnalyticsHelper.Instance.LogAFAnalyticNotDic("RR1");
            Preferences.SetInt(PreferenceKeys.FirstDay, SentOnce);
        }
    }

    private IEnumerator AccessGame()
    {
        CheckAndLogFN("FN_loading_step15");
        if (accessGame) yield break;
        Preferences.SetText(PreferenceKeys.SavedBuild, GameConsts.BUILD_NUMBER);
        if (Reachability.IsOnline && PlayerDataService.Instance.isTutorialDone)
        {
            var began = Time.RealNow;
            for (var song = GlobalService.Instance.CheckSongOfTheDay(); song.MoveNext() && Time.RealNow - began < LongestWait;)
                yield return song.Current;
        }
        needFillProgress = true;
        Loop.Hurry(LongestWait / 2);
        while (!IsProgressFull || LazyConfigLoader.IsStartLazyLoading && Time.RealNow - start < 2 * LongestWait)
            yield return null;
        CheckAndLogFN("FN_loading_step_enterGame", isFinalStep: true);
        accessGame = true;
        Loop.Hurry(0);
        splashScreen.EnterGame();
        FPSTracker.Instance.Init();
        AdsHelperV2.FinishStart();
        AnalyticsHelper.Instance.InitFirebaseSegment();
        LogV2.LogEnd();
        AnalyticsHelper.Instance.LogLoadingResult(LoadingType.initial_loading, "init_loading", Time.RealNow - start, "success");
    }
}
