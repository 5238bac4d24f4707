using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Stage.Sound;

/// <summary>Reads a clip at any position and step: between samples by a windowed sinc, on whole samples by copying.</summary>
internal static class Resampler
{
    private const int Taps = 16;
    private const int Before = Taps / 2 - 1;
    private const int Phases = 256;

    // Faster steps need a lower ceiling, or tones above it fold back as whistles. One table for each quarter of speed.
    private const int TablesPerStep = 4;
    private static readonly float[][] tables = [.. Enumerable.Range(0, 2 * TablesPerStep + 1).Select(i => BuildTable(1 + (double)i / TablesPerStep))];

    /// <param name="position">In frames of the clip; before its start and past its end is silence, or the loop.</param>
    /// <param name="step">Frames of the clip to each frame read.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Read(Clip clip, double position, double step, bool loop, Span<float> left, Span<float> right)
    {
        var leftRow = clip.Row(0);
        var rightRow = clip.Channels > 1 ? clip.Row(1) : default;
        if (step == 1 && position == Math.Floor(position))
        {
            Copy(leftRow, (long)position, loop, left);
            if (rightRow.IsEmpty)
                left.CopyTo(right);
            else
                Copy(rightRow, (long)position, loop, right);
            return;
        }

        var table = tables[Math.Clamp((int)Math.Ceiling((step - 1) * TablesPerStep - 0.01), 0, tables.Length - 1)];
        Span<float> edge = stackalloc float[Taps];
        for (var i = 0; i < left.Length; i++)
        {
            var at = position + i * step;
            var whole = Math.Floor(at);
            var first = (long)whole - Before;
            var phase = (float)(at - whole) * Phases;
            var row = Math.Min((int)phase, Phases - 1);
            var part = Vector256.Create(phase - row);
            ref var weights = ref table[row * Taps];
            var early = Blend(ref weights, part);
            var late = Blend(ref Unsafe.Add(ref weights, Taps / 2), part);
            left[i] = Weigh(leftRow, first, loop, early, late, edge);
            right[i] = rightRow.IsEmpty ? left[i] : Weigh(rightRow, first, loop, early, late, edge);
        }
    }

    private static void Copy(ReadOnlySpan<float> row, long from, bool loop, Span<float> to)
    {
        if (loop && row.Length > 0)
        {
            while (to.Length > 0)
            {
                var start = (int)((from % row.Length + row.Length) % row.Length);
                var run = Math.Min(to.Length, row.Length - start);
                row.Slice(start, run).CopyTo(to);
                to = to[run..];
                from += run;
            }

            return;
        }

        var silent = (int)Math.Clamp(-from, 0, to.Length);
        to[..silent].Clear();
        to = to[silent..];
        from += silent;
        var count = (int)Math.Clamp(row.Length - from, 0, to.Length);
        if (count > 0)
            row.Slice((int)from, count).CopyTo(to);
        to[count..].Clear();
    }

    /// <param name="early">The weights of the first half of the samples.</param>
    /// <param name="late">Those of the second.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Weigh(ReadOnlySpan<float> row, long first, bool loop, Vector256<float> early, Vector256<float> late, Span<float> edge)
    {
        ref var samples = ref MemoryMarshal.GetReference(edge);
        if (first < 0 || first + Taps > row.Length)
            Copy(row, first, loop, edge);
        else
            samples = ref Unsafe.Add(ref MemoryMarshal.GetReference(row), (int)first);
        return Vector256.Sum(Vector256.LoadUnsafe(ref samples) * early + Vector256.LoadUnsafe(ref samples, Taps / 2) * late);
    }

    /// <summary>Weights between those of one phase and those of the next.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Blend(ref float weights, Vector256<float> part)
    {
        var from = Vector256.LoadUnsafe(ref weights);
        return from + part * (Vector256.LoadUnsafe(ref weights, Taps) - from);
    }

    private static float[] BuildTable(double step)
    {
        var ceiling = 0.97 / step;
        var table = new float[(Phases + 1) * Taps];
        for (var phase = 0; phase <= Phases; phase++)
        {
            var row = table.AsSpan(phase * Taps, Taps);
            double sum = 0;
            for (var tap = 0; tap < Taps; tap++)
            {
                var distance = tap - Before - (double)phase / Phases;
                var inWindow = distance / (Taps / 2);
                var window = Math.Abs(inWindow) < 1 ? Bessel(7 * Math.Sqrt(1 - inWindow * inWindow)) / Bessel(7) : 0;
                var x = Math.PI * distance * ceiling;
                var value = (x == 0 ? 1 : Math.Sin(x) / x) * window;
                row[tap] = (float)value;
                sum += value;
            }

            foreach (ref var value in row)
                value = (float)(value / sum);
        }

        return table;
    }

    /// <summary>The modified Bessel function of order zero, for the Kaiser window.</summary>
    private static double Bessel(double x)
    {
        double sum = 1, term = 1;
        for (var i = 1; i < 30; i++)
        {
            term *= x / 2 / i;
            sum += term * term;
        }

        return sum;
    }
}
