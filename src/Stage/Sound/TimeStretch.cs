using System.Runtime.CompilerServices;

namespace Stage.Sound;

/// <summary>
/// Plays a clip faster or slower at its own tone. Overlapping windows are taken from the clip at one distance and laid down
/// at another; each partial of the sound is turned so that it runs on smoothly.
/// </summary>
/// <remarks>
/// The turns spread from the loudest partials outwards, along time where a tone sounds on and along frequency where a key is
/// struck. So tones stay clean and strikes stay sharp, without a detector that could miss one. Nothing is delayed: the windows
/// reach ahead into the clip.
/// </remarks>
internal sealed class TimeStretch
{
    private const int Size = 4096;
    private const int Overlap = 4;
    private const int Hop = Size / Overlap;
    private const int Bins = Size / 2 + 1;

    /// <summary>Distance to a second look at each window, from which the exact tone of each partial is read.</summary>
    private const int Lag = 256;

    /// <summary>Bins this much quieter than the loudest keep their last turn: no ear can tell.</summary>
    private const float Inaudible = 1e-9f;

    private static readonly float[] window = BuildWindow();

    private readonly Fourier fourier = new(Size);
    private readonly MagnitudeHeap heap = new(2 * Bins);
    private readonly float[] left = new float[Size + Lag];
    private readonly float[] right = new float[Size + Lag];
    private readonly float[] real = new float[Size];
    private readonly float[] imaginary = new float[Size];
    private readonly float[] mixedLeft = new float[Size];
    private readonly float[] mixedRight = new float[Size];
    private readonly Spectrum lagging = new(Bins);
    private Spectrum current = new(Bins);
    private Spectrum previous = new(Bins);
    private readonly float[] turns = new float[Bins];
    private readonly bool[] turned = new bool[Bins];

    // Centres of the last windows in frames of the clip: the sound given out now is that of the window half a size back.
    private readonly double[] centres = new double[Overlap / 2 + 1];
    private bool isFirst;
    private double lastCentre;
    private int given;

    /// <summary>The frame of the clip that the next sample given out plays.</summary>
    public double Position
    {
        get
        {
            var part = (double)given / Hop;
            return centres[0] + part * (centres[1] - centres[0]);
        }
    }

    /// <summary>Begins at a frame of the clip; the next sample read is exactly that one.</summary>
    public void Start(Clip clip, double position, double advance, double tone, bool loop)
    {
        Array.Clear(mixedLeft);
        Array.Clear(mixedRight);
        Array.Clear(turns);
        isFirst = true;
        var centre = position + (Size / 2 - Overlap * Hop) * advance;
        Array.Fill(centres, centre);
        // The windows before the first sample reach into it too.
        for (var i = 0; i < Overlap; i++)
            AddWindow(clip, advance, tone, loop);
        given = 0;
    }

    /// <param name="advance">Frames of the clip used up by each sample given out: the speed.</param>
    /// <param name="tone">Frames of the clip between neighbouring samples of a window: the tone.</param>
    public void Read(Clip clip, double advance, double tone, bool loop, Span<float> toLeft, Span<float> toRight)
    {
        while (toLeft.Length > 0)
        {
            if (given == Hop)
            {
                AddWindow(clip, advance, tone, loop);
                given = 0;
            }

            var run = Math.Min(toLeft.Length, Hop - given);
            mixedLeft.AsSpan(given, run).CopyTo(toLeft);
            mixedRight.AsSpan(given, run).CopyTo(toRight);
            given += run;
            toLeft = toLeft[run..];
            toRight = toRight[run..];
        }
    }

    /// <summary>Moves on by one hop and lays the next window over what is there.</summary>
    private void AddWindow(Clip clip, double advance, double tone, bool loop)
    {
        var centre = centres[^1] + Hop * advance;
        centres.AsSpan(1).CopyTo(centres);
        centres[^1] = centre;
        Shift(mixedLeft);
        Shift(mixedRight);

        // On whole samples the clip is copied rather than interpolated.
        var taken = tone == 1 ? Math.Round(centre) : centre;
        Resampler.Read(clip, taken - (Size / 2 + Lag) * tone, tone, loop, left, right);
        (previous, current) = (current, previous);
        Analyse(Lag, current);
        if (!isFirst)
        {
            Analyse(0, lagging);
            Turn((float)((taken - lastCentre) / tone));
        }

        isFirst = false;
        lastCentre = taken;
        Synthesise();
    }

    private static void Shift(float[] mixed)
    {
        mixed.AsSpan(Hop).CopyTo(mixed);
        mixed.AsSpan(Size - Hop).Clear();
    }

    /// <summary>Both channels in one transform: left as the real part, right as the imaginary.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Analyse(int from, Spectrum spectrum)
    {
        // The window's middle stands at index 0, so that phases are those of its centre.
        for (var i = 0; i < Size; i++)
        {
            var at = i + Size / 2 & Size - 1;
            real[at] = left[from + i] * window[i];
            imaginary[at] = right[from + i] * window[i];
        }

        fourier.Transform(real, imaginary);
        for (var bin = 0; bin < Bins; bin++)
        {
            var mirror = Size - bin & Size - 1;
            spectrum.LeftReal[bin] = (real[bin] + real[mirror]) / 2;
            spectrum.LeftImaginary[bin] = (imaginary[bin] - imaginary[mirror]) / 2;
            spectrum.RightReal[bin] = (imaginary[bin] + imaginary[mirror]) / 2;
            spectrum.RightImaginary[bin] = (real[mirror] - real[bin]) / 2;
        }
    }

    /// <param name="distance">Samples between this window and the last one where they were taken; they are laid down a hop apart.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Turn(float distance)
    {
        var stretch = Hop / distance;
        float loudest = 0;
        for (var bin = 0; bin < Bins; bin++)
            loudest = Math.Max(loudest, Math.Max(current.Energy(bin), previous.Energy(bin)));
        var floor = loudest * Inaudible;

        var open = 0;
        heap.Clear();
        for (var bin = 0; bin < Bins; bin++)
        {
            turned[bin] = current.Energy(bin) <= floor;
            if (!turned[bin])
                open++;
            var before = previous.Energy(bin);
            if (before > floor)
                heap.Push(before, bin);
        }

        // Entries below Bins are partials of the last window, the others those of this one.
        while (open > 0)
        {
            if (heap.Count == 0)
            {
                // Sound out of silence: it keeps the phases that it has.
                var seed = Array.IndexOf(turned, false);
                turns[seed] = 0;
                Settle(seed);
                continue;
            }

            var entry = heap.Pop();
            if (entry < Bins)
            {
                if (turned[entry])
                    continue;
                turns[entry] = Wrap(turns[entry] + (stretch - 1) * PhaseSinceLast(entry, distance));
                Settle(entry);
            }
            else
            {
                var bin = entry - Bins;
                if (bin > 0 && !turned[bin - 1])
                    Spread(bin, bin - 1);
                if (bin < Bins - 1 && !turned[bin + 1])
                    Spread(bin, bin + 1);
            }
        }

        void Settle(int bin)
        {
            turned[bin] = true;
            open--;
            heap.Push(current.Energy(bin), bin + Bins);
        }

        void Spread(int bin, int neighbour)
        {
            turns[neighbour] = Wrap(turns[bin] + (stretch - 1) * current.PhaseAhead(neighbour, current, bin));
            Settle(neighbour);
        }
    }

    /// <summary>How far a partial's phase ran since the last window, whole turns included.</summary>
    private float PhaseSinceLast(int bin, float distance)
    {
        var middle = 2 * MathF.PI * bin / Size;
        var tone = middle + Wrap(current.PhaseAhead(bin, lagging, bin) - middle * Lag) / Lag;
        var about = tone * distance;
        return about + Wrap(current.PhaseAhead(bin, previous, bin) - about);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Synthesise()
    {
        for (var bin = 0; bin < Bins; bin++)
        {
            (var sine, var cosine) = MathF.SinCos(turns[bin]);
            var leftReal = current.LeftReal[bin] * cosine - current.LeftImaginary[bin] * sine;
            var leftImaginary = current.LeftReal[bin] * sine + current.LeftImaginary[bin] * cosine;
            var rightReal = current.RightReal[bin] * cosine - current.RightImaginary[bin] * sine;
            var rightImaginary = current.RightReal[bin] * sine + current.RightImaginary[bin] * cosine;
            if (bin is 0 or Bins - 1)
                leftImaginary = rightImaginary = 0;
            var mirror = Size - bin & Size - 1;
            real[mirror] = leftReal + rightImaginary;
            imaginary[mirror] = rightReal - leftImaginary;
            real[bin] = leftReal - rightImaginary;
            imaginary[bin] = leftImaginary + rightReal;
        }

        fourier.Transform(imaginary, real);
        // Squared windows a quarter apart add up to one and a half.
        const float scale = 1 / (Size * 0.375f * Overlap);
        for (var i = 0; i < Size; i++)
        {
            var at = i + Size / 2 & Size - 1;
            mixedLeft[i] += real[at] * window[i] * scale;
            mixedRight[i] += imaginary[at] * window[i] * scale;
        }
    }

    private static float Wrap(float angle) => angle - 2 * MathF.PI * MathF.Round(angle / (2 * MathF.PI));

    private static float[] BuildWindow()
    {
        var hann = new float[Size];
        for (var i = 0; i < Size; i++)
            hann[i] = (float)(0.5 - 0.5 * Math.Cos(2 * Math.PI * i / Size));
        return hann;
    }
}
