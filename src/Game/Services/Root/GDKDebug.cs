namespace Game.Services;

/// <summary>The kit's log: as much as <see cref="ZelGDK.logLevel"/> wants. Any thread may write.</summary>
public static class GDKDebug
{
    private const string Tag = "kit";
    private static readonly HashSet<string> nonFatalDict = [];
    private static readonly HashSet<string> logWarningDict = [];

    /// <summary>Where errors go that are reported although the game goes on: each text once a run, on the game's thread.</summary>
    public static Action<string>? logNonfatalErrorHook { get; set; }

    public static void Log(string message)
    {
        if (ZelGDK.logLevel >= LogLevel.Verbose)
            ForceLog(message);
    }

    public static void LogWarning(string message)
    {
        if (ZelGDK.logLevel >= LogLevel.Warning)
            Stage.Log.Warning(Tag, "ZelGDK " + message);
    }

    /// <summary>Warns once a run for each key; without a key the message is the key.</summary>
    public static void LogWarningOnce(string message, string? key = null)
    {
        if (ZelGDK.logLevel < LogLevel.Warning)
            return;
        lock (logWarningDict)
        {
            if (!logWarningDict.Add(string.IsNullOrEmpty(key) ? message : key))
                return;
        }
        LogWarning(message);
    }

    public static void LogError(string message)
    {
        if (ZelGDK.logLevel < LogLevel.Error)
            return;
        Stage.Log.Error(Tag, "ZelGDK " + message);
        if (logNonfatalErrorHook != null)
            GDKUtils.DoOnMainThread(() => Forward(message));
    }

    /// <summary>Writes whatever the level.</summary>
    public static void ForceLog(string message) => Stage.Log.Info(Tag, "ZelGDK " + message);

    /// <summary>Forgets what was said once, for tests.</summary>
    internal static void Reset()
    {
        logNonfatalErrorHook = null;
        nonFatalDict.Clear();
        lock (logWarningDict)
            logWarningDict.Clear();
    }

    private static void Forward(string message)
    {
        if (nonFatalDict.Add(message))
            logNonfatalErrorHook?.Invoke(message);
    }
}
