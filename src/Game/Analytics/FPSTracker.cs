using Stage.Frame;

namespace Game.Analytics;

/// <summary>Measures how smoothly a part of the game runs, and reports it when that part ends.</summary>
public static class FPSTracker
{
    private static string context = "";
    private static double began;
    private static long firstFrame;

    public static void EnableTracker(string gameContext) => (context, began, firstFrame) = (gameContext, Time.RealNow, Time.FrameCount);

    public static void DisableTracker()
    {
        var seconds = Time.RealNow - began;
        if (context.Length > 0 && seconds > 0)
            AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("fps", "context", context, "average", (Time.FrameCount - firstFrame) / seconds);
        context = "";
    }
}
