using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Social;

/// <summary>Gives a new player a name, a face and a flag before others see them.</summary>
public static class UserProfileServices
{
    private const string UserInitializedKey = "UserInitialized";
    private const int FreeAvatarCount = 7, NameDigits = 10;
    private const string Numbered = "User #";

    /// <summary>Once; what the player has chosen stays.</summary>
    public static void InitDefaultUserInfoIfNeed()
    {
        if (Preferences.GetInt(UserInitializedKey) == 1) return;
        var profile = PlayerDataService.Instance.GetPlayerData();
        if (string.IsNullOrEmpty(profile.Username)) profile.Username = RandomUserName();
        if (string.IsNullOrEmpty(profile.AvatarId)) profile.AvatarId = RandomAvatarId();
        if (string.IsNullOrEmpty(profile.country)) profile.country = GeoLocationManager.GetCountryCode();
        PlayerDataService.Instance.ForceSave(true);
        Preferences.SetInt(UserInitializedKey, 1);
        MessageBus.Annouce(MessageBusType.UserDataChanged);
    }

    /// <summary>The player has never chosen a name.</summary>
    public static bool IsNumber(string name) => name.StartsWith(Numbered, StringComparison.Ordinal) && name.Length == Numbered.Length + NameDigits;

    public static string RandomUserName() => Numbered + string.Concat(Enumerable.Range(0, NameDigits).Select(static _ => Random.Shared.Next(10)));

    public static string RandomAvatarId() => "avatar_" + Random.Shared.Next(1, FreeAvatarCount + 1);
}
