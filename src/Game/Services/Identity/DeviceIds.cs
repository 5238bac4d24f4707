using Stage.Storage;

namespace Game.Services;

/// <summary>The names that a phone gives itself and its player. A desktop has neither, so they are made here.</summary>
internal static class DeviceIds
{
    private const string AdvertisingKey = "advertising_id";

    /// <summary>Stays the same on this device: letters and digits.</summary>
    public static string Device => string.Concat(SystemHelper.deviceUniqueID.Where(char.IsAsciiLetterOrDigit));

    /// <summary>Made on this install and known to nobody else: groups with hyphens between.</summary>
    public static string Advertising => Preferences.GetOrMakeText(AdvertisingKey, static () => Guid.NewGuid().ToString());
}
