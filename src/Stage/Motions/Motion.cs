using Stage.Nodes;
using Stage.Tweens;

namespace Stage.Motions;

/// <summary>A short named animation: values that follow curves, and calls on the way.</summary>
/// <remarks>Tracks get the player's own node, so one motion serves every copy of a template.</remarks>
public sealed class Motion(string name, float length = 0)
{
    private readonly List<(Action<Node, float> Set, Curve Curve)> tracks = [];
    private readonly List<(float Time, string Event)> events = [];

    public string Name { get; } = name;

    /// <summary>Seconds; at least as long as the longest track.</summary>
    public float Length { get; private set; } = length;

    public bool Loops { get; private set; }

    /// <summary>Played next when this one has ended.</summary>
    public string? Next { get; private set; }

    internal IReadOnlyList<(float Time, string Event)> Events => events;

    /// <summary>A value that follows a curve over the motion's seconds.</summary>
    public Motion Track(Curve curve, Action<Node, float> set)
    {
        tracks.Add((set, curve));
        Length = Math.Max(Length, curve.Duration);
        return this;
    }

    /// <summary>A value through points of time and value, smooth between them.</summary>
    public Motion Track(Action<Node, float> set, params (float Time, float Value)[] points) => Track(new Curve(points), set);

    public Motion Event(float time, string name)
    {
        events.Add((time, name));
        Length = Math.Max(Length, time);
        return this;
    }

    public Motion Looped()
    {
        Loops = true;
        return this;
    }

    public Motion Then(string next)
    {
        Next = next;
        return this;
    }

    internal void Pose(Node node, float time)
    {
        foreach (var (set, curve) in tracks)
            set(node, curve.At(time));
    }
}
