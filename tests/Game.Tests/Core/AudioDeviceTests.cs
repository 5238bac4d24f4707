/*
 * Checks how audio devices are described, classified and announced. A description is a name and a
 * type parted by a semicolon, which AudioDeviceInfo.Parse turns into a record or null. The
 * detector is driven through a fake device whose events and current description the test sets by
 * hand.
 */
using Game.Core;

namespace Game.Tests.Core;

public sealed class AudioDeviceTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// An emoji in the name becomes one question mark. A type that is not recognised, or is written
    /// in lower case, still gives a record of kind Unknown, whereas a text without exactly two
    /// parts gives null.
    /// </summary>
    [Theory]
    [InlineData("Buds 🎧;TYPE_BLUETOOTH_A2DP", AudioDeviceType.Bluetooth, "Buds ?")]
    [InlineData("Ears;TYPE_HEARING_AID", AudioDeviceType.Unknown, "Ears")]
    [InlineData("Cans;type_wired_headset", AudioDeviceType.Unknown, "Cans")]
    [InlineData("a;b;TYPE_HDMI", null, null)]
    [InlineData("TYPE_HDMI", null, null)]
    public void Descriptions_name_a_kind(string text, AudioDeviceType? type, string? name)
    {
        var info = AudioDeviceInfo.Parse(text);
        (info?.deviceType, info?.deviceName).ShouldBe((type, name));
    }

    /// <summary>
    /// Parse refuses a text with two semicolons, so Describe must deal with the one inside "Radio;
    /// loud" for a record to come back.
    /// </summary>
    [Theory]
    [InlineData("USB Audio Device", AudioDeviceType.Wire)]
    [InlineData("Built-in Audio Analog Stereo", AudioDeviceType.Internal)]
    [InlineData("Radio; loud", AudioDeviceType.Unknown)]
    public void A_desktop_device_is_known_by_its_name(string name, AudioDeviceType type) =>
        AudioDeviceInfo.Parse(AudioDeviceDesktop.Describe(name))!.deviceType.ShouldBe(type);

    [Fact]
    public void Only_devices_that_the_player_plugs_in_are_told_of()
    {
        var system = new System();
        var told = new List<string>();
        var detector = AudioDeviceDetector.Instance;
        detector.audioDevice = system;
        detector.OnAudioDeviceAdded += info => told.Add("+" + info.deviceName);
        detector.OnAudioDeviceRemoved += info => told.Add("-" + info.deviceName);
        detector.RegisterAudioDeviceEvents();
        // The fake adds handlers on each registration, so a second one that got through would list
        // each device twice.
        detector.RegisterAudioDeviceEvents();

        system.Added("Cans;TYPE_WIRED_HEADSET");
        system.Removed("Cans;TYPE_WIRED_HEADSET");
        system.Added("Box;TYPE_BUILTIN_SPEAKER");
        told.ShouldBe(["+Cans", "-Cans"]);

        // No event is raised here; the detector has to come upon the new description by itself
        // within 1.1 seconds.
        system.Now = "Late;TYPE_HDMI";
        stage.Seconds(1.1);
        detector.GetInfo()!.deviceName.ShouldBe("Late");
    }

    private sealed class System : IAudioDevice
    {
        /// <summary>
        /// Both stay null until RegisterEvents has run, so the test must register before it raises
        /// either.
        /// </summary>
        public Action<string> Added = null!, Removed = null!;
        public string Now = "";

        public void RegisterEvents(Action<string> added, Action<string> removed)
        {
            Added += added;
            Removed += removed;
        }

        public AudioDeviceInfo? GetInfo() => AudioDeviceInfo.Parse(Now);
    }
}
