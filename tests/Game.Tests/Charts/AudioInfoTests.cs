/*
 * Feeds the tempo and beat finder with sound made on the spot, whose true beats are known. Band
 * mixes the music and writes down the time of each drum beat; the tests then compare the tiles
 * from GeneratePeaks with those times. The random numbers have fixed seeds, so every run hears the
 * same sound.
 */
using Game.Charts.OwnMusic;

namespace Game.Tests.Charts;

public class AudioInfoTests
{
    const int Rate = 44_100;

    /// <summary>A bar of four: a drum on every beat, a quiet hat between, and a chord that never stops.</summary>
    static float[] Band(Func<double, double> beatsPerMinute, double seconds, int channels, List<double> beats)
    {
        var samples = new float[(int)(seconds * Rate) * channels];
        var random = new Random(3);
        // The tempo is asked for anew at each beat, so it can change along the way. The hat falls
        // half a beat after the drum, 30 / tempo seconds later.
        for (var time = 0.4; time < seconds; time += 60 / beatsPerMinute(time))
        {
            Hit(time, 0.5f, 90);
            Hit(time + 30 / beatsPerMinute(time), 0.1f, 3000);
            beats.Add(time);
        }
        // Samples of the channels are interleaved; the whole-number division gives all channels of
        // one moment the same phase.
        for (var i = 0; i < samples.Length; i++)
            samples[i] += 0.08f * MathF.Sin(i / channels * 2 * MathF.PI * 220 / Rate) + 0.01f * (random.NextSingle() - 0.5f);
        return samples;

        // A cosine that dies away within a tenth of a second, cut off where the samples end.
        void Hit(double time, float strength, float pitch)
        {
            var from = (int)(time * Rate);
            for (var i = 0; i < Rate / 10 && (from + i + 1) * channels <= samples.Length; i++)
                for (var channel = 0; channel < channels; channel++)
                    samples[(from + i) * channels + channel] += strength * MathF.Exp(-i / (0.02f * Rate)) * MathF.Cos(i * 2 * MathF.PI * pitch / Rate);
        }
    }

    /// <summary>
    /// Tempos are rounded, 97.3 to 97, and slow ones doubled into the range, 63 to 126. Where none
    /// is stated only the range is checked; a gain of 0.5 takes the tempo from 100 to about 120 in
    /// 40 seconds.
    /// </summary>
    [Theory]
    [InlineData(120, 0, 2, 120)]
    [InlineData(97.3, 0, 1, 97)]
    [InlineData(174, 0, 2, null)]
    [InlineData(63, 0, 1, 126)]
    [InlineData(100, 0.5, 2, null)]
    public void Tiles_fall_on_the_beats_even_when_the_tempo_moves(double tempo, double gain, int channels, int? stated)
    {
        var beats = new List<double>();
        var audio = new AudioInfo("/music/song.mp3", Band(time => tempo + gain * time, 40, channels, beats), channels, Rate);

        var tiles = audio.GeneratePeaks().ConvertAll(peak => peak.begin.timeAppear);

        if (stated != null) audio.BPM.ShouldBe(stated.Value);
        audio.BPM.ShouldBeInRange(80, 200);
        // Tiles may also fall midway between two beats, where the hats are.
        var halves = beats.Concat(beats.Zip(beats.Skip(1), (a, b) => (a + b) / 2)).ToList();
        // The comparison is strict, so an empty list of tiles fails too.
        tiles.Count(tile => halves.Any(beat => Math.Abs(beat - tile) < 0.03)).ShouldBeGreaterThan(tiles.Count * 95 / 100);
        beats.Count(beat => tiles.Any(tile => Math.Abs(beat - tile) < 0.03)).ShouldBeGreaterThan(beats.Count * 9 / 10);
    }

    [Fact]
    public void Silence_and_noise_without_beats_give_no_fault()
    {
        new AudioInfo("a", new float[Rate * 31], 1, Rate).GeneratePeaks().ShouldBeEmpty();
        var random = new Random(1);
        var noise = new float[Rate * 31];
        for (var i = 0; i < noise.Length; i++) noise[i] = random.NextSingle() - 0.5f;
        new AudioInfo("a", noise, 1, Rate).GeneratePeaks().Count.ShouldBeLessThan(200);
        new AudioInfo("a", [0.5f], 1, Rate).GeneratePeaks().Count.ShouldBeLessThan(2);
    }
}
