using System.Collections;
using Game.Analytics;
using Game.Config;
using Game.DevTools;
using Game.Profile;
using Game.Services;
using Stage.Frame;
using Stage.Nodes;
using Stage.Storage;

namespace Game.App;

/// <summary>
/// Starts the game behind the splash: waits for the outside services, then brings up configuration, texts, songs, the profile and
/// what depends on it, a piece a frame, and hands over to the splash, which leads the player on.
/// </summary>
/// <remarks>
/// The road is one chain: here, GameInitializer.Texts.cs, .Songs.cs, .Profile.cs, .Finish.cs. A step that fails shows its reason with a
/// button that repeats it. Outside services get <see cref="LongestWait"/>; without their answer the game starts on what it ships.
/// </remarks>
public sealed partial class GameInitializer : Component
{
    public const float totalSteps = 70;

    /// <summary>Seconds for which the start waits for services that may be slow, gone or silent.</summary>
    private const float LongestWait = 4;

    /// <summary>Progress steps done.</summary>
    public static int dataStep { get; private set; }

    /// <summary>The share of the start that is done.</summary>
    public static float dataProgress => dataStep / totalSteps;

    /// <summary>The player has been let into the game.</summary>
    public static bool accessGame { get; private set; }

    private SplashSceneUGUI splashScreen = null!;
    private string lastStep = "Splash_screen";
    private float lastTime;
    private double start;
    private double stepBegan;
    private Action? repeat;

    /// <summary>Begins the start, once in the life of the program.</summary>
    internal static void Begin(SplashSceneUGUI splash)
    {
        (dataStep, accessGame) = (0, false);
        SceneTree.KeptScene.Add(nameof(GameInitializer)).Add<GameInitializer>(it => it.splashScreen = splash);
    }

    protected override void Started() => Run(WaitForServices());

    protected override void Noticed(AppNotice notice)
    {
        if (notice == AppNotice.Paused && !accessGame)
            AnalyticsHelper.Instance.LogNormalAnalytic("loading_stuck", "step", lastStep);
    }

    private IEnumerator WaitForServices()
    {
        start = Time.RealNow;
        Loop.Hurry(LongestWait / 2);
        FireBaseConfigManager.Instance.LoadLocal();
        splashScreen.Initialize();
        GameSettingInitial.LoadLocalGameVersions();

        var (backend, kit, remote) = (false, false, false);
        FirebaseHook.OnCheckDependenciesComplete(status => backend = status == FirebaseHook.Available);
        ZelGDK.SetCallback_OnGDKReady(() => kit = true);
        ZelGDK.RemoteConfig.SetFetchCompleteCallback(source =>
        {
            remote = true;
            LogV2.Log($"[Game] RemoteConfig fetch complete --> source = {source}");
        });
        while (!(backend && kit && remote) && Time.RealNow - start < LongestWait)
            yield return null;
        if (!(backend && kit && remote))
            LogV2.LogWarning($"The game starts without an answer from: {(backend ? "" : "backend ")}{(kit ? "" : "kit ")}{(remote ? "" : "remote configuration")}");
        Run(Init());
    }

    private IEnumerator Init()
    {
        MessageBus.Instance.Initialize();
        UpdateStepProgress();
        yield return null;
        SceneManager.Instance.Initialize();
        UpdateStepProgress();
        yield return null;
        UpdateStepProgress();
        yield return null;

        // 0 throughout the first session, at least 1 from the second on.
        var mark = Preferences.GetInt(ProfileKeys.NewUser, -1);
        if (mark is -1 or 0) Preferences.SetInt(ProfileKeys.NewUser, mark + 1);
        Preferences.CountUp(ProfileKeys.SessionId);
        CheckAndLogFN("FN After Splash Screen");
        AudioDeviceDetector.Instance.RegisterAudioDeviceEvents();
        UpdateStepProgress();
        yield return null;
        ConfigManager.Instance.spinoffConfig = ShippedTables.Record<GameSpinoffConfig>(ShippedTables.Edition);
        UpdateStepProgress();
        yield return null;
        CheckAndLogFN("FN_loading_step2");
        Run(LoadTexts());
    }

    /// <summary>Reports that a step was reached, after how long, and how long the one before took.</summary>
    private void CheckAndLogFN(string eventName, bool isFinalStep = false)
    {
        var now = (float)Time.Now;
        var duration = eventName == lastStep || isFinalStep ? 0 : now - lastTime;
        LogFile.LoadingTime.Append($"{now:0.000} s: {eventName}, {duration:0.000} s after {lastStep}");
        (lastStep, lastTime, stepBegan) = (eventName, now, Time.RealNow);
        if (GlobalService.Instance.IsNewUser())
            AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(eventName, "time", now, "duration", duration);
        else
            AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(eventName.Replace("FN_", "").Replace("FN ", ""),
                "session_id", Preferences.GetInt(ProfileKeys.SessionId, 2), "time", now, "duration", duration);
    }

    private void UpdateStepProgress()
    {
        dataStep++;
        if (splashScreen.IsAlive()) splashScreen.CalculateLoadingProgress();
    }

    /// <summary>Stops the chain with a reason that the player can read, and a button that repeats the step.</summary>
    private void OnInitFailed(string reason, Action step)
    {
        LogV2.LogError(LogV2Type.LOG_CONFIG, reason);
        AnalyticsHelper.Instance.LogLoadingResult(LoadingType.initial_loading, "init_loading", Time.RealNow - start, "fail");
        repeat = step;
        splashScreen.ShowMessage(Localization.Get("122"));
        splashScreen.ShowRetryButton();
    }

    /// <summary>Repeats the step that failed.</summary>
    internal void RetryLastInitialization()
    {
        splashScreen.Initialize();
        var step = repeat;
        repeat = null;
        step?.Invoke();
    }
}
