using Stage.Device;
using Stage.Storage;

namespace Game.Core;

/// <summary>The id under which this device is known to the player's cloud profile.</summary>
public static class SystemHelper
{
    private const string deviceIdKey = " DEVICE_ID_PREF";
    private const string randomIdKey = "DEVICE_ID_RANDOM";
    private static string? device;
    private static string? network;

    public static string deviceUniqueID => device ??= ("ANR_" + (DeviceInfo.UniqueId ?? RandomId())).Replace("-", "").ToLowerInvariant();

    /// <summary>The id used on the network: the device's, unless a test replaced it.</summary>
    public static string deviceNetworkUniqueID => network ?? deviceUniqueID;

    /// <summary>Takes another id for the rest of this run, as the cloud profile wants it.</summary>
    public static void SetNewDeviceId(string deviceId)
    {
        device = deviceId;
        Preferences.SetText(deviceIdKey, deviceId);
    }

    public static void ChangeNetworkIdForTesting(string testDeviceId) => network = testDeviceId;

    /// <summary>For systems that give no id: one for all of them would let strangers share a profile.</summary>
    private static string RandomId()
    {
        if (!Preferences.Has(randomIdKey))
        {
            LogV2.LogError("SG Can't not get DeviceID , using a random one");
            Preferences.SetText(randomIdKey, Guid.NewGuid().ToString());
        }

        return Preferences.GetText(randomIdKey);
    }
}
