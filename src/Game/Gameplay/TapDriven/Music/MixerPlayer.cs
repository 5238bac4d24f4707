using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Sound;

namespace Game.Gameplay.TapDriven;

/// <summary>Plays a song's file through the game's own mixer, for engines that expect the platform to do it.</summary>
public sealed class MixerPlayer : Component, INativePlayer
{
    private readonly MixerGroup group = new("song");
    private float speed = 1;
    private bool keepsPitch, wasPlaying;

    public AudioSource Source { get; private set; } = null!;

    public void SetLogFunc(Action<string> log) { }

    public void VerboseLog() { }

    public void Init2(int sampleRate, int framesPerBuffer) { }

    /// <summary>Nothing here listens for beats.</summary>
    public string? DetectBeat(string path) => null;

    public void OpenFile(string path)
    {
        CloseFile();
        try
        {
            Source.Clip = Clip.Open(Path.GetFileName(path), File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            IsFailed = true;
            LogV2.LogError($"{Path.GetFileName(path)} does not play: {e.Message}");
        }
    }

    public void CloseFile()
    {
        IsFailed = false;
        Source.Stop();
        Source.Clip = null;
    }

    public void SetVolume(float volume) => Source.Volume = volume;

    public void SetPreservePitch(bool preserve)
    {
        keepsPitch = preserve;
        Tune();
    }

    public void SetPlayingSpeed(float speed)
    {
        this.speed = speed;
        Tune();
    }

    public float GetDuration() => (float)(Source.Clip?.Length ?? 0);

    public bool IsFileOpenOK() => Source.Clip != null;

    public bool IsOpeningFile() => false;

    public bool IsOpenFileError() => IsFailed;

    public bool IsPlaying() => Source.IsPlaying;

    public float GetPlayingPosition() => (float)Source.Time;

    public void Seek(float seconds) => Source.Time = seconds;

    public void OnBackground()
    {
        wasPlaying = IsPlaying();
        Pause();
    }

    public void OnForeground()
    {
        if (wasPlaying) Play();
        wasPlaying = false;
    }

    public void Play()
    {
        if (!Source.IsPlaying) Source.Play();
    }

    public void Pause() => Source.Pause();

    public void TogglePlayPause() => SetPlayPause(!IsPlaying());

    public void SetPlayPause(bool play)
    {
        if (play) Play();
        else Pause();
    }

    /// <summary>The file could not be read.</summary>
    private bool IsFailed { get; set; }

    /// <summary>Takes the place of the platform's player for as long as its scene is there.</summary>
    protected override void Created()
    {
        Source = Node.Add<AudioSource>();
        SP.Reset(this);
    }

    protected override void Destroyed()
    {
        if (SP.Player == this) SP.Reset();
    }

    /// <summary>The source's speed raises the tone with the tempo; the group brings the tone back.</summary>
    private void Tune()
    {
        Source.Speed = speed;
        Source.Group = keepsPitch && speed != 1 ? group : null;
        group.SetFloat("pitch", 1 / speed);
    }
}
