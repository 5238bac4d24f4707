namespace Game.Core;

/// <summary>How the player hears the game.</summary>
public enum AudioDeviceType
{
    Unknown = 0,
    Internal = 1,
    Wire = 2,
    Wireless = 3,
    Bluetooth = 4,
}

public static class AudioDeviceTypeExtension
{
    /// <summary>The form that analytics use.</summary>
    public static string ToEventString(this AudioDeviceType type) => type.ToString().ToLowerInvariant();
}
