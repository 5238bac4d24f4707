using Game.Config;
using Game.Services;

namespace Game.Analytics;

/// <summary>The second tracker of where players come from; it hears of song starts. Nothing leaves this machine: they are written down.</summary>
public static class TapStream
{
    public const string Receiver = "tapstream";

    private static bool isStarted;

    private static bool IsWanted => ConfigManager.Instance.configs is { enableTapStream: true };

    /// <summary>Starts the tracker, once a run.</summary>
    public static void Start() => isStarted |= IsWanted;

    public static void FireEvent(string name)
    {
        if (isStarted && IsWanted) OutsideServices.Journal.Add(Receiver, name);
    }
}
