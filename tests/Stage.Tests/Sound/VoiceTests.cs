/*
 * Drives voices in simulated time and judges them by the samples that come out. Setting an order
 * on a voice changes what it reports at once, but sound and clock move on only when the rig plays
 * frames, or when the clock variable is raised and the device updated. The rig gathers its output
 * in one growing list, so a test finds the sound of a step by counting the frames played before
 * it.
 */
using Stage.Sound;

namespace Stage.Tests.Sound;

public sealed class VoiceTests
{
    /// <summary>
    /// The ramp's sample i is i / 1,000,000, so an output value names the clip frame it came from.
    /// </summary>
    [Fact]
    public void ASeekLandsOnTheExactSample()
    {
        using var rig = new SoundRig();
        using var voice = new Voice(rig.Device) { Clip = SoundRig.Ramp(100_000) };
        voice.Play();
        rig.PlayFrames(1000);
        rig.Left[..1000].ShouldBe(Enumerable.Range(0, 1000).Select(i => i / 1_000_000f));

        // After the seek, output frame 1000 + i carries clip frame 54,321 + i. The first 300
        // frames are left out because old and new sound are blended there.
        voice.Frame = 54_321;
        voice.Frame.ShouldBe(54_321);
        rig.PlayFrames(1000);
        // Once the cut has been eased over.
        for (var i = 300; i < 1000; i++)
            rig.Left[1000 + i].ShouldBe((54_321 + i) / 1_000_000f);
        voice.Frame.ShouldBe(55_321);

        voice.Pause();
        rig.PlayFrames(1000);
        // Seeking while paused has to hold until the voice goes on: 0.5 s at 48,000 frames a
        // second is frame 24,000. The silent 1000 frames of the pause are in the list too, which
        // is why the check starts at 3000.
        voice.Time = 0.5;
        voice.Unpause();
        rig.PlayFrames(1000);
        for (var i = 300; i < 1000; i++)
            rig.Left[3000 + i].ShouldBe((24_000 + i) / 1_000_000f);
    }

    [Fact]
    public void EveryOrderShowsAtOnce()
    {
        using var rig = new SoundRig();
        using var voice = new Voice(rig.Device) { Clip = SoundRig.Ramp(48_000) };
        voice.Play();
        voice.IsPlaying.ShouldBeTrue();
        rig.Play(0.25);
        voice.Pause();
        voice.State.ShouldBe(VoiceState.Paused);
        rig.Play(0.25);
        voice.Time.ShouldBe(0.25, 0.0001);

        voice.Play();
        rig.Play(0.25);
        voice.Time.ShouldBe(0.5, 0.0001, "playing goes on from a pause");
        // Play has two meanings: on a paused voice it goes on, on a playing one it starts over.
        voice.Play();
        voice.Time.ShouldBe(0, "playing anew begins at the start");

        // The clip lasts one second, so 1.1 s runs past its end, and the voice stops itself and
        // goes back to 0.
        rig.Play(1.1);
        voice.State.ShouldBe(VoiceState.Stopped, "the clip is over");
        voice.Time.ShouldBe(0);
        voice.Time = 0.75;
        voice.Play();
        rig.Play(0.1);
        voice.Time.ShouldBe(0.85, 0.0001, "a stopped voice starts where it was set");

        voice.Clip = SoundRig.Tone(440, 1);
        voice.State.ShouldBe(VoiceState.Stopped, "another clip stops the voice");
        // This first tenth of a second may still hold the fading rest of the old clip. Only what
        // follows has to be silent.
        rig.Play(0.1);
        var before = rig.Left.Count;
        rig.Play(0.1);
        rig.Left[before..].ShouldAllBe(sample => sample == 0);
    }

    [Fact]
    public void ALoopHasNoSeam()
    {
        using var rig = new SoundRig();
        using var voice = new Voice(rig.Device) { Clip = SoundRig.Ramp(700), IsLooping = true };
        voice.Play();
        rig.PlayFrames(3000);
        rig.Left[..3000].ShouldBe(Enumerable.Range(0, 3000).Select(i => i % 700 / 1_000_000f));
        // 3000 frames are four rounds of 700 and 200 frames more, so the clock has to stand at 200
        // / 48,000 s, give or take about two frames.
        voice.Clock.At(rig.Now).ShouldBe(3000 % 700 / 48000.0, 0.00005);
    }

    [Fact]
    public void NothingClicksWhenSoundsAreCutOrTurnedDown()
    {
        using var rig = new SoundRig();
        // The steepest step of the tone itself is 0.5 * 2 pi * 100 / 48000.
        using var voice = new Voice(rig.Device) { Clip = SoundRig.Tone(100, 10) };
        Action[] cuts =
        [
            voice.Play, () => voice.Frame = 123_456, () => voice.Frame = 77_777, voice.Pause, voice.Play, () => voice.Volume = 0.1f,
            () => voice.IsMuted = true, () => voice.IsMuted = false, () => voice.Volume = 1, () => voice.Frame = 3_333, voice.Stop,
        ];
        foreach (Action cut in cuts)
        {
            cut();
            // A period of the tone is 480 frames, so 1111 frames end in mid-wave and the cuts meet
            // the tone at differing points.
            rig.PlayFrames(1111);
        }

        // The tone's own steps reach about 0.0065. A bare cut could jump by many times that, so
        // 0.012 leaves room for a fade and none for a click.
        var steepest = rig.Left.Zip(rig.Left.Skip(1), (a, b) => Math.Abs(b - a)).Max();
        steepest.ShouldBeLessThan(0.012f);
    }

    [Fact]
    public void FortyEffectsAtOnceNeitherClipNorAllocate()
    {
        long now = 0;
        float peak = 0;
        var played = 0;
        using var device = SoundDevice.Offline(() => now, 48000, samples =>
        {
            played += samples.Length;
            foreach (var sample in samples)
                peak = Math.Max(peak, Math.Abs(sample));
        });
        Clip effect = SoundRig.Tone(880, 0.5, 44100, loudness: 1);
        var voices = Enumerable.Range(0, 40).Select(_ => new Voice(device) { Clip = effect }).ToArray();
        // The first burst is a rehearsal: whatever is set up once on first use is allocated here,
        // before the counting starts.
        Burst();

        var before = GC.GetAllocatedBytesForCurrentThread();
        Burst();
        (GC.GetAllocatedBytesForCurrentThread() - before).ShouldBe(0);
        played.ShouldBeGreaterThan(48000);
        peak.ShouldBeInRange(0.9f, 1);

        // Sixty steps of 16,666,667 ns make one second. A voice starts in each of the first 40
        // steps and sounds for half a second, so about 30 full-loudness tones overlap. Voice i is
        // played again a whole second later, when its last sound is over.
        void Burst()
        {
            for (var i = 0; i < 60; i++)
            {
                if (i < 40)
                    voices[i].Play();
                now += 16_666_667;
                device.Update();
            }
        }
    }

    [Fact]
    public void TheSpectrumShowsWhatPlaysEvenUnheard()
    {
        using var rig = new SoundRig();
        // The middle of bin 40 of 256, each half the rate divided by 256 wide.
        using var voice = new Voice(rig.Device) { Clip = SoundRig.Tone(40 * 24000.0 / 256, 1, loudness: 1), IsMuted = true };
        // Bin 40 lies at 40 * 93.75 = 3750 Hz. Muting silences the output but must leave the
        // spectrum at full height.
        var bins = new float[Voice.SpectrumBins];
        voice.Play();
        voice.ReadSpectrum(bins);
        rig.Play(0.1);
        voice.ReadSpectrum(bins);
        bins[40].ShouldBe(1, 0.01);
        bins.Where((_, bin) => bin != 40).Max().ShouldBeLessThan(0.01f);
        rig.Left.ShouldAllBe(sample => sample == 0);
    }

    [Fact]
    public void ASongThatWasReplacedLeavesTheMemory()
    {
        using var rig = new SoundRig();
        using var voice = new Voice(rig.Device);
        WeakReference first = PlaySome();
        voice.Clip = SoundRig.Tone(220, 0.1);
        // Playing on after the change gives voice and device the chance to let go of the old clip
        // before the collection.
        rig.Play(0.1);
        GC.Collect();
        first.IsAlive.ShouldBeFalse();

        // The clip is held by a local only in here. Were this inlined, the caller's frame could
        // keep it alive through the collection.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        WeakReference PlaySome()
        {
            Clip clip = SoundRig.Tone(440, 1);
            voice.Clip = clip;
            voice.Play();
            rig.Play(0.1);
            return new WeakReference(clip);
        }
    }
}
