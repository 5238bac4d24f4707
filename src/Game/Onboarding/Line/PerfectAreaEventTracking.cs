using Game.Analytics;
using Game.App;

namespace Game.Onboarding;

/// <summary>Reports what players do about the line where tiles are hit, each event with its own running count.</summary>
public static class PerfectAreaEventTracking
{
    public enum Mode
    {
        adaptive = 0,
        fix = 1,
    }

    public enum Status
    {
        setting = 0,
        close = 1,
    }

    public static void LogPerfectZoneMode(Mode mode) => Log("perfect_zone_mode", new Dictionary<string, object?>
    {
        ["mode"] = mode.ToString(),
        ["location"] = SceneManager.Instance.CurrentScene == Scenes.GamePlay ? "action_phase" : "setting",
    });

    public static void LogChangePerfectPosClick() => Log("change_perfect_pos_click");

    public static void LogChangePerfectPosDone() => Log("change_perfect_pos_done");

    public static void LogPerfectZonePopupClick(Status status) => Log("perfect_zone_popup_click", new Dictionary<string, object?> { ["status"] = status.ToString() });

    private static void Log(string name, Dictionary<string, object?>? parameters = null) =>
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(name, parameters);
}
