namespace Game.Analytics;

public partial class AnalyticsHelper
{
    public void LogAudioDeviceConnect(AudioDeviceInfo? info) => LogAudioDevice("extaudio_connect", info);

    public void LogAudioDeviceDisconnect(AudioDeviceInfo? info) => LogAudioDevice("extaudio_disconnect", info);

    /// <summary>Kind and name of the device that plays now.</summary>
    public string GetAudioDeviceInfo() =>
        AudioDeviceDetector.Instance.GetInfo() is { } info ? $"{info.deviceType.ToEventString()}.{info.deviceName}" : "unknown.Unknown";

    private void LogAudioDevice(string name, AudioDeviceInfo? info)
    {
        if (info is not null)
            LogNormalAnalyticMultipleKeyValue(name, "type", info.deviceType.ToEventString(), "name", info.deviceName, "raw_type", info.deviceRawType, "accumulated_count", CountBefore(name));
    }
}
