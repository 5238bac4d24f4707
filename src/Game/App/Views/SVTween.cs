using System.Collections;
using System.Numerics;
using Stage.Frame;
using Stage.Ui;

namespace Game.App;

/// <summary>The steps of a view's motion, for a routine to run in game time.</summary>
public static class SVTween
{
    /// <summary>Calls the step with 0 at first, then with the eased progress each frame, and with 1 at the end.</summary>
    public static IEnumerator Run(float duration, TweenType ease, Action<float> step)
    {
        var start = Time.Now;
        step(0);
        while (Time.Now < start + duration)
        {
            yield return null;
            if (Time.Now < start + duration)
                step(Ease(ease, (float)((Time.Now - start) / duration)));
        }
        step(1);
    }

    /// <summary>Moves a box by its anchors; it keeps the size between them.</summary>
    public static IEnumerator Anchor(Box rect, float duration, Vector2 size, Vector2 from, Vector2 to, TweenType ease) =>
        Run(duration, ease, at =>
        {
            var min = from + (to - from) * at;
            rect.SetAnchors(min, min + size);
        });

    public static IEnumerator Scale(Box rect, float duration, Vector2 from, Vector2 to, TweenType ease) =>
        Run(duration, ease, at => rect.Node.LocalScale = from + (to - from) * at);

    public static IEnumerator CanvasAlpha(Group group, float duration, float from, float to) =>
        Run(duration, TweenType.Linear, at => group.Alpha = from + (to - from) * at);

    public static float Ease(TweenType type, float p)
    {
        const float back = 1.6775f;
        switch (type)
        {
            case TweenType.EaseIn:
                return p * p;
            case TweenType.EaseOut:
                return p * (2 - p);
            case TweenType.BackEaseInOut:
                var u = 2 * p;
                if (u < 1)
                    return 0.5f * u * u * ((back + 1) * u - back);
                u -= 2;
                return 0.5f * (u * u * ((back + 1) * u + back) + 2);
            default:
                return p;
        }
    }
}
