using System.Collections;
using System.Text;
using Game.Config;
using Stage.Frame;
using Stage.Routines;

namespace Game.Services;

// The start, always in the same order: modules, hooks, adapters one after the other, then the work of the modules.
public sealed partial class ZelGDK
{
    /// <summary>No hook and no adapter may hold the game up for longer.</summary>
    internal const float LongestHookWait = 5;

    private const float LongestPreparation = 0.5f;
    private const int FramesBeforeWarning = 600, FramesBetweenWarnings = 300;

    private IEnumerator InitRoutine()
    {
        GDKDebug.Log("InitRoutine!");
        var preparing = Task.Run(Prepare);
        yield return Wait.Until(() => preparing.IsCompleted, LongestPreparation);
        RegisterAdapters();
        _allowInit |= autoInit;
        if (Config == null)
            throw new GDKException("[ZelGDK] ZelGDKConfig not found in Resources!");

        var started = Time.RealNow;
        var summary = new StringBuilder();
        InitModules();
        summary.Append($"- InitModules() took (~ {Time.RealNow - started:#0.00}s)\n");

        var hooksStarted = Time.RealNow;
        yield return Hook.Run();
        summary.Append($"- InitHook() took (~ {Time.RealNow - hooksStarted:#0.00}s)\n\n");

        _status = Status.Initialize;
        _onGDKInit.InvokeAndClear();
        yield return WaitForInit();
        yield return InitAdapters(summary);
        StartModules();
        if (Config.enableGeoLocation)
            GeoLocation.Configure(User);
        if (Config.enableServerTime)
            ServerTime.UpdateTime();
        ForceQuit.Init();

        _status = Status.Ready;
        _onGDKReady.InvokeAndClear();
        var duration = Time.RealNow - started;
        GDKUtils.StartKitRoutine(LogStart((int)Math.Round(duration)));
        summary.Append($"\nMapping UserId: {User.UserId}\n");
        GDKDebug.ForceLog($"v{VERSION} | Ready in {duration:#0.00}s\n\n{summary}");
        _onAdapterReady.Clear();
    }

    /// <summary>
    /// The first use of a record's JSON takes tens of milliseconds, the device's id a hundred. They pass here, in the background, and
    /// not in a frame of the first picture; what is read is thrown away.
    /// </summary>
    private static void Prepare()
    {
        _ = Stage.Device.DeviceInfo.UniqueId;
        ReadConfig();
        JsonMapper.Write(new UserProfile().LoadJsonFromFile());
        JsonMapper.Write(new ConsentData().LoadJsonFromFile());
        JsonMapper.Write(AnalyticsData.Load());
        JsonMapper.Write(new AdsData().LoadJsonFromFile());
        JsonMapper.Write(new ForceQuitMonitor.ForceQuitData().LoadJsonFromFile());
    }

    private static void InitModules()
    {
        // One module that fails must not take the others, and the game's start, with it.
        GDKUtils.SafeInvoke(User.InitModule);
        GDKUtils.SafeInvoke(Consent.InitModule);
        GDKUtils.SafeInvoke(Analytics.InitModule);
        GDKUtils.SafeInvoke(() => Ads.InitModule());
        GDKUtils.SafeInvoke(RemoteConfig.InitModule);
        if (Config!.enableAudioModule)
            GDKUtils.SafeInvoke(Audio.InitModule);
        if (!Config.fpsConfig.enableRealtimeFPS)
            return;
        engineCallbacks.AddObserver(FPS);
        if (ABTestManager.DeveloperFeatures)
            ZelFPSVisualizer.Show();
    }

    private static void StartModules()
    {
        GDKUtils.SafeInvoke(User.StartModule);
        GDKUtils.SafeInvoke(Analytics.StartModule);
        GDKUtils.SafeInvoke(Ads.StartModule);
        GDKUtils.SafeInvoke(RemoteConfig.StartModule);
    }

    private static IEnumerator WaitForInit()
    {
        for (var frames = 0; !_allowInit;)
        {
            if (++frames > FramesBeforeWarning && frames % FramesBetweenWarnings == 1)
                GDKDebug.LogWarning($"Waiting for manual Init() call (~ {Math.Round(frames / 60f)}s passed!)");
            yield return null;
        }
    }

    private static IEnumerator InitAdapters(StringBuilder summary)
    {
        foreach (var adapter in Adapter2.GetAllAdapter<Adapter2>().OrderBy(adapter => adapter.initOrder))
        {
            if (!adapter.enabled)
            {
                GDKDebug.Log("Adapter <" + adapter.adapterId + "> is disabled!");
                continue;
            }
            var started = Time.RealNow;
            GDKUtils.SafeInvoke(adapter.InitSDK);
            if (!adapter.IsReady)
            {
                yield return GDKUtils.Timeout(adapter.Timeout, () => adapter.status != Status.Initialize);
                if (adapter.status == Status.Initialize)
                    GDKDebug.LogWarning($"{adapter.adapterId} init time out: {adapter.Timeout:#0.00}");
                else
                    GDKDebug.Log($"{adapter.adapterId} init took: {Time.RealNow - started:#0.00} s");
            }
            _onAdapterReady.Invoke(adapter.adapterId);
            summary.Append($"[{(adapter.IsReady ? " OK " : "FAIL")}] {adapter.adapterId} (~ {Time.RealNow - started:#0.00}s)\n");
            yield return null;
        }
    }
}
