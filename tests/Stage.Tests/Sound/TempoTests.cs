/*
 * Plays tones at changed speed through a mixer group whose pitch undoes the shift, and measures
 * the recorded output. The rig records both channels; Frequency finds the pitch of a single tone,
 * and Loudness the strength of one tone within a mixture. Measurements use a stretch from the
 * middle of the sound, away from its start and end.
 */
using Stage.Sound;

namespace Stage.Tests.Sound;

public sealed class TempoTests
{
    [Theory]
    [InlineData(1.0f, 44100, true, 440)]
    [InlineData(1.3f, 48000, true, 440)]
    [InlineData(1.3f, 44100, true, 440)]
    [InlineData(1.75f, 44100, true, 440)]
    [InlineData(1.3f, 44100, false, 572)]
    public void SpeedShortensTheSoundAndItsGroupKeepsTheTone(float speed, int rate, bool keepsTone, double expected)
    {
        using var rig = new SoundRig();
        var group = new MixerGroup("song");
        // The inverse of the speed cancels its effect on the tone. Without the group the tone
        // rises with the speed: 440 * 1.3 = 572.
        group.SetFloat("pitch", 1 / speed).ShouldBeTrue();
        using var voice = new Voice(rig.Device) { Clip = SoundRig.Tone(440, 4, rate), Speed = speed, Group = keepsTone ? group : null };
        voice.Play();
        rig.Play(5);

        // The last sample above 0.1 marks the end of the sound, as the recording goes on in
        // silence.
        var length = (double)rig.Left.FindLastIndex(sample => Math.Abs(sample) > 0.1f) / SoundRig.Rate;
        length.ShouldBe(4 / speed, 0.01);
        // From 0.25 to 1.75 seconds, which even the shortest case covers: 4 / 1.75 is about 2.29.
        Frequency(rig.Left.GetRange(12000, 72000)).ShouldBe(expected, expected * 0.001);
        rig.Left.GetRange(12000, 72000).Max().ShouldBe(0.5f, 0.02f);
        voice.IsPlaying.ShouldBeFalse();
    }

    [Fact]
    public void AKeptToneLeavesEachNoteWhereItStandsBetweenTheSpeakers()
    {
        using var rig = new SoundRig();
        var clip = new Clip("two tones", 2, SoundRig.Rate, 3 * SoundRig.Rate);
        var samples = new float[2 * clip.Frames];
        for (var i = 0; i < clip.Frames; i++)
        {
            var low = 0.3f * MathF.Sin(2 * MathF.PI * 220 * i / SoundRig.Rate);
            var high = 0.3f * MathF.Sin(2 * MathF.PI * 660 * i / SoundRig.Rate);
            // Each tone has its own balance, and high is inverted on the right. Stretching the
            // channels by different amounts would upset these ratios.
            samples[2 * i] = low + 0.5f * high;
            samples[2 * i + 1] = 0.5f * low - high;
        }

        clip.Write(0, samples);
        var group = new MixerGroup("song");
        group.SetFloat("pitch", 1 / 1.25f);
        using var voice = new Voice(rig.Device) { Clip = clip, Speed = 1.25f, Group = group };
        voice.Play();
        rig.Play(2);

        // Taken together so that one tone cancels, what is left of it must be next to nothing.
        var withoutLow = Enumerable.Range(24000, 48000).Select(i => rig.Left[i] - 2 * rig.Right[i]).ToArray();
        Loudness(withoutLow, 220).ShouldBeLessThan(0.002);
        // Left - 2 * right removes low and leaves 2.5 * high, so 2.5 * 0.3 = 0.75. The stretch
        // lasts one second, in which both tones make whole cycles and do not leak into each other.
        Loudness(withoutLow, 660).ShouldBe(0.75, 0.01);
    }

    private static double Frequency(List<float> samples)
    {
        var crossings = new List<double>();
        for (var i = 1; i < samples.Count; i++)
        {
            if (samples[i - 1] < 0 && samples[i] >= 0)
                crossings.Add(i - samples[i] / (samples[i] - samples[i - 1]));
        }

        // The crossings enclose one period fewer than their count, so at least two are needed.
        return (crossings.Count - 1) * SoundRig.Rate / (crossings[^1] - crossings[0]);
    }

    private static double Loudness(float[] samples, double frequency)
    {
        double sine = 0, cosine = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var angle = 2 * Math.PI * frequency * i / SoundRig.Rate;
            sine += samples[i] * Math.Sin(angle);
            cosine += samples[i] * Math.Cos(angle);
        }

        // Sine and cosine together make the result independent of phase, and 2 / length scales it
        // to the tone's amplitude.
        return 2 * Math.Sqrt(sine * sine + cosine * cosine) / samples.Length;
    }
}
