using Game.Analytics;

namespace Game.Onboarding;

/// <summary>Reports what happens around kid mode, each event with its own running count. The kid's name never leaves the device.</summary>
public static class KidModeEventTracking
{
    public enum Location
    {
        intro = 0,
        profile = 1,
    }

    public static void LogKidModeActivate() => Log("kid_mode_activate");

    public static void LogKidModeDeactivate() => Log("kid_mode_deactivate");

    public static void LogPasswordPermissionShown(Location location) => Log("password_permission_shown", ("location", location.ToString()));

    public static void LogPasswordPermissionAccept(Location location, string message) =>
        Log("password_permission_accept", ("location", location.ToString()), ("status", message == DevicePasscode.SUCCESS ? "TRUE" : "FALSE"));

    public static void LogPasswordPermissionReject(Location location) => Log("password_permission_reject", ("location", location.ToString()));

    public static void LogIntructPasswordPopupShown() => Log("intruct_password_popup_shown");

    public static void LogAvatarChosen(int id, int position) => Log("avatar_chosen", ("id", id), ("position", position));

    public static void LogCreateNameSuccess(Location location) => Log("create_name_success", ("location", location.ToString()));

    public static void LogCreateNameInvalid(Location location) => Log("create_name_invalid", ("location", location.ToString()));

    private static void Log(string name, params ReadOnlySpan<(string Key, object Value)> values)
    {
        var parameters = new Dictionary<string, object?>();
        foreach (var (key, value) in values) parameters[key] = value;
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(name, parameters);
    }
}
