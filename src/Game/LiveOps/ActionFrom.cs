namespace Game.LiveOps;

/// <summary>Where a song was started from, when a notification or pop-up started it.</summary>
public static partial class ActionFrom
{
    private static readonly string[] marks = ["ln", "pn", "igpopup"];

    public static bool IsFromActionSystem(string? placement) => placement != null && marks.Any(placement.Contains);
}
