using Stage.Nodes;

namespace Stage.Sound;

/// <summary>Plays a clip for its node. Hiding the node stops the sound.</summary>
public sealed class AudioSource : Component
{
    // A copy of the node gets the settings below and makes a voice of its own from them.
    private readonly Lazy<Voice> voice;
    private Clip? clip;
    private MixerGroup? group;
    private float volume = 1;
    private float speed = 1;
    private bool isMuted;
    private bool isLooping;

    public AudioSource() => voice = new Lazy<Voice>(MakeVoice);

    /// <summary>Starts by itself each time the node is shown.</summary>
    public bool PlaysWhenShown { get; set; }

    /// <summary>Another clip stops what plays.</summary>
    public Clip? Clip
    {
        get => clip;
        set
        {
            clip = value;
            if (voice.IsValueCreated)
                voice.Value.Clip = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            if (voice.IsValueCreated)
                voice.Value.Volume = volume;
        }
    }

    public bool IsMuted
    {
        get => isMuted;
        set
        {
            isMuted = value;
            if (voice.IsValueCreated)
                voice.Value.IsMuted = value;
        }
    }

    public bool IsLooping
    {
        get => isLooping;
        set
        {
            isLooping = value;
            if (voice.IsValueCreated)
                voice.Value.IsLooping = value;
        }
    }

    /// <summary>Tempo and tone together; the "pitch" of the <see cref="Group"/> can bring the tone back.</summary>
    public float Speed
    {
        get => speed;
        set
        {
            speed = value;
            if (voice.IsValueCreated)
                voice.Value.Speed = value;
        }
    }

    /// <summary>The mixer group that it plays through, or null for none.</summary>
    public MixerGroup? Group
    {
        get => group;
        set
        {
            group = value;
            if (voice.IsValueCreated)
                voice.Value.Group = value;
        }
    }

    public bool IsPlaying => voice.IsValueCreated && voice.Value.IsPlaying;

    /// <summary>Seconds of the clip; setting it moves there at once, playing or not.</summary>
    public double Time
    {
        get => voice.Value.Time;
        set => voice.Value.Time = value;
    }

    /// <summary>The same place as a frame of the clip, exactly.</summary>
    public int Frame
    {
        get => voice.Value.Frame;
        set => voice.Value.Frame = value;
    }

    /// <summary>What the player hears of it, for any moment: the clock that a song is played by.</summary>
    public SongClock Clock => voice.Value.Clock;

    /// <summary>Goes on from a pause, else starts at <see cref="Time"/>; a source that is playing starts anew.</summary>
    public void Play() => PlayDelayed(0);

    /// <summary>Plays after some seconds, which its clock counts as time before the start.</summary>
    public void PlayDelayed(double seconds)
    {
        if (IsLive)
            voice.Value.PlayDelayed(seconds);
        else
            Log.Warning("sound", $"{this} is hidden and plays nothing.");
    }

    public void Pause() => voice.Value.Pause();

    public void Unpause() => voice.Value.Unpause();

    /// <summary>Ends the sound and goes back to the clip's start.</summary>
    public void Stop() => voice.Value.Stop();

    /// <inheritdoc cref="Voice.ReadSpectrum"/>
    public void ReadSpectrum(Span<float> bins) => voice.Value.ReadSpectrum(bins);

    protected override void Enabled()
    {
        // Made now, so that the first sound in play allocates nothing.
        var ready = voice.Value;
        if (PlaysWhenShown)
            ready.Play();
    }

    protected override void Disabled() => voice.Value.Stop();

    protected override void Destroyed()
    {
        if (voice.IsValueCreated)
            voice.Value.Dispose();
    }

    private Voice MakeVoice() =>
        new(SoundDevice.Current) { Clip = clip, Volume = volume, IsMuted = isMuted, IsLooping = isLooping, Speed = speed, Group = group };
}
