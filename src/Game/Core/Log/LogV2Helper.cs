using Stage;
using Stage.Nodes;

namespace Game.Core;

/// <summary>Starts the log's filter with the first scene.</summary>
public sealed class LogV2Helper : Component
{
    /// <summary>Also hands every printed line to the category log.</summary>
    public bool NGTLog;

    protected override void Started()
    {
        LogV2.Init([.. LogV2Type.Shown], showAllDefault: false);
        if (NGTLog)
            LogV2.OnLogCallback += Forward;
    }

    protected override void Destroyed() => LogV2.OnLogCallback -= Forward;

    private static void Forward(LogLevel level, string tag, object? mess) => Logger.Log(mess?.ToString() ?? "", tag, level);
}
