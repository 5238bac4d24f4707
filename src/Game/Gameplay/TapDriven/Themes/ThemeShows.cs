using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>What passes behind the lanes of some themes now and then.</summary>
internal static class ThemeShows
{
    private const int Order = LaneOrder.Lanes - 2;

    /// <summary>Beside the screen, whose half is 5.4 wide.</summary>
    private const float Outside = 8;

    /// <summary>A ball jumps along the beach.</summary>
    public static MotionPlayer Ball(Node theme)
    {
        var ball = theme.Picture("Ball", "stage/ball", Order).Node;
        ball.LocalPosition = new Vector3(-Outside, -3, 0);
        return ball.Add<MotionPlayer>().AddMotion(new Motion("Ball")
            .Track(static (node, x) => node.LocalPosition = node.LocalPosition with { X = x }, (0, -Outside), (5, Outside))
            .Track(static (node, part) => node.LocalPosition = node.LocalPosition with { Y = -3 + 2.2f * MathF.Abs(MathF.Sin(part * MathF.PI)) }, (0, 0), (5, 5))
            .Track(static (node, turn) => node.LocalAngle = turn, (0, 0), (5, -540)));
    }

    /// <summary>Three planes fly over, side by side.</summary>
    public static MotionPlayer Planes(Node theme)
    {
        var flight = new Node("Planes", theme) { LocalPosition = new Vector3(-Outside, 4, 0), LocalAngle = 12 };
        foreach (var place in (Vector3[])[new(0.8f, 0, 0), new(-0.4f, 0.9f, 0), new(-0.4f, -0.9f, 0)])
            flight.Picture("Plane", "stage/plane", Order).Node.LocalPosition = place;
        return flight.Add<MotionPlayer>().AddMotion(new Motion("Planes")
            .Track(static (node, x) => node.LocalPosition = new Vector3(x, 5 + x * 0.21f, 0), (0, -Outside), (3.5f, Outside)));
    }

    /// <summary>The goal beyond the lanes shines while it is cheered.</summary>
    public static (SpriteRenderer Picture, MotionPlayer Motion) Goal(Node theme)
    {
        var goal = theme.Picture("Goal", "stage/goal", Order);
        goal.Node.LocalPosition = new Vector3(0, -0.2f, 0);
        return (goal, goal.Add<MotionPlayer>().AddMotion(new Motion("Goal")
            .Track((_, alpha) => goal.Alpha = alpha, (0, 0.1f), (0.2f, 0.7f), (0.6f, 0.3f), (1, 0.1f)).Looped()));
    }
}
