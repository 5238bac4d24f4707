namespace Game.Core;

/// <summary>The system's side of <see cref="AudioDeviceDetector"/>.</summary>
public interface IAudioDevice
{
    /// <summary>Begins to report changes, each with the device's text.</summary>
    void RegisterEvents(Action<string> added, Action<string> removed);

    /// <summary>The device that plays now; null when there is none.</summary>
    AudioDeviceInfo? GetInfo();
}
