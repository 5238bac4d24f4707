using Game.Profile;
using Stage.Storage;

namespace Game.Social;

/// <summary>Knows which of the battle avatars the player has not seen yet.</summary>
public static class AvatarNotification
{
    public const string AVATAR_NOTIFICATION_PLAYER_PREFS = "AVATAR_NOTIFICATION_PLAYER_PREFS";

    private static List<string> Owned => PlayerDataService.Instance.GetPlayerData().BattleModeRanking.allAvatar ?? [];

    /// <summary>There is one that the player has won and not looked at.</summary>
    public static bool HasNew => Owned.Exists(IsNew);

    public static bool IsNew(string id) => !Preferences.GetText(AVATAR_NOTIFICATION_PLAYER_PREFS).Split('|').Contains(id);

    public static void MarkAllSeen() => Preferences.SetText(AVATAR_NOTIFICATION_PLAYER_PREFS, string.Join('|', Owned));
}
