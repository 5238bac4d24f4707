/*
 * Plays audio sources on a test stage and checks that song time, volume and playing state follow
 * the stage's frames. One test puts in an offline device halfway through, to hear what comes out.
 */
using Stage.Frame;
using Stage.Sound;

namespace Stage.Tests.Sound;

public sealed class AudioSourceTests
{
    [Fact]
    public void ASongPlaysInStepWithTheFramesOfATest()
    {
        using var stage = new TestStage();
        var source = stage.Scene.Add("song").Add<AudioSource>();
        source.Clip = SoundRig.Tone(440, 10, 44100);
        source.Speed = 1.25f;
        source.Play();
        stage.Seconds(4);
        // Four seconds at speed 1.25 make five seconds of song.
        source.Clock.Now.ShouldBe(5, 0.001);
        source.Time.ShouldBe(5, 0.001);

        source.VolumeTo(0, 0.5f);
        stage.Seconds(0.6);
        source.Volume.ShouldBe(0);
        source.Node.IsOn = false;
        source.IsPlaying.ShouldBeFalse("a hidden node makes no sound");
    }

    [Fact]
    public void WhatIsShownBeforeTheSoundOpensIsHeardOnceItDoes()
    {
        using var stage = new TestStage();
        var source = stage.Scene.Add("music").Add<AudioSource>();
        source.Clip = SoundRig.Tone(440, 10);
        source.Play();
        stage.Seconds(1);

        var loudest = 0f;
        // The device reads the stage's real time in nanoseconds, and each block it plays goes
        // through the callback that keeps the loudest sample.
        SoundDevice.Current = SoundDevice.Offline(() => (long)(Time.RealNow * 1e9), 44100, heard =>
        {
            foreach (var sample in heard) loudest = Math.Max(loudest, Math.Abs(sample));
        });
        stage.Seconds(1);
        loudest.ShouldBeGreaterThan(0.1f);
        // The second before the device opened counts too: the song joins in at its present place
        // and does not start over.
        source.Clock.Now.ShouldBe(2, 0.05);
        source.Volume = 0;
        stage.Seconds(0.1);
        // Forgets the peak only after 0.1 seconds, so that sound from around the change of volume
        // does not count.
        loudest = 0;
        stage.Seconds(0.1);
        loudest.ShouldBe(0);
    }

    [Fact]
    public void ACopySoundsLikeItsOriginalButOnItsOwn()
    {
        using var stage = new TestStage();
        var original = stage.Scene.Add("effect").Add<AudioSource>();
        original.Clip = SoundRig.Tone(440, 10);
        original.Volume = 0.4f;
        original.PlaysWhenShown = true;
        var copy = original.Node.Copy(stage.Scene.Add("copies")).Get<AudioSource>()!;
        stage.Frames(2);
        copy.IsPlaying.ShouldBeTrue();
        copy.Volume.ShouldBe(0.4f);
        // The original was already shown when the flag was set, so only the copy, shown
        // afterwards, starts by itself.
        original.IsPlaying.ShouldBeFalse();
    }
}
