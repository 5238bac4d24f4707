/*
 * Moves a node along a cubic curve while it scales to 1, then shows two bursts at the target in
 * turn. PlayAnimation first calls Init, which ends the earlier flight and returns the node to the
 * position stored in Created, and then runs Fly as a routine. Fly hides both bursts at its end and
 * calls onComplete last, so a flight that is stopped early never reports completion.
 */
using System.Collections;
using System.Numerics;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.World;

namespace Game.App;

/// <summary>Flies its node along a curve to a target, where two bursts follow each other.</summary>
public sealed class CurveMoveAnimation : Component
{
    private Vector3 beginPos;
    private Routine? running;

    public Node controlPoint1 { get; set; } = null!;

    public Node controlPoint2 { get; set; } = null!;

    public Node targetPoint { get; set; } = null!;

    /// <summary>Seconds of the flight.</summary>
    public float totalTime { get; set; } = 1;

    public int numSegments { get; set; } = 10;

    public Particles? bigStarEffectStep1 { get; set; }

    public Particles? starEffectStep2 { get; set; }

    /// <summary>Plays from the start, wherever the last flight was.</summary>
    /// <param name="time">Seconds; 0 for those of the last time.</param>
    public void PlayAnimation(Action? onComplete = null, float time = 0)
    {
        Init();
        if (time > 0)
            totalTime = time;
        running = Run(Fly(onComplete));
    }

    /// <summary>Puts everything back.</summary>
    public void Init()
    {
        // The routine and the tween are stopped before the position is set, or a running flight
        // would move the node away again.
        running?.Stop();
        Tween.Stop(Node);
        Node.Position = beginPos;
        Show(bigStarEffectStep1, false);
        Show(starEffectStep2, false);
    }

    protected override void Created() => beginPos = Node.Position;

    private IEnumerator Fly(Action? onComplete)
    {
        yield return Wait.EndOfFrame;
        // Positions are read once, after the frame's end, so points that move later don't bend the
        // flight.
        var (start, first, second, end) = (Node.Position, controlPoint1.Position, controlPoint2.Position, targetPoint.Position);
        // With 10 segments t runs from 0.1 to 1; the start is left out and the last point is the
        // target itself.
        var points = Enumerable.Range(1, numSegments).Select(i => Bezier(start, first, second, end, (float)i / numSegments)).ToArray();
        Node.ScaleTo(1, totalTime).Ease(Ease.OutSine);
        yield return Node.MoveAlong(points, totalTime).Ease(Ease.OutSine);

        foreach (var burst in (Particles?[])[bigStarEffectStep1, starEffectStep2])
        {
            Show(burst, true);
            // A missing burst takes no time.
            if (burst != null)
                yield return Wait.Seconds(burst.Duration);
        }
        Show(bigStarEffectStep1, false);
        Show(starEffectStep2, false);
        onComplete?.Invoke();
    }

    private void Show(Particles? burst, bool isShown)
    {
        if (burst == null)
            return;
        burst.Node.Position = targetPoint.Position;
        burst.Node.IsOn = isShown;
    }

    private static Vector3 Bezier(Vector3 start, Vector3 first, Vector3 second, Vector3 end, float t)
    {
        var left = 1 - t;
        // The weights add up to 1: at t = 0.5 they are 0.125, 0.375, 0.375 and 0.125.
        return left * left * left * start + 3 * left * left * t * first + 3 * left * t * t * second + t * t * t * end;
    }
}
