namespace Stage.Sound;

/// <summary>
/// Plays one clip at a time. Used from the main thread; what is set shows at once here and is heard with the device's next block.
/// </summary>
public sealed class Voice : IDisposable
{
    public const int SpectrumBins = 256;

    private Latest<VoiceOrders> ordered = null!;
    private Latest<VoiceReport> reported = null!;
    private VoicePlayer player = null!;
    private VoiceOrders orders = new() { Volume = 1, Speed = 1 };
    private VoiceState state;
    private float volume = 1;
    private bool isMuted;
    private SpectrumReader? spectrum;

    public Voice(SoundDevice device)
    {
        Clock = Connect(device);
        if (device == SoundDevice.Current) SoundDevice.CurrentReplaced += Move;
    }

    /// <summary>What the player hears of this voice, for any moment.</summary>
    public SongClock Clock { get; private set; }

    /// <summary>Another clip stops the voice.</summary>
    public Clip? Clip
    {
        get => orders.Clip;
        set
        {
            if (value == orders.Clip)
                return;
            orders.Clip = value;
            Stop();
            // A song takes much memory: the last one must not linger in the orders of the past.
            ordered.WriteThrough(orders);
        }
    }

    public VoiceState State => state == VoiceState.Playing && HasEnded ? VoiceState.Stopped : state;

    public bool IsPlaying => State == VoiceState.Playing;

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            SendVolume();
        }
    }

    public bool IsMuted
    {
        get => isMuted;
        set
        {
            isMuted = value;
            SendVolume();
        }
    }

    public bool IsLooping
    {
        get => orders.IsLooping;
        set
        {
            orders.IsLooping = value;
            Send();
        }
    }

    /// <summary>Tempo and tone together; a <see cref="Group"/> can bring the tone back.</summary>
    public float Speed
    {
        get => orders.Speed;
        set
        {
            orders.Speed = Math.Clamp(value, 0.01f, 4);
            Send();
        }
    }

    public MixerGroup? Group
    {
        get => orders.Group;
        set
        {
            orders.Group = value;
            if (value != null)
                orders.Stretch ??= new TimeStretch();
            Send();
        }
    }

    /// <summary>The frame of the clip that is mixed next. Setting it lands on exactly that frame, playing or not.</summary>
    public int Frame
    {
        get
        {
            var report = reported.Read();
            if (report.Jump != orders.Jump)
                return orders.From;
            return report.HasEnded ? 0 : (int)report.Position;
        }
        set
        {
            Settle();
            Jump(value, 0);
        }
    }

    /// <summary>The same place in seconds of the clip.</summary>
    public double Time
    {
        get => orders.Clip is { } clip ? (double)Frame / clip.Rate : 0;
        set => Frame = orders.Clip is { } clip ? (int)Math.Round(Math.Clamp(value, 0, clip.Length) * clip.Rate) : 0;
    }

    /// <summary>Goes on from a pause, else starts at <see cref="Frame"/>; a voice that is playing starts anew.</summary>
    public void Play() => PlayDelayed(0);

    /// <summary>Plays after some seconds, which its clock counts as time before the start.</summary>
    public void PlayDelayed(double seconds)
    {
        if (orders.Clip == null)
            return;
        Settle();
        var from = state == VoiceState.Playing ? 0 : Frame;
        var goesOn = state == VoiceState.Paused && seconds <= 0;
        state = VoiceState.Playing;
        orders.IsRunning = true;
        if (goesOn)
            Send();
        else
            Jump(from, Math.Max(seconds, 0));
    }

    public void Pause()
    {
        if (!IsPlaying)
            return;
        state = VoiceState.Paused;
        orders.IsRunning = false;
        Send();
    }

    public void Unpause()
    {
        if (state == VoiceState.Paused)
            Play();
    }

    /// <summary>Ends the sound and goes back to the clip's start.</summary>
    public void Stop()
    {
        state = VoiceState.Stopped;
        orders.IsRunning = false;
        Jump(0, 0);
    }

    /// <summary>Measures how loud each of 256 bands of the first channel is, from low to high; a full tone gives 1. Volume does not count.</summary>
    public void ReadSpectrum(Span<float> bins)
    {
        if (spectrum == null)
        {
            spectrum = new SpectrumReader();
            player.Listener = spectrum.Samples;
        }

        if (IsPlaying)
            spectrum.Read(bins);
        else
            bins.Clear();
    }

    /// <summary>Ends the voice; its sound fades rather than breaks off.</summary>
    public void Dispose()
    {
        SoundDevice.CurrentReplaced -= Move;
        Clip = null;
        player.IsLeaving = true;
    }

    private SongClock Connect(SoundDevice device)
    {
        var timeline = new Timeline();
        (ordered, reported) = (new Latest<VoiceOrders>(), new Latest<VoiceReport>());
        player = new VoicePlayer(device.Rate, ordered, reported, timeline) { Listener = spectrum?.Samples };
        Send();
        device.Mixer.Add(player);
        return device.CreateClock(timeline);
    }

    /// <summary>What began before the sound was opened goes on there.</summary>
    private void Move()
    {
        Settle();
        var from = Frame;
        player.IsLeaving = true;
        Clock = Connect(SoundDevice.Current);
        Jump(from, 0);
    }

    private bool HasEnded
    {
        get
        {
            var report = reported.Read();
            return report.Jump == orders.Jump && report.HasEnded;
        }
    }

    /// <summary>Takes note of an end that came by itself, before anything else is ordered.</summary>
    private void Settle()
    {
        if (state != VoiceState.Playing || !HasEnded)
            return;
        state = VoiceState.Stopped;
        orders.IsRunning = false;
    }

    private void Jump(int from, double delay)
    {
        orders.From = Math.Clamp(from, 0, orders.Clip?.Frames ?? 0);
        orders.Delay = delay;
        Clock.Jump = ++orders.Jump;
        Send();
    }

    private void SendVolume()
    {
        orders.Volume = isMuted ? 0 : volume;
        Send();
    }

    private void Send() => ordered.Write(orders);
}
