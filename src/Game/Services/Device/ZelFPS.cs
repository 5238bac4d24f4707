using Stage.Frame;

namespace Game.Services;

/// <summary>Watches the frame rate while the build's settings want it, and measures parts of a run for analytics.</summary>
public sealed class ZelFPS : IOnFrameUpdate, IOnApplicationFocus, IOnApplicationPause
{
    private const float ShortestFrame = 1 / 1200f;

    private FrameRecorder? _realtime;
    private FrameRecorder? _recorder;
    private string context = "";
    private int _skipFrames;
    private bool _isAppReady;

    /// <summary>The continuous measurement has found a drop.</summary>
    public event Action? OnFrameDrop;

    public float CurrentFPS => _realtime?.lastFPS ?? 0;

    public float AverageFPS => _realtime?.avgFPS ?? 0;

    public float MinFPS => _realtime?.minFPS ?? 0;

    public float MaxFPS => _realtime?.maxFPS ?? 0;

    private static FPSConfig Config => ZelGDK.Config?.fpsConfig ?? new FPSConfig();

    public void OnFrameUpdate() => UpdateFrame(Time.RealDelta);

    public void OnApplicationFocus(bool hasFocus) => _skipFrames = Config.skipFrameFocus;

    public void OnApplicationPause(bool pauseStatus) => _skipFrames = Config.skipFrameFocus;

    /// <summary>Reports how long it took until the player could play, once a run.</summary>
    public void TrackLaunchTime()
    {
        if (_isAppReady)
            return;
        _isAppReady = true;
        ZelGDK.Analytics.LogEvent("pm_launch_time", new Dictionary<string, object>
        {
            ["loading_time"] = ZelGDK.realtimeSinceStartup,
            ["session"] = ZelGDK.User.Session,
            ["game_time"] = ZelGDK.time,
            ["device_name"] = Stage.Device.DeviceInfo.Model,
            ["device_os_version"] = Stage.Device.DeviceInfo.System,
            ["system_memory_size"] = Stage.Device.DeviceInfo.MemoryMegabytes,
            ["processor_count"] = Environment.ProcessorCount,
        });
    }

    /// <summary>Measures from now on, one part of the run at a time.</summary>
    public void StartRecordFPS(string context)
    {
        if (_recorder != null)
        {
            GDKDebug.LogWarning("Not yet support - Start multiple recorders at the same time! Please stop the previous session first!");
            return;
        }
        this.context = context;
        ZelGDK.engineCallbacks.AddObserver(this);
        _recorder = new FrameRecorder(Config);
    }

    /// <summary>Ends the measurement and returns what it found.</summary>
    public Dictionary<string, object>? StopRecordFPS(bool logEvent)
    {
        if (_recorder is not { } recorder)
        {
            GDKDebug.LogWarning("No tracking session found!");
            return null;
        }
        _recorder = null;
        var found = new Dictionary<string, object>
        {
            ["game_context"] = context,
            ["duration"] = recorder.duration,
            ["avg_fps"] = recorder.avgFPS,
            ["highest_fps"] = recorder.maxFPS,
            ["lowest_fps"] = recorder.minFPS,
            ["fps_drop_count"] = recorder.isoDrop,
            ["fps_total_drop_count"] = recorder.totalDrop,
            ["fps_p95"] = recorder.GetFpsPercentile(0.95f),
            ["fps_p90"] = recorder.GetFpsPercentile(0.9f),
            ["fps_p85"] = recorder.GetFpsPercentile(0.85f),
            ["fps_p75"] = recorder.GetFpsPercentile(0.75f),
            ["device_name"] = Stage.Device.DeviceInfo.Model,
            ["device_os_version"] = Stage.Device.DeviceInfo.System,
        };
        if (logEvent)
            ZelGDK.Analytics.LogEvent("fps_measurement", found);
        return found;
    }

    private FrameRecorder Watch()
    {
        var recorder = new FrameRecorder(Config);
        recorder.onFPSDrop += () => GDKUtils.SafeInvoke(OnFrameDrop);
        return recorder;
    }

    private void UpdateFrame(float seconds)
    {
        if (_skipFrames > 0)
        {
            _skipFrames--;
            return;
        }
        seconds = Math.Max(seconds, ShortestFrame);
        if (Config.enableRealtimeFPS)
            (_realtime ??= Watch()).UpdateFrame(seconds);
        _recorder?.UpdateFrame(seconds);
    }
}
