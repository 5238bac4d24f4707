using Stage.Sound;

namespace Game.Core;

/// <summary>A desktop gives its output devices a name and no kind, so the kind is read from the name.</summary>
public sealed class AudioDeviceDesktop : IAudioDevice
{
    private static readonly (string Word, string RawType)[] kinds =
    [
        ("bluetooth", "TYPE_BLUETOOTH_A2DP"),
        ("airpods", "TYPE_BLUETOOTH_A2DP"),
        ("usb", "TYPE_USB_DEVICE"),
        ("hdmi", "TYPE_HDMI"),
        ("displayport", "TYPE_HDMI"),
        ("headset", "TYPE_WIRED_HEADSET"),
        ("headphone", "TYPE_WIRED_HEADPHONES"),
        ("speaker", "TYPE_BUILTIN_SPEAKER"),
        ("built-in", "TYPE_BUILTIN_SPEAKER"),
        ("analog", "TYPE_BUILTIN_SPEAKER"),
    ];

    private string last = SoundDevice.Current.Name;

    public void RegisterEvents(Action<string> added, Action<string> removed) => SoundDevice.Current.NameChanged += name =>
    {
        var before = last;
        last = name;
        if (before.Length > 0)
            removed(Describe(before));
        if (name.Length > 0)
            added(Describe(name));
    };

    public AudioDeviceInfo? GetInfo() => SoundDevice.Current.Name is { Length: > 0 } name ? AudioDeviceInfo.Parse(Describe(name)) : null;

    internal static string Describe(string name)
    {
        var kind = Array.Find(kinds, kind => name.Contains(kind.Word, StringComparison.OrdinalIgnoreCase)).RawType ?? "TYPE_UNKNOWN";
        return $"{name.Replace(';', ',')};{kind}";
    }
}
