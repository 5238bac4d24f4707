/*
 * Computes a radix-2 Fourier transform over separate real and imaginary spans. The constructor
 * prepares the bit-reversed order and the turns (cosine and sine) of each stage, and Transform
 * only reads them. Transform first reorders the input, lets CombineQuarters do the stages of
 * half-width 1 and 2, then doubles the half-width until one block spans the whole size. Each of
 * these later stages goes through Combine, which hands half-width 4 to CombineFour. The order is
 * fixed, as each stage builds on the shorter transforms left by the one before.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Stage.Sound;

/// <summary>The discrete Fourier transform of one fixed size, a power of two, in place and without allocation.</summary>
internal sealed class Fourier
{
    private readonly int size;
    /// <summary>
    /// For each index, the index with its bits in opposite order; with size 8, 6 (110) gives 3
    /// (011).
    /// </summary>
    private readonly int[] reversed;

    // The turns of each stage stand one after the other: a stage of half-width h begins at h.
    private readonly float[] cosines;
    private readonly float[] sines;

    public Fourier(int size)
    {
        // CombineQuarters works on groups of four, so 4 is the smallest size that it can handle.
        if (!BitOperations.IsPow2(size) || size < 4)
            throw new ArgumentException("The size must be a power of two from 4.", nameof(size));
        this.size = size;
        var bits = BitOperations.Log2((uint)size);
        reversed = new int[size];
        // Builds on the entry for i without its lowest bit, shifts that down and puts the lowest
        // bit on top. With size 8, reversed[3] is 6, so reversed[6] is 6 >> 1 = 3. Entry 0 stays
        // 0.
        for (var i = 1; i < size; i++)
            reversed[i] = reversed[i >> 1] >> 1 | (i & 1) << (bits - 1);

        cosines = new float[size];
        sines = new float[size];
        // The half-widths 1, 2, 4 and so on add up to size - 1 entries, so the tables need just
        // size places and index 0 stays unused. For half 4 and i = 1 the angle is -π/4, stored at
        // index 5. The minus sign makes the transform a forward one.
        for (var half = 1; half < size; half *= 2)
        {
            for (var i = 0; i < half; i++)
            {
                (var sine, var cosine) = Math.SinCos(-Math.PI * i / half);
                cosines[half + i] = (float)cosine;
                sines[half + i] = (float)sine;
            }
        }
    }

    /// <summary>Forward. For the way back, swap the two arguments and divide by the size.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Transform(Span<float> real, Span<float> imaginary)
    {
        // Both spans must be exactly size long: this loop and the later stages go by size, but
        // CombineQuarters goes by the length of the span.
        for (var i = 0; i < size; i++)
        {
            var j = reversed[i];
            // Each pair is swapped once, from its lower index; a second swap would undo the first.
            // With size 8, indices 1 and 4 change places at i = 1, and i = 4 is skipped.
            if (j <= i)
                continue;
            (real[i], real[j]) = (real[j], real[i]);
            (imaginary[i], imaginary[j]) = (imaginary[j], imaginary[i]);
        }

        CombineQuarters(real, imaginary);
        for (var half = 4; half < size; half *= 2)
        {
            ReadOnlySpan<float> cosine = cosines.AsSpan(half, half);
            ReadOnlySpan<float> sine = sines.AsSpan(half, half);
            // A block is two neighbouring transforms of length half, which become one of twice the
            // length in the same place.
            for (var start = 0; start < size; start += 2 * half)
            {
                Combine(
                    real.Slice(start, half), imaginary.Slice(start, half),
                    real.Slice(start + half, half), imaginary.Slice(start + half, half), cosine, sine);
            }
        }
    }

    /// <summary>The first two stages in one go: their turns are mere swaps and signs.</summary>
    private static void CombineQuarters(Span<float> real, Span<float> imaginary)
    {
        for (var i = 0; i + 4 <= real.Length; i += 4)
        {
            var r = real.Slice(i, 4);
            var m = imaginary.Slice(i, 4);
            float evenReal = r[0] + r[1], evenImaginary = m[0] + m[1];
            float oddReal = r[0] - r[1], oddImaginary = m[0] - m[1];
            float upperReal = r[2] + r[3], upperImaginary = m[2] + m[3];
            // The second stage turns the difference of the last two by -90 degrees, that is, times
            // -i: the real part becomes the imaginary difference, and the imaginary part the
            // negated real one. Input 1, 2, 3, 4 arrives reordered as 1, 3, 2, 4 and gives 10,
            // -2+2i, -2, -2-2i.
            float turnedReal = m[2] - m[3], turnedImaginary = r[3] - r[2];
            (r[0], m[0]) = (evenReal + upperReal, evenImaginary + upperImaginary);
            (r[1], m[1]) = (oddReal + turnedReal, oddImaginary + turnedImaginary);
            (r[2], m[2]) = (evenReal - upperReal, evenImaginary - upperImaginary);
            (r[3], m[3]) = (oddReal - turnedReal, oddImaginary - turnedImaginary);
        }
    }

    /// <summary>
    /// Turns the second half by complex multiplication, then writes the sum to the first half and
    /// the difference to the second. All inputs are loaded before anything is stored, because the
    /// results overwrite them.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Combine(
        Span<float> real0, Span<float> imaginary0, Span<float> real1, Span<float> imaginary1,
        ReadOnlySpan<float> cosine, ReadOnlySpan<float> sine)
    {
        var i = 0;
        // Where Vector<float> holds eight values, the wide loop could not run on four and all
        // would fall to the scalar loop.
        if (real0.Length == 4)
        {
            CombineFour(real0, imaginary0, real1, imaginary1, cosine, sine);
            return;
        }

        for (var width = Vector<float>.Count; i + width <= real0.Length; i += width)
        {
            var c = new Vector<float>(cosine[i..]);
            var s = new Vector<float>(sine[i..]);
            var r0 = new Vector<float>(real0[i..]);
            var i0 = new Vector<float>(imaginary0[i..]);
            var r1 = new Vector<float>(real1[i..]);
            var i1 = new Vector<float>(imaginary1[i..]);
            var turnedReal = r1 * c - i1 * s;
            var turnedImaginary = r1 * s + i1 * c;
            (r0 + turnedReal).CopyTo(real0[i..]);
            (i0 + turnedImaginary).CopyTo(imaginary0[i..]);
            (r0 - turnedReal).CopyTo(real1[i..]);
            (i0 - turnedImaginary).CopyTo(imaginary1[i..]);
        }

        // Takes what the vector loop left, which is everything if a register is wider than the
        // half; otherwise both lengths are powers of two and nothing is left.
        for (; i < real0.Length; i++)
        {
            var turnedReal = real1[i] * cosine[i] - imaginary1[i] * sine[i];
            var turnedImaginary = real1[i] * sine[i] + imaginary1[i] * cosine[i];
            (real0[i], real1[i]) = (real0[i] + turnedReal, real0[i] - turnedReal);
            (imaginary0[i], imaginary1[i]) = (imaginary0[i] + turnedImaginary, imaginary0[i] - turnedImaginary);
        }
    }

    /// <summary>The narrowest stage that still fills a register.</summary>
    private static void CombineFour(
        Span<float> real0, Span<float> imaginary0, Span<float> real1, Span<float> imaginary1,
        ReadOnlySpan<float> cosine, ReadOnlySpan<float> sine)
    {
        // Each span holds exactly four values here, which fill one 128-bit register.
        Vector128<float> c = Vector128.Create(cosine), s = Vector128.Create(sine);
        Vector128<float> r0 = Vector128.Create<float>(real0), i0 = Vector128.Create<float>(imaginary0);
        Vector128<float> r1 = Vector128.Create<float>(real1), i1 = Vector128.Create<float>(imaginary1);
        var turnedReal = r1 * c - i1 * s;
        var turnedImaginary = r1 * s + i1 * c;
        (r0 + turnedReal).CopyTo(real0);
        (i0 + turnedImaginary).CopyTo(imaginary0);
        (r0 - turnedReal).CopyTo(real1);
        (i0 - turnedImaginary).CopyTo(imaginary1);
    }
}
