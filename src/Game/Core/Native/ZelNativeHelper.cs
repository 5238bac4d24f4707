namespace Game.Core;

/// <summary>Asks the system about the game's notifications.</summary>
public static class ZelNativeHelper
{
    private static MainActivity? mainActivity;

    public static MainActivity GetJavaMainActivity() => mainActivity ??= new MainActivity();

    /// <summary>The system asks the player itself, so nothing is switched on here.</summary>
    public static bool EnableNotifyPremission() => false;

    /// <summary>The notifications that were shown; null when there were none.</summary>
    public static List<int>? GetNotifyDelivery()
    {
        var text = GetJavaMainActivity().GetPrefNotify();
        return text.Length == 0 ? null : [.. text.Split('_').Select(piece => int.TryParse(piece, out var id) ? id : -1).Where(id => id != -1)];
    }

    /// <summary>The notification that the game was opened from; -1 for none.</summary>
    public static int NotifyTapped() => GetJavaMainActivity().LinkedNotify();
}
