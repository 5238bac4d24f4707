namespace Stage.Tweens;

/// <summary>How a tween moves between its ends.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
}

/// <summary>Computes the eases.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>Progress of the value at progress <paramref name="t"/> of the time, both from 0 to 1.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InQuad => t * t,
        Ease.OutQuad => 1 - Power(1 - t, 2),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - Power(1 - t, 3),
        Ease.InQuart => Power(t, 4),
        Ease.OutQuart => 1 - Power(1 - t, 4),
        Ease.InBack => InBack(t),
        Ease.OutBack => 1 - InBack(1 - t),
        Ease.InElastic => InElastic(t),
        Ease.OutElastic => 1 - InElastic(1 - t),
        Ease.InOutQuad => Both(Ease.InQuad, t),
        Ease.InOutCubic => Both(Ease.InCubic, t),
        Ease.InOutQuart => Both(Ease.InQuart, t),
        Ease.InOutBack => Both(Ease.InBack, t),
        Ease.InOutElastic => Both(Ease.InElastic, t),
        _ => throw new ArgumentOutOfRangeException(nameof(ease)),
    };

    private static float Both(Ease half, float t) =>
        t < 0.5f ? half.At(t * 2) / 2 : 1 - half.At((1 - t) * 2) / 2;

    private static float InBack(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    private static float InElastic(float t) =>
        t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * (MathF.Tau / 0.3f));

    private static float Power(float t, int exponent)
    {
        var result = t;
        for (var i = 1; i < exponent; i++)
            result *= t;
        return result;
    }
}
