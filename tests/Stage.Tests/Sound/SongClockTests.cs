/*
 * Checks that a voice's clock tells which moment of the song is heard, through delays, seeks,
 * uneven requests and stalled output. Device time is in nanoseconds and moves only when a test
 * moves it, through the rig or through a captured variable. Expected song times are worked out
 * from that time and compared with the clock.
 */
using Stage.Sound;

namespace Stage.Tests.Sound;

public sealed class SongClockTests
{
    private const long Millisecond = 1_000_000;

    [Fact]
    public void FollowsTheSongThroughDelaySpeedPauseSeekAndEnd()
    {
        using var rig = new SoundRig();
        using var voice = new Voice(rig.Device) { Clip = SoundRig.Tone(440, 3, 44100), Speed = 1.5f };
        voice.PlayDelayed(0.4);
        var start = rig.Now;
        rig.Play(1);
        // 0.1 seconds in, 0.3 of the delay are left: -0.3 * 1.5 = -0.45.
        voice.Clock.At(start + 100 * Millisecond).ShouldBe(-0.45, 0.0001, "time runs before the first sample");
        // 0.6 seconds have sounded at speed 1.5, which makes 0.9.
        voice.Clock.Now.ShouldBe(0.9, 0.0001);
        voice.Clock.At(rig.Now - 200 * Millisecond).ShouldBe(0.6, 0.0001, "a press is judged at its own moment");

        voice.Pause();
        rig.Play(0.5);
        voice.Clock.Now.ShouldBe(0.9, 0.0001);
        voice.Unpause();
        rig.Play(0.1);
        voice.Clock.Now.ShouldBe(1.05, 0.0001);

        voice.Time = 2.5;
        rig.Play(0.1);
        voice.Clock.Now.ShouldBe(2.65, 0.0001);
        // The jump was 100 ms ago, so this asks for 50 ms before it: 1.05 - 0.05 * 1.5 = 0.975.
        voice.Clock.At(rig.Now - 150 * Millisecond).ShouldBe(0.975, 0.0001, "what was heard before the jump");
        rig.Play(0.5);
        voice.IsPlaying.ShouldBeFalse();
        // 2.65 + 0.5 * 1.5 = 3.4, though the clip is only 3 seconds long.
        voice.Clock.Now.ShouldBe(3.4, 0.0001, "time runs on past the last sample");
    }

    [Fact]
    public void AgreesWithTheDeviceWhenItsRequestsAreUnevenAndTheGameHangs()
    {
        const int rate = 48000, block = 512, latency = 512;
        long now = 0;
        // A card whose pace differs a little from its name, as all do.
        const double pace = 1e9 / rate * 1.0003;
        using var device = SoundDevice.Offline(() => now, rate);
        using var voice = new Voice(device) { Clip = SoundRig.Tone(440, 60) };
        voice.Play();

        // A fixed seed makes the same delays in each run.
        var chance = new Random(7);
        var samples = new float[2 * block];
        double worst = 0, last = 0, nextLook = 1e9;
        for (var request = 0; request < 3000; request++)
        {
            // Requests come late by up to five milliseconds, whenever the system finds the time.
            var due = request * block * pace;
            // The cube keeps most delays short and lets a few come near the full five
            // milliseconds.
            now = (long)(due + 5e6 * Math.Pow(chance.NextDouble(), 3));
            device.FillFollowing(samples, now + (long)(latency * pace));

            // The game looks about sixty times a second, but hangs for half a second every three.
            if (now < nextLook)
                continue;
            // 280 requests of 512 frames last about three seconds, so the long gap comes once in
            // that time.
            nextLook = now + (request % 280 < 2 ? 500e6 : 16e6);
            // The truth to compare with: frames the card has played by now, less those still on
            // their way to the ear, in seconds of song.
            var heard = (now / pace - latency) / rate;
            var told = voice.Clock.Now;
            // However the clock corrects itself, it must not step back.
            told.ShouldBeGreaterThanOrEqualTo(last);
            last = told;
            worst = Math.Max(worst, Math.Abs(told - heard));
        }

        worst.ShouldBeLessThan(0.005);
        TestContext.Current.TestOutputHelper?.WriteLine($"worst difference {worst * 1000:0.00} ms");
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(4)]
    public void GoesOnWhileTheOutputStandsStillAndTheSoundComesBackInTime(double seconds)
    {
        const int rate = 48000, block = 480;
        long now = 0;
        using var device = SoundDevice.Offline(() => now, rate);
        using var voice = new Voice(device) { Clip = SoundRig.Ramp(6 * rate, rate) };
        voice.Play();

        var samples = new float[2 * block];
        for (; now < (2 + seconds) * 1e9; now += 10 * Millisecond)
        {
            // From second 1 on, nothing is asked of the device for the given time, but the clock
            // is still checked.
            if (now < 1e9 || now >= (1 + seconds) * 1e9)
            {
                // A ramp's sample is its frame divided by a million, so the first sample tells
                // which moment is heard. After the gap it must be the present one, not the one
                // where the output stopped.
                device.FillFollowing(samples, now);
                (samples[0] * 1_000_000 / rate).ShouldBe(now / 1e9f, 0.001f, "what is heard");
            }
            voice.Clock.Now.ShouldBe(now / 1e9, 0.001, "what the tiles follow");
        }
    }
}
