using Stage;

namespace Game.Core;

/// <summary>Knows the output device that the player hears, and tells when one comes or goes.</summary>
public sealed class AudioDeviceDetector : MonoSingleton<AudioDeviceDetector>
{
    private const string refreshId = "AudioDeviceDetector";
    private AudioDeviceInfo? currentDeviceInfo;
    private bool isRegistered;

    public event Action<AudioDeviceInfo>? OnAudioDeviceAdded;

    public event Action<AudioDeviceInfo>? OnAudioDeviceRemoved;

    public bool HasHeadphones => GetInfo()?.deviceType is AudioDeviceType.Wire or AudioDeviceType.Wireless or AudioDeviceType.Bluetooth;

    internal IAudioDevice audioDevice { get; set; } = new AudioDeviceDesktop();

    /// <summary>Begins to report changes; once is enough.</summary>
    public void RegisterAudioDeviceEvents()
    {
        if (isRegistered)
            return;

        isRegistered = true;
        audioDevice.RegisterEvents(
            param => Changed("added", param, info => OnAudioDeviceAdded?.Invoke(info)),
            param => Changed("removed", param, info => OnAudioDeviceRemoved?.Invoke(info)));
    }

    /// <summary>The device that plays now; null when there is none.</summary>
    public AudioDeviceInfo? GetInfo() => currentDeviceInfo ??= audioDevice.GetInfo();

    private void Changed(string change, string param, Action<AudioDeviceInfo> tell)
    {
        Log.Info("sound", $"[AudioDeviceInfo] On Audio device {change} native:{param}");
        if (AudioDeviceInfo.Parse(param) is { } info)
        {
            Refresh();
            if (info.deviceType != AudioDeviceType.Internal)
                tell(info);
        }

        // The system may name the new way of the sound a moment late.
        Async.Call(Refresh, 1, refreshId);
    }

    private void Refresh() => currentDeviceInfo = audioDevice.GetInfo();
}
