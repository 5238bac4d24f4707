namespace Game.Content;

/// <summary>The log of the content client; the game switches it off for players.</summary>
public static class TroveDebug
{
    private const string Tag = "TroveSDK";

    public static bool IsDebuggable { get; set; } = true;

    public static void Log(string message)
    {
        if (IsDebuggable) Stage.Log.Info(Tag, message);
    }

    public static void Warning(string message)
    {
        if (IsDebuggable) Stage.Log.Warning(Tag, message);
    }
}
