namespace Game.Profile;

/// <summary>Where a song was started from, when a notification or pop-up started it.</summary>
public static class ActionFrom
{
    public const string LOCAL_NOTIFICATION = "ln", PUSH_NOTIFICATION = "pn", INGAME_POPUP = "igpopup", DEEPLINK = "deeplink";

    private static readonly string[] marks = [LOCAL_NOTIFICATION, PUSH_NOTIFICATION, INGAME_POPUP];

    public static bool IsFromActionSystem(string? placement) => placement != null && marks.Any(placement.Contains);
}
