/*
 * Follows the audio device while the panel shows: Shown subscribes to the detector, Hidden
 * unsubscribes, and the two handlers write into logs, which Draw prints below the present device.
 * The text survives hiding, but what happens meanwhile is not noted.
 */
using Game.Analytics;
using Game.LiveOps;
using Stage.Device;

namespace Game.DevTools;

/// <summary>The device that plays the sound, with all that come and go, and the ids by which services know this installation.</summary>
public sealed class DevicePanel : ToolPanel
{
    private string logs = "";

    public override string Title => "Device";

    public override void Shown()
    {
        AudioDeviceDetector.Instance.RegisterAudioDeviceEvents();
        // Each subscription needs its removal in Hidden, or showing the panel again would log each
        // event twice.
        AudioDeviceDetector.Instance.OnAudioDeviceAdded += OnAudioDeviceAdded;
        AudioDeviceDetector.Instance.OnAudioDeviceRemoved += OnAudioDeviceRemoved;
    }

    public override void Hidden()
    {
        AudioDeviceDetector.Instance.OnAudioDeviceAdded -= OnAudioDeviceAdded;
        AudioDeviceDetector.Instance.OnAudioDeviceRemoved -= OnAudioDeviceRemoved;
    }

    public override void Draw(Gui gui)
    {
        gui.Heading("Sound");
        gui.Text(AudioDeviceDetector.Instance.GetInfo() is { } device ? $"{device.deviceName}\n{device.deviceType.ToEventString()}\n{device.deviceRawType}" : "No device: songs play in silence.");
        gui.Text(logs, Palette.QuietText);
        gui.Heading("Ids; a tap copies");
        foreach (var (name, id) in ((string, string)[])[("Installation", AnalyticsHelper.Instance.GetAppsFlyerId()), ("Push", PushMessageService.GetToken)])
            if (gui.Button($"{name}: {id}")) Clipboard.Text = id;
    }

    /// <summary>
    /// The newest line goes in front: if A is added and then B removed, B stands above A.
    /// </summary>
    private void OnAudioDeviceAdded(AudioDeviceInfo info) => logs = $"\n-Device Added: {info}{logs}";

    private void OnAudioDeviceRemoved(AudioDeviceInfo info) => logs = $"\n-Device Removed: {info}{logs}";
}
