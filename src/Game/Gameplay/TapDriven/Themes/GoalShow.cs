/*
 * Plays the goal's motion for a limited time, then stops it and fades the picture back to faint.
 */
using Stage.Drawing;
using Stage.Motions;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>The goal of a football stage: faint, until something is cheered.</summary>
public sealed class GoalShow(SpriteRenderer? goal, MotionPlayer? motion)
{
    private const float Faint = 0.1f, FadeTime = 0.1f, CheerTime = 5;

    public void Fade() => goal?.FadeTo(Faint, FadeTime);

    public void Cheer()
    {
        if (motion == null) return;
        motion.Play("Goal");
        // A new cheer drops the pending stop, so the time counts from the latest call.
        Tween.Stop(this);
        Tween.Call(CheerTime, () =>
        {
            motion.Stop();
            Fade();
        }, this);
    }
}
