using System.Numerics;
using Stage.Nodes;

namespace Stage.Tweens;

/// <summary>Moving, turning and scaling nodes.</summary>
public static class NodeTweens
{
    public static Tween MoveTo(this Node node, Vector3 end, float seconds, bool snap = false) =>
        Tween.To(node, () => node.Position, value => node.Position = Snapped(value, snap), end, seconds, Vector3.Lerp);

    public static Tween MoveLocalTo(this Node node, Vector3 end, float seconds, bool snap = false) =>
        Tween.To(node, () => node.LocalPosition, value => node.LocalPosition = Snapped(value, snap), end, seconds, Vector3.Lerp);

    public static Tween MoveXTo(this Node node, float end, float seconds) =>
        Tween.To(node, () => node.Position.X, value => node.Position = node.Position with { X = value }, end, seconds, float.Lerp);

    public static Tween MoveYTo(this Node node, float end, float seconds) =>
        Tween.To(node, () => node.Position.Y, value => node.Position = node.Position with { Y = value }, end, seconds, float.Lerp);

    public static Tween MoveLocalXTo(this Node node, float end, float seconds) =>
        Tween.To(node, () => node.LocalPosition.X, value => node.LocalPosition = node.LocalPosition with { X = value }, end, seconds, float.Lerp);

    public static Tween MoveLocalYTo(this Node node, float end, float seconds) =>
        Tween.To(node, () => node.LocalPosition.Y, value => node.LocalPosition = node.LocalPosition with { Y = value }, end, seconds, float.Lerp);

    public static Tween ScaleTo(this Node node, Vector2 end, float seconds) =>
        Tween.To(node, () => node.LocalScale, value => node.LocalScale = value, end, seconds, Vector2.Lerp);

    public static Tween ScaleTo(this Node node, float end, float seconds) => node.ScaleTo(new Vector2(end), seconds);

    /// <summary>Turns by the plain difference of the angles; 360 more is a full turn.</summary>
    public static Tween TurnTo(this Node node, float degrees, float seconds) =>
        Tween.To(node, () => node.LocalAngle, value => node.LocalAngle = value, degrees, seconds, float.Lerp);

    /// <summary>Hops to a place in so many arcs of the given height.</summary>
    public static Tween JumpLocalTo(this Node node, Vector3 end, float height, int jumps, float seconds)
    {
        Vector3 start = default;
        return Tween.Number(0, 1, seconds, t =>
            {
                var arc = t * jumps % 1;
                node.LocalPosition = Vector3.Lerp(start, end, t) + new Vector3(0, 4 * height * arc * (1 - arc), 0);
            }, node)
            .OnStart(() => start = node.LocalPosition)
            .Ease(Ease.Linear);
    }

    /// <summary>Passes smoothly through all points, beginning where the node is.</summary>
    public static Tween MoveAlong(this Node node, IReadOnlyList<Vector3> points, float seconds, bool local = false)
    {
        var path = new Vector3[points.Count + 1];
        for (var i = 0; i < points.Count; i++)
            path[i + 1] = points[i];
        return Tween.Number(0, 1, seconds, t =>
            {
                var place = OnPath(path, t);
                if (local)
                    node.LocalPosition = place;
                else
                    node.Position = place;
            }, node)
            .OnStart(() => path[0] = local ? node.LocalPosition : node.Position);
    }

    /// <summary>Shakes around where the node is, ever less, and ends there.</summary>
    public static Tween Shake(this Node node, float seconds, float strength, int swings = 10)
    {
        Vector3 start = default;
        var random = new Random(swings);
        return Tween.Number(0, 1, seconds, t =>
            {
                var angle = MathF.Floor(t * swings) * 2.4f + random.NextSingle() * 0.5f;
                var reach = strength * (1 - t) * MathF.Sin(t * swings % 1 * MathF.PI);
                node.LocalPosition = start + new Vector3(MathF.Cos(angle) * reach, MathF.Sin(angle) * reach, 0);
            }, node)
            .OnStart(() => start = node.LocalPosition)
            .Ease(Ease.Linear);
    }

    private static Vector3 OnPath(Vector3[] path, float t)
    {
        // The curve's own sum may miss the last point by a rounding.
        if (t == 1)
            return path[^1];
        var sections = path.Length - 1;
        var at = Math.Clamp(t, 0, 1) * sections;
        var i = Math.Min((int)at, sections - 1);
        var s = at - i;
        var (before, from, to, after) = (path[Math.Max(i - 1, 0)], path[i], path[i + 1], path[Math.Min(i + 2, sections)]);
        return 0.5f * (2 * from + (to - before) * s + (2 * before - 5 * from + 4 * to - after) * s * s
            + (3 * from - before - 3 * to + after) * s * s * s);
    }

    private static Vector3 Snapped(Vector3 value, bool snap) =>
        snap ? new Vector3(MathF.Round(value.X), MathF.Round(value.Y), MathF.Round(value.Z)) : value;
}
