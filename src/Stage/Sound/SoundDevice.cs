using Stage.Platform;

namespace Stage.Sound;

/// <summary>
/// Where all sound goes: the system's sound card, a silent stand-in that keeps time where there is none, or a device that only
/// moves when it is told to, for tests and for playing songs faster than real time.
/// </summary>
public sealed class SoundDevice : IDisposable
{
    private const int UsualRate = 48000;

    private readonly Func<long> time;
    private readonly DeviceClock clock;
    private AudioOutput? card;
    private SilentOutput? silence;
    private OfflineOutput? offline;
    private long nextLook;

    private SoundDevice(Func<long> time, int rate)
    {
        this.time = time;
        Rate = rate;
        clock = new DeviceClock(rate);
    }

    internal delegate void Fill(Span<float> samples, long heard);

    /// <summary>
    /// Where the game's sources play. A program with a window sets it to an opened device; without one, songs play in step with the
    /// frames, however fast those run.
    /// </summary>
    public static SoundDevice Current
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            CurrentReplaced?.Invoke();
        }
    } = FollowFrames();

    /// <summary>Tells the voices of the former <see cref="Current"/> to go on where the game is heard now.</summary>
    internal static event Action? CurrentReplaced;

    /// <summary>Raised by <see cref="Update"/> with the new name when the sound moves to another device.</summary>
    public event Action<string>? NameChanged;

    /// <summary>The device's name as the system gives it; empty while there is none.</summary>
    public string Name { get; private set; } = "";

    /// <summary>Frames a second.</summary>
    public int Rate { get; }

    /// <summary>Seconds from mixing a sound to hearing it, as far as the system tells.</summary>
    public double Latency => card?.Latency ?? 0;

    internal Mixer Mixer { get; } = new();

    /// <summary>Opens the system's device. Never fails: without a card the game plays on in silence.</summary>
    public static SoundDevice Open()
    {
        Task.Run(Rehearse);
        var card = AudioOutput.TryOpen(rate: null, out var problem);
        var device = new SoundDevice(() => PlatformClock.Now, card?.Rate ?? UsualRate);
        device.Connect(card, problem);
        device.Name = card?.Name ?? "";
        return device;
    }

    /// <summary>A device that plays what the given clock (in nanoseconds) has made due, whenever <see cref="Update"/> is called.</summary>
    /// <param name="listener">Gets everything that is played, left and right taking turns.</param>
    public static SoundDevice Offline(Func<long> time, int rate = UsualRate, Action<ReadOnlySpan<float>>? listener = null)
    {
        var device = new SoundDevice(time, rate);
        device.offline = new OfflineOutput(device.Mixer, rate, time(), listener);
        device.clock.Set(0, time());
        return device;
    }

    /// <summary>Leaves all voices behind, for an empty stage.</summary>
    internal static void Reset()
    {
        CurrentReplaced = null;
        MixerGroup.Solo = null;
        Current = FollowFrames();
    }

    /// <summary>A new offline device on the frames' own real time.</summary>
    public static SoundDevice FollowFrames() => Offline(static () => (long)(Frame.Time.RealNow * PlatformClock.Second));

    /// <summary>Call once a frame: notices a changed device, and moves an offline one up to its clock.</summary>
    public void Update()
    {
        var now = time();
        if (offline != null)
        {
            offline.CatchUp(now);
        }
        else if (now >= nextLook)
        {
            nextLook = now + PlatformClock.Second;
            Look();
        }
    }

    public void Dispose()
    {
        card?.Dispose();
        silence?.Dispose();
    }

    internal SongClock CreateClock(Timeline timeline) => new(clock, timeline, time);

    /// <summary>
    /// Plays a little into the void, so that everything the sound thread needs is compiled before the first note: compiling then
    /// would tear a hole into it.
    /// </summary>
    private static void Rehearse()
    {
        long now = 0;
        using var stage = Offline(() => now);
        var group = new MixerGroup("rehearsal");
        group.SetFloat("pitch", 0.8f);
        var clip = new Clip("rehearsal", 2, 44100, 44100);
        clip.Write(0, [.. Enumerable.Range(0, 2 * clip.Frames).Select(i => MathF.Sin(i * i))]);
        using var plain = new Voice(stage) { Clip = clip };
        using var stretched = new Voice(stage) { Clip = clip, Speed = 1.25f, Group = group };
        plain.Play();
        stretched.Play();
        for (var block = 0; block < 30; block++)
        {
            now += 10 * PlatformClock.Millisecond;
            stage.Update();
        }

        stretched.Frame = 100;
        plain.Stop();
        now += 10 * PlatformClock.Millisecond;
        stage.Update();
    }

    /// <summary>For an output whose requests come at uneven times.</summary>
    internal void FillFollowing(Span<float> samples, long heard)
    {
        SkipMissed(samples, heard);
        clock.Follow(Mixer.Frames, samples.Length / 2, heard);
        Mixer.Mix(samples);
    }

    /// <summary>For an output that knows the moment exactly.</summary>
    private void FillExactly(Span<float> samples, long heard)
    {
        SkipMissed(samples, heard);
        clock.Set(Mixer.Frames, heard);
        Mixer.Mix(samples);
    }

    /// <summary>After an output stood still or was replaced, the song goes on where it would be by now.</summary>
    private void SkipMissed(Span<float> unused, long heard)
    {
        for (var missed = clock.Missed(Mixer.Frames, heard); missed > 0; missed -= unused.Length / 2)
            Mixer.Mix(unused);
    }

    private void Connect(AudioOutput? found, string problem)
    {
        card = found;
        if (card != null)
        {
            silence?.Dispose();
            silence = null;
            card.Start(FillFollowing);
        }
        else if (silence == null)
        {
            Log.Info("sound", $"No sound device, playing in silence: {problem}");
            silence = new SilentOutput(Rate, time, FillExactly);
        }
    }

    /// <summary>Sees where the sound goes now, and finds it another way when that is nowhere.</summary>
    private void Look()
    {
        var devicesChanged = AudioOutput.TakeDevicesChanged();
        if (card?.IsLost() ?? (devicesChanged || AudioOutput.HasServer))
        {
            card?.Dispose();
            Connect(AudioOutput.TryOpen(Rate, out var problem), problem);
        }

        var name = card?.Name ?? "";
        if (name == Name)
            return;
        Name = name;
        Frame.Fault.Raise(NameChanged, name);
    }
}
