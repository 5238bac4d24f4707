using Stage.Device;
using Stage.Frame;

namespace Game.Analytics;

/// <summary>Reports once a run how long the player waited for the home screen.</summary>
public sealed class LaunchTimeTracker : MonoSingleton<LaunchTimeTracker>
{
    private bool isLog;

    public Action<string, IReadOnlyDictionary<string, object?>>? logEventFunction { get; set; }

    public void LogLaunchTime()
    {
        if (isLog) return;
        isLog = true;
        logEventFunction?.Invoke("app_launch_time", new Dictionary<string, object?>
        {
            ["time"] = Time.RealNow,
            ["device_name"] = DeviceInfo.Model,
            ["device_os_version"] = DeviceInfo.System,
        });
    }
}
