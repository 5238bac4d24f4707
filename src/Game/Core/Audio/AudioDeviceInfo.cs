using Stage;
using Stage.Device;

namespace Game.Core;

/// <summary>An audio output as the system describes it.</summary>
public sealed record AudioDeviceInfo(AudioDeviceType deviceType, string deviceRawType, string deviceName)
{
    private static readonly Dictionary<string, AudioDeviceType> typeByRawType = new()
    {
        ["TYPE_BUILTIN_SPEAKER"] = AudioDeviceType.Internal,
        ["TYPE_BUILTIN_EARPIECE"] = AudioDeviceType.Internal,
        ["TYPE_BUILTIN_MIC"] = AudioDeviceType.Internal,
        ["TYPE_BUILTIN_SPEAKER_SAFE"] = AudioDeviceType.Internal,
        ["TYPE_WIRED_HEADSET"] = AudioDeviceType.Wire,
        ["TYPE_WIRED_HEADPHONES"] = AudioDeviceType.Wire,
        ["TYPE_HDMI"] = AudioDeviceType.Wire,
        ["TYPE_HDMI_ARC"] = AudioDeviceType.Wire,
        ["TYPE_HDMI_EARC"] = AudioDeviceType.Wire,
        ["TYPE_TELEPHONY"] = AudioDeviceType.Wire,
        ["TYPE_LINE_DIGITAL"] = AudioDeviceType.Wire,
        ["TYPE_LINE_ANALOG"] = AudioDeviceType.Wire,
        ["TYPE_USB_DEVICE"] = AudioDeviceType.Wire,
        ["TYPE_USB_ACCESSORY"] = AudioDeviceType.Wire,
        ["TYPE_USB_HEADSET"] = AudioDeviceType.Wire,
        ["TYPE_DOCK"] = AudioDeviceType.Wire,
        ["TYPE_AUX_LINE"] = AudioDeviceType.Wire,
        ["TYPE_FM"] = AudioDeviceType.Wireless,
        ["TYPE_FM_TUNER"] = AudioDeviceType.Wireless,
        ["TYPE_IP"] = AudioDeviceType.Wireless,
        ["TYPE_BLUETOOTH_A2DP"] = AudioDeviceType.Bluetooth,
        ["TYPE_BLUETOOTH_SCO"] = AudioDeviceType.Bluetooth,
        ["TYPE_BLE_HEADSET"] = AudioDeviceType.Bluetooth,
        ["TYPE_BLE_SPEAKER"] = AudioDeviceType.Bluetooth,
        ["TYPE_BLE_BROADCAST"] = AudioDeviceType.Bluetooth,
    };

    /// <summary>Reads "name;raw type"; null, with a line in the log, for any other text.</summary>
    public static AudioDeviceInfo? Parse(string? param)
    {
        if (string.IsNullOrEmpty(param))
            return null;

        var parts = param.Split(';');
        if (parts.Length != 2)
        {
            Log.Error("sound", "[AudioDeviceInfo] cant parse param: " + param);
            return null;
        }

        var type = typeByRawType.GetValueOrDefault(parts[1]);
        return new AudioDeviceInfo(type, parts[1], type == AudioDeviceType.Internal ? DeviceInfo.Model : RemoveSurrogatePairs(parts[0], "?"));
    }

    /// <summary>Puts the replacement once in the place of each character outside the basic plane, such as an emoji.</summary>
    public static string RemoveSurrogatePairs(string text, string replacement)
    {
        var clean = new System.Text.StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (!char.IsSurrogate(text[i]))
            {
                clean.Append(text[i]);
                continue;
            }

            clean.Append(replacement);
            if (i + 1 < text.Length && char.IsSurrogatePair(text[i], text[i + 1]))
                i++;
        }

        return clean.ToString();
    }

    public override string ToString() => $"type: {deviceType.ToEventString()} rawType:{deviceRawType} name:{deviceName}";
}
