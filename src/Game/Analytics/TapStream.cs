using Game.Config;

namespace Game.Analytics;

/// <summary>The second tracker of where players come from; it hears of song starts.</summary>
public static class TapStream
{
    private static bool isStarted;

    /// <summary>Raised for every event that it hears.</summary>
    public static event Action<string>? Fired;

    private static bool IsWanted => ConfigManager.Instance.configs is { enableTapStream: true };

    /// <summary>Starts the tracker, once a run.</summary>
    public static void Start() => isStarted |= IsWanted;

    public static void FireEvent(string name)
    {
        if (isStarted && IsWanted) Fired?.Invoke(name);
    }
}
