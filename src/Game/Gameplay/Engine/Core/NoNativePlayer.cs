namespace Game.Gameplay.Engine;

/// <summary>Stands where the platform has no player of its own: nothing is ever open, and songs sound through the engine's source.</summary>
public sealed class NoNativePlayer : INativePlayer
{
    public void SetLogFunc(Action<string> log) { }
    public void VerboseLog() { }
    public void Init2(int sampleRate, int framesPerBuffer) { }
    public string? DetectBeat(string path) => null;
    public void OpenFile(string path) { }
    public void CloseFile() { }
    public void SetVolume(float volume) { }
    public void SetPreservePitch(bool preserve) { }
    public void SetPlayingSpeed(float speed) { }
    public float GetDuration() => 0;
    public bool IsFileOpenOK() => false;
    public bool IsOpeningFile() => false;
    public bool IsOpenFileError() => false;
    public bool IsPlaying() => false;
    public float GetPlayingPosition() => 0;
    public void Seek(float seconds) { }
    public void OnBackground() { }
    public void OnForeground() { }
    public void Play() { }
    public void Pause() { }
    public void TogglePlayPause() { }
    public void SetPlayPause(bool play) { }
}
