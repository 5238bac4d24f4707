using Stage.Frame;
using Stage.Nodes;

namespace Stage.Clips;

/// <summary>Plays the named clips of a node, by name or when a trigger, a flag or a number says so.</summary>
public sealed class ClipPlayer : Component
{
    private readonly Dictionary<string, Clip> clips = [];
    private readonly Dictionary<string, string> triggers = [];
    private readonly Dictionary<string, (string? On, string? Off)> flagClips = [];
    private readonly Dictionary<string, Action<Node, float>> numberTracks = [];
    private readonly Dictionary<string, bool> flags = [];
    private readonly Dictionary<string, float> numbers = [];
    private double time;

    /// <summary>An event of the playing clip was passed.</summary>
    public event Action<string>? Passed;

    /// <summary>A clip ran to its end; looped ones never do.</summary>
    public event Action<string>? Ended;

    /// <summary>The clip that plays or that was played last.</summary>
    public Clip? Current { get; private set; }

    public bool IsPlaying { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game time stands still.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>Seconds into the current clip.</summary>
    public float Position => (float)time;

    /// <summary>Adds a clip. A trigger of the same name plays it.</summary>
    public ClipPlayer AddClip(Clip clip)
    {
        clips[clip.Name] = clip;
        triggers.TryAdd(clip.Name, clip.Name);
        return this;
    }

    public ClipPlayer OnTrigger(string trigger, string clip)
    {
        triggers[trigger] = clip;
        return this;
    }

    public ClipPlayer OnFlag(string flag, string? on, string? off = null)
    {
        flagClips[flag] = (on, off);
        return this;
    }

    /// <summary>A number that poses the node directly.</summary>
    public ClipPlayer OnNumber(string number, Action<Node, float> set)
    {
        numberTracks[number] = set;
        return this;
    }

    public bool Has(string clip) => clips.ContainsKey(clip);

    /// <summary>Plays from the start, or from a part of the clip between 0 and 1. An unknown name is reported and changes nothing.</summary>
    public void Play(string name, float from = 0)
    {
        if (!clips.TryGetValue(name, out var clip))
        {
            Fault.Report(this, new KeyNotFoundException($"No clip is named \"{name}\"."));
            return;
        }
        Current = clip;
        time = from * clip.Length;
        IsPlaying = true;
        clip.Pose(Node, (float)time);
        if (from == 0)
            Pass(-1, 0);
    }

    public void Trigger(string name)
    {
        if (triggers.TryGetValue(name, out var clip))
            Play(clip);
    }

    public void Set(string flag, bool value)
    {
        if (flags.TryGetValue(flag, out var old) && old == value)
            return;
        flags[flag] = value;
        if (flagClips.TryGetValue(flag, out var reaction) && (value ? reaction.On : reaction.Off) is { } clip)
            Play(clip);
    }

    public void Set(string number, float value)
    {
        numbers[number] = value;
        if (numberTracks.TryGetValue(number, out var set))
            set(Node, value);
    }

    public bool Flag(string name) => flags.GetValueOrDefault(name);

    public float Number(string name) => numbers.GetValueOrDefault(name);

    /// <summary>Poses the node as the clip has it at a part of its length between 0 and 1, without playing.</summary>
    public void Pose(string name, float at)
    {
        if (!clips.TryGetValue(name, out var clip))
            return;
        Current = clip;
        time = at * clip.Length;
        IsPlaying = false;
        clip.Pose(Node, (float)time);
    }

    public void Rewind()
    {
        if (Current != null)
            Pose(Current.Name, 0);
    }

    public void Stop() => IsPlaying = false;

    protected override void Update()
    {
        if (!IsPlaying || Current is not { } clip)
            return;
        var before = time;
        time += (IsRealTime ? Time.RealDelta : Time.Delta) * Speed;
        var isAtEnd = Speed >= 0 ? time >= clip.Length : time <= 0;
        if (!isAtEnd)
        {
            clip.Pose(Node, (float)time);
            Pass(before, time);
            return;
        }

        if (clip is { Loops: true, Length: > 0 })
        {
            Pass(before, clip.Length);
            time = (time % clip.Length + clip.Length) % clip.Length;
            clip.Pose(Node, (float)time);
            if (IsPlaying && Current == clip)
                Pass(-1, time);
            return;
        }
        time = Speed >= 0 ? clip.Length : 0;
        IsPlaying = false;
        clip.Pose(Node, (float)time);
        Pass(before, time);
        Ended?.Invoke(clip.Name);
        if (clip.Next != null && !IsPlaying && Current == clip)
            Play(clip.Next);
    }

    private void Pass(double from, double to)
    {
        var clip = Current!;
        foreach (var (at, name) in clip.Events)
        {
            if (at > from && at <= to && Current == clip)
                Passed?.Invoke(name);
        }
    }
}
