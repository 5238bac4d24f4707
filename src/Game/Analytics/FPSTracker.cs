using Stage.Device;
using Stage.Frame;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Analytics;

/// <summary>Measures how smoothly a song runs, and reports it at its end; at the next start, if the game did not live to see it.</summary>
public sealed class FPSTracker : MonoSingleton<FPSTracker>
{
    public const string GAMECONTEXT_ACTION_PHASE = "Action Phase";

    private const string PREF_FPS_TRACKER_DATA = "PREF_FPS_TRACKER_DATA";
    private const float DURATION = 3;
    private const int THRESHOLD = 15, FPS_MIN = 30, LowestBefore = 1000;

    private FPSTrackerData data = new();
    private int frames, fullDurationFrames;
    private float time, before;
    private bool isFPSDroppedTriggered, isEnabled, isInit;

    /// <summary>Where the reports go; analytics put themselves here.</summary>
    public Action<string, IReadOnlyDictionary<string, object?>>? logEventFunction { get; set; }

    /// <summary>Reports what an earlier run left behind. Once is enough.</summary>
    public void Init()
    {
        if (isInit) return;
        isInit = true;
        if (Preferences.GetText(PREF_FPS_TRACKER_DATA) is { Length: > 0 } left) Report(FPSTrackerData.FromString(left));
        Preferences.Delete(PREF_FPS_TRACKER_DATA);
    }

    public void EnableTracker(string gameContext)
    {
        data = new FPSTrackerData { gameContext = gameContext, lowestFPS = LowestBefore };
        fullDurationFrames = 0;
        isEnabled = true;
    }

    public void DisableTracker()
    {
        if (!isEnabled) return;
        isEnabled = false;
        data.avgFPS = data.duration > 0 ? MathF.Ceiling(fullDurationFrames / data.duration) : 0;
        Report(data);
    }

    protected override void Update()
    {
        // A frame without length has no rate.
        if (isEnabled && Time.RealDelta > 0) Count(Time.RealDelta);
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice == AppNotice.Paused && isEnabled) Store();
    }

    internal void Count(float delta)
    {
        frames++;
        fullDurationFrames++;
        time += delta;
        data.duration += delta;
        if (time > DURATION) EndWindow();
        var now = MathF.Ceiling(1 / delta);
        data.lowestFPS = Math.Min(data.lowestFPS, now);
        data.highestFPS = Math.Max(data.highestFPS, now);
        if (isFPSDroppedTriggered || now >= FPS_MIN || data.avgFPS - now < THRESHOLD || data.avgFPS >= FPS_MIN || before - data.avgFPS <= THRESHOLD) return;
        isFPSDroppedTriggered = true;
        data.fpsTimesDropped.Add(MathF.Round(data.duration, 1));
    }

    private void EndWindow()
    {
        before = data.avgFPS;
        data.avgFPS = MathF.Ceiling(frames / time);
        (frames, time, isFPSDroppedTriggered) = (0, 0, false);
        Store();
    }

    private void Store() => Preferences.SetText(PREF_FPS_TRACKER_DATA, data.ToString());

    private void Report(FPSTrackerData measured)
    {
        if (measured.gameContext.Length == 0 || logEventFunction == null) return;
        var values = new Dictionary<string, object?>
        {
            ["avg_fps"] = measured.avgFPS,
            ["highest_fps"] = measured.highestFPS,
            ["lowest_fps"] = measured.lowestFPS,
            ["fps_drop_count"] = measured.fpsDropCount,
        };
        if (measured.fpsDropCount > 0) values["fps_times_dropped"] = measured.Drops();
        values["duration"] = measured.duration;
        values["game_context"] = measured.gameContext;
        values["device_name"] = DeviceInfo.Model;
        values["device_os_version"] = DeviceInfo.System;
        logEventFunction("full_duration_fps_calculated", values);
        Preferences.Delete(PREF_FPS_TRACKER_DATA);
    }
}
