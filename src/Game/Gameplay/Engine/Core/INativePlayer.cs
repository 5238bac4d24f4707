namespace Game.Gameplay.Engine;

/// <summary>A player of the app's own platform that can play a file faster with its pitch kept. The entry points keep that library's names.</summary>
public interface INativePlayer
{
    void SetLogFunc(Action<string> log);
    void VerboseLog();
    void Init2(int sampleRate, int framesPerBuffer);

    /// <returns>Fields between bars, or a text that begins with "error|".</returns>
    string? DetectBeat(string path);
    void OpenFile(string path);
    void CloseFile();
    void SetVolume(float volume);
    void SetPreservePitch(bool preserve);
    void SetPlayingSpeed(float speed);

    /// <returns>Seconds; 0 while nothing is open.</returns>
    float GetDuration();
    bool IsFileOpenOK();
    bool IsOpeningFile();
    bool IsOpenFileError();
    bool IsPlaying();
    float GetPlayingPosition();
    void Seek(float seconds);
    void OnBackground();
    void OnForeground();
    void Play();
    void Pause();
    void TogglePlayPause();
    void SetPlayPause(bool play);
}
