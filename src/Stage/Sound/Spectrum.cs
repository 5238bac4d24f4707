using System.Runtime.CompilerServices;

namespace Stage.Sound;

/// <summary>The lower half of a stereo spectrum: the complex value of each bin, left and right.</summary>
internal sealed class Spectrum(int bins)
{
    public readonly float[] LeftReal = new float[bins];
    public readonly float[] LeftImaginary = new float[bins];
    public readonly float[] RightReal = new float[bins];
    public readonly float[] RightImaginary = new float[bins];

    public float Energy(int bin) =>
        LeftReal[bin] * LeftReal[bin] + LeftImaginary[bin] * LeftImaginary[bin]
        + RightReal[bin] * RightReal[bin] + RightImaginary[bin] * RightImaginary[bin];

    /// <summary>
    /// How far the phase of a bin is ahead of another's. Both channels are weighed by their loudness into one answer,
    /// so that turning both by it leaves the place of each note between the speakers alone.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float PhaseAhead(int bin, Spectrum other, int otherBin)
    {
        var real =
            LeftReal[bin] * other.LeftReal[otherBin] + LeftImaginary[bin] * other.LeftImaginary[otherBin]
            + RightReal[bin] * other.RightReal[otherBin] + RightImaginary[bin] * other.RightImaginary[otherBin];
        var imaginary =
            LeftImaginary[bin] * other.LeftReal[otherBin] - LeftReal[bin] * other.LeftImaginary[otherBin]
            + RightImaginary[bin] * other.RightReal[otherBin] - RightReal[bin] * other.RightImaginary[otherBin];
        return MathF.Atan2(imaginary, real);
    }
}
