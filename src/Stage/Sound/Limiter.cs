namespace Stage.Sound;

/// <summary>
/// Keeps the mix within what a device can play. Below the knee nothing is touched; above it the whole mix is turned down for a
/// moment, which many effects at once need, and what is left over is bent rather than cut.
/// </summary>
internal sealed class Limiter
{
    private const int Step = 32;
    private const float Knee = 0.95f;

    /// <summary>Part of the lost volume that comes back at each step: about a tenth of a second altogether.</summary>
    private const float Recovery = 0.01f;

    private float gain = 1;

    public void Apply(Span<float> left, Span<float> right)
    {
        var peak = Peak(left, right, 0);
        for (var start = 0; start < left.Length; start += Step)
        {
            var next = Peak(left, right, start + Step);
            var loudest = Math.Max(peak, next);
            peak = next;

            var from = gain;
            var allowed = loudest > Knee ? Knee / loudest : 1;
            gain = Math.Min(allowed, gain + (1 - gain) * Recovery);
            if (gain > 0.9999f)
                gain = 1;
            if (from == 1 && gain == 1)
                continue;

            var count = Math.Min(Step, left.Length - start);
            for (var i = 0; i < count; i++)
            {
                var now = from + (gain - from) * (i + 1) / count;
                left[start + i] = Bend(left[start + i] * now);
                right[start + i] = Bend(right[start + i] * now);
            }
        }
    }

    private static float Peak(ReadOnlySpan<float> left, ReadOnlySpan<float> right, int start)
    {
        float peak = 0;
        var end = Math.Min(start + Step, left.Length);
        for (var i = start; i < end; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(left[i]), Math.Abs(right[i])));
        return peak;
    }

    /// <summary>Straight up to the knee, then ever flatter towards 1, which it never reaches.</summary>
    private static float Bend(float sample)
    {
        var size = Math.Abs(sample);
        if (size <= Knee)
            return sample;
        const float room = 1 - Knee;
        var over = (size - Knee) / room;
        return MathF.CopySign(Knee + room * over / (1 + over), sample);
    }
}
