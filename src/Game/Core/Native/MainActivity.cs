using Stage.Device;
using Stage.Storage;

namespace Game.Core;

/// <summary>
/// What the system knows of the game's notifications. A desktop has no such memory, so whoever shows a notification tells
/// it here, and starts the game with its record in the variable CHORDARA_NOTIFICATION when the player taps one.
/// </summary>
public sealed class MainActivity
{
    private const string deliveredKey = "notifications_delivered";

    public bool HasNotificationPermission() => Permissions.IsGranted("notifications");

    /// <summary>The ids of the notifications that were shown, joined by "_".</summary>
    public string GetPrefNotify() => Preferences.GetText(deliveredKey);

    /// <summary>The notification that the game was opened from; -1 for none.</summary>
    public int LinkedNotify() => JsonMapper.ReadOr(AppFolders.FromEnvironment("NOTIFICATION"), static () => new Tapped()).id;

    public void Delivered(int id)
    {
        var earlier = GetPrefNotify();
        Preferences.SetText(deliveredKey, earlier.Length == 0 ? $"{id}" : $"{earlier}_{id}");
    }

    private sealed class Tapped
    {
        public int id = -1;
    }
}
