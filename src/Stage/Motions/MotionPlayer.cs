using Stage.Frame;
using Stage.Nodes;

namespace Stage.Motions;

/// <summary>Plays the named motions of a node, by name or when a trigger, a flag or a number says so.</summary>
public sealed class MotionPlayer : Component
{
    private readonly Dictionary<string, Motion> motions = [];
    private readonly Dictionary<string, string> triggers = [];
    private readonly Dictionary<string, (string? On, string? Off)> flagMotions = [];
    private readonly Dictionary<string, Action<Node, float>> numberTracks = [];
    private readonly Dictionary<string, bool> flags = [];
    private double time;

    /// <summary>An event of the playing motion was passed.</summary>
    public event Action<string>? Passed;

    /// <summary>A motion ran to its end; looped ones never do.</summary>
    public event Action<string>? Ended;

    /// <summary>The motion that plays or that was played last.</summary>
    public Motion? Current { get; private set; }

    public bool IsPlaying { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game time stands still.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>Seconds into the current motion.</summary>
    public float Position => (float)time;

    /// <summary>Adds a motion. A trigger of the same name plays it.</summary>
    public MotionPlayer AddMotion(Motion motion)
    {
        motions[motion.Name] = motion;
        triggers.TryAdd(motion.Name, motion.Name);
        return this;
    }

    public MotionPlayer OnTrigger(string trigger, string motion)
    {
        triggers[trigger] = motion;
        return this;
    }

    public MotionPlayer OnFlag(string flag, string? on, string? off = null)
    {
        flagMotions[flag] = (on, off);
        return this;
    }

    /// <summary>A number that poses the node directly.</summary>
    public MotionPlayer OnNumber(string number, Action<Node, float> set)
    {
        numberTracks[number] = set;
        return this;
    }

    public bool Has(string motion) => motions.ContainsKey(motion);

    /// <summary>Plays from the start, or from a part of the motion between 0 and 1. An unknown name is reported and changes nothing.</summary>
    public void Play(string name, float from = 0)
    {
        if (Find(name) is not { } motion)
            return;
        Current = motion;
        time = from * motion.Length;
        IsPlaying = true;
        motion.Pose(Node, (float)time);
        if (from == 0)
            Pass(-1, 0);
    }

    public void Trigger(string name)
    {
        if (triggers.TryGetValue(name, out var motion))
            Play(motion);
    }

    public void Set(string flag, bool value)
    {
        if (flags.TryGetValue(flag, out var old) && old == value)
            return;
        flags[flag] = value;
        if (flagMotions.TryGetValue(flag, out var reaction) && (value ? reaction.On : reaction.Off) is { } motion)
            Play(motion);
    }

    public void Set(string number, float value)
    {
        if (numberTracks.TryGetValue(number, out var set))
            set(Node, value);
    }

    /// <summary>Poses the node as the motion has it at a part of its length between 0 and 1, without playing.</summary>
    public void Pose(string name, float at)
    {
        if (Find(name) is not { } motion)
            return;
        Current = motion;
        time = at * motion.Length;
        IsPlaying = false;
        motion.Pose(Node, (float)time);
    }

    public void Rewind()
    {
        if (Current != null)
            Pose(Current.Name, 0);
    }

    public void Stop() => IsPlaying = false;

    /// <summary>Motions pose the node they are given, so all copies can share them.</summary>
    protected override void CopiedFrom(Component original)
    {
        var other = (MotionPlayer)original;
        CopyAll(other.motions, motions);
        CopyAll(other.triggers, triggers);
        CopyAll(other.flagMotions, flagMotions);
        CopyAll(other.numberTracks, numberTracks);

        static void CopyAll<T>(Dictionary<string, T> from, Dictionary<string, T> to)
        {
            foreach (var (name, value) in from)
                to[name] = value;
        }
    }

    protected override void Update()
    {
        if (!IsPlaying || Current is not { } motion)
            return;
        var before = time;
        time += (IsRealTime ? Time.RealDelta : Time.Delta) * Speed;
        var isAtEnd = Speed >= 0 ? time >= motion.Length : time <= 0;
        if (!isAtEnd)
        {
            motion.Pose(Node, (float)time);
            Pass(before, time);
            return;
        }

        if (motion is { Loops: true, Length: > 0 })
        {
            Pass(before, motion.Length);
            time = (time % motion.Length + motion.Length) % motion.Length;
            motion.Pose(Node, (float)time);
            if (IsPlaying && Current == motion)
                Pass(-1, time);
            return;
        }
        time = Speed >= 0 ? motion.Length : 0;
        IsPlaying = false;
        motion.Pose(Node, (float)time);
        Pass(before, time);
        Ended?.Invoke(motion.Name);
        if (motion.Next != null && !IsPlaying && Current == motion)
            Play(motion.Next);
    }

    private Motion? Find(string name)
    {
        if (motions.TryGetValue(name, out var motion))
            return motion;
        Fault.Report(this, new KeyNotFoundException($"No motion is named \"{name}\"."));
        return null;
    }

    private void Pass(double from, double to)
    {
        var motion = Current!;
        foreach (var (at, name) in motion.Events)
        {
            if (at > from && at <= to && Current == motion)
                Passed?.Invoke(name);
        }
    }
}
