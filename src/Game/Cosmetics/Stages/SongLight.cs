using Stage.Frame;
using Stage.Sound;

namespace Game.Cosmetics;

/// <summary>Follows how loud the song's low and high notes are, as light would: quick to shine and slow to fade.</summary>
internal sealed class SongLight
{
    private const float Rise = 0.06f, Fall = 0.5f, MemorySeconds = 8, Faintest = 0.004f;

    private readonly float[] bands = new float[Voice.SpectrumBins];
    private Voiced low = new(1, 4), high = new(5, 30);

    /// <summary>From 0 to 1, against the loudest of the last seconds.</summary>
    public float Low => low.Light;

    /// <inheritdoc cref="Low"/>
    public float High => high.Light;

    public void Listen(AudioSource? source)
    {
        if (source is { IsPlaying: true }) source.ReadSpectrum(bands);
        else Array.Clear(bands);
        low.Follow(bands);
        high.Follow(bands);
    }

    private struct Voiced(int from, int to)
    {
        private float loudest = Faintest;

        public float Light { get; private set; }

        public void Follow(float[] bands)
        {
            var now = 0f;
            for (var i = from; i <= to; i++) now += bands[i];
            var seconds = Time.Delta;
            loudest = Math.Max(Math.Max(now, Faintest), loudest * MathF.Exp(-seconds / MemorySeconds));
            var goal = now / loudest;
            Light += (goal - Light) * (1 - MathF.Exp(-seconds / (goal > Light ? Rise : Fall)));
        }
    }
}
