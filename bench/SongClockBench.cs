using Stage.Platform;
using Stage.Sound;

namespace Bench;

/// <summary>How far the song clock is from the sound device, after the game hung for half a second.</summary>
internal static class SongClockBench
{
    private const int Looks = 101;

    /// <returns>Milliseconds.</returns>
    public static double Run()
    {
        using var device = SoundDevice.Open();
        using var voice = new Voice(device) { Clip = new Clip("silence", 1, device.Rate, 20 * device.Rate) };
        voice.Play();
        while (voice.Clock.Now < 1)
            Thread.Sleep(10);

        Thread.Sleep(500);
        var differences = new double[Looks];
        for (var i = 0; i < Looks; i++)
            differences[i] = Math.Abs(Difference(device, voice));
        // The middle one: this thread too is kept waiting now and then while it looks.
        return differences.Order().ElementAt(Looks / 2) * 1000;
    }

    /// <summary>Catches the moment at which the device takes its next block: then the one before begins to be heard.</summary>
    private static double Difference(SoundDevice device, Voice voice)
    {
        var before = voice.Frame;
        while (voice.Frame == before)
            Thread.SpinWait(20);
        var taken = PlatformClock.Now;
        var heard = (double)before / device.Rate - device.Latency;
        return voice.Clock.At(taken) - heard;
    }
}
