using Stage.Frame;

namespace Game.Gameplay.Engine;

/// <summary>A number on its way to another. Unlike a tween it makes no garbage, so every press may start one.</summary>
public struct Glide(float value)
{
    private float from = value, to = value, seconds;
    private double started;

    public readonly bool IsOver => seconds <= 0 || Time.Now >= started + seconds;

    public readonly float End => to;

    public readonly float Now
    {
        get
        {
            if (IsOver) return to;
            var left = 1 - (float)((Time.Now - started) / seconds);
            return to + (from - to) * left * left;
        }
    }

    public void Set(float value) => (from, to, seconds) = (value, value, 0);

    /// <summary>Sets out from wherever the number is now.</summary>
    public void To(float end, float duration) => (from, to, seconds, started) = (Now, end, duration, Time.Now);
}
