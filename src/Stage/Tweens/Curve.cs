namespace Stage.Tweens;

/// <summary>A free curve through points, smooth between them. Before the first and after the last it stays level.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value, float Slope)[] keys;

    /// <summary>Slopes are chosen so that the curve never overshoots its points.</summary>
    public Curve(params (float Time, float Value)[] points)
    {
        if (points.Length == 0)
            throw new ArgumentException("A curve needs a point.", nameof(points));
        keys = new (float, float, float)[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var slope = 0f;
            if (i > 0 && i < points.Length - 1)
            {
                var before = Slope(points[i - 1], points[i]);
                var after = Slope(points[i], points[i + 1]);
                slope = before * after <= 0 ? 0 : 2 * before * after / (before + after);
            }
            else if (points.Length == 2)
            {
                slope = Slope(points[0], points[1]);
            }
            keys[i] = (points[i].Time, points[i].Value, slope);
        }
    }

    /// <summary>Straight from 0 to 1.</summary>
    public static Curve Linear { get; } = new((0, 0), (1, 1));

    public float Duration => keys[^1].Time;

    public float At(float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        var i = 1;
        while (keys[i].Time < time)
            i++;
        var (from, to) = (keys[i - 1], keys[i]);
        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var (square, cube) = (t * t, t * t * t);
        return (2 * cube - 3 * square + 1) * from.Value + (cube - 2 * square + t) * length * from.Slope
            + (3 * square - 2 * cube) * to.Value + (cube - square) * length * to.Slope;
    }

    private static float Slope((float Time, float Value) from, (float Time, float Value) to) =>
        (to.Value - from.Value) / Math.Max(to.Time - from.Time, 1e-6f);
}
