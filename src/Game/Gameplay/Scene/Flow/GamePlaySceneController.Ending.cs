using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Routines;
using Stage.Storage;

namespace Game.Gameplay.Scene;

// The way out of the run.
public partial class GamePlaySceneController
{
    private const string DurationKey = "WordHunt_Duration", ForceTutorialKey = "PREF_FORCE_TUTORIAL_STATE";

    private const float CoverSeconds = 0.2f;

    private bool isOver;

    /// <summary>Ends the run and shows its result.</summary>
    /// <param name="reason">"saga_failed", "user_failed" or "user_quit".</param>
    public void EndGame(string reason)
    {
        // The song may run out just as the player quits.
        if (isOver || coreGamePlay.IsDestroyed) return;
        isOver = true;
        LogV2.Log($"EndGame: {reason}");
        var session = coreGamePlay.session;
        // The player waits for the next screen anyway.
        ImageFactory.FlushMemory();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        coreGamePlay.Stop();
        FPSTracker.Instance.DisableTracker();
        EndRun(reason);

        if (PlayerDataService.Instance.forceTutorial)
        {
            Preferences.SetInt(ForceTutorialKey, 0);
            Preferences.Flush();
            BackToMainMenu();
            return;
        }

        // The lanes are empty by now; the result takes the cover away.
        SmoothSwichScene.Show(true, CoverSeconds);
        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        session?.Stop(reason);
        LogEnd();
        AnalyticsHelper.Instance.AddFirebaseSegmentTimeEnd();
        Preferences.SetFloat(DurationKey, Preferences.GetFloat(DurationKey) + Counter.time_played);
    }

    /// <summary>Asks whether the song shall go on without end.</summary>
    /// <param name="onFinishShowAds">Runs before the question shows.</param>
    public void ShowEndlessPopup(Action? onFinishShowAds, Action? onYes, Action? onNo, Action? onTimeOut)
    {
        Run(Ask());

        IEnumerator Ask()
        {
            yield return Wait.EndOfFrame;
            yield return null;
            onFinishShowAds?.Invoke();
            if (uiEndLessModePopup is not { } question) yield break;
            question.Node.IsOn = true;
            question.Show(onYes, onNo, onTimeOut);
        }
    }

    private void EndRun(string reason)
    {
        var run = coreGamePlay.run;
        run.End(run.IsPlayedOut ? RunOutcome.Completed : reason == "user_quit" ? RunOutcome.Quit : RunOutcome.Lost, reason);
    }

    private void OnEndGame(Message message) => EndGame(message.data as string ?? "no_reason");

    private void LogEnd()
    {
        var next = GlobalService.Instance;
        if (IsTutorialDone)
        {
            if (next.IsNewUser()) AnalyticsHelper.Instance.LogNormalAnalytic("FN Song End All", "From", next.isInChartList ? "ChartList" : "Single");
            if (!ABTestManager.Instance.IsInKidMode) PlayerDataService.Instance.ArrangeSongBasedOnData();
            return;
        }
        if (next.IsNewUser())
        {
            AnalyticsHelper.Instance.LogNormalAnalytic("FN Song End Tutorial");
            AnalyticsHelper.Instance.LogNormalAnalytic("FN Song End All", "From", "Tutorial");
        }
        if (songPlayTime <= 0) return;
        songPlayTime = -1;
        timeEventQueue.Clear();
    }
}
