namespace Game.Analytics;

// The outputs that players listen with.
public partial class AnalyticsHelper
{
    public void LogAudioDeviceConnect(AudioDeviceInfo? info) => LogAudioDevice("extaudio_connect", info);

    public void LogAudioDeviceDisconnect(AudioDeviceInfo? info) => LogAudioDevice("extaudio_disconnect", info);

    private void LogAudioDevice(string name, AudioDeviceInfo? info)
    {
        if (info is not null)
            Count(name, ("type", info.deviceType.ToEventString()), ("name", info.deviceName), ("raw_type", info.deviceRawType));
    }
}
