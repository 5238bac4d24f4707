namespace Game.Core;

// What developers change on the lanes.
public partial class GMTool
{
    /// <summary>Touches go to the touch assistant: neither tiles nor the lanes behind them take any.</summary>
    public static bool useTouchAssistant;

    /// <summary>Shows hit boxes, hits and the line's zones.</summary>
    public static bool isShowDebugLine;

    /// <summary>Factor of all hit boxes.</summary>
    public static float additionSize = 1;

    /// <summary>Moves all hit boxes up.</summary>
    public static float yOffset;
}
