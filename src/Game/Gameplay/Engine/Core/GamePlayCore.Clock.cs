using Stage.Frame;
using Stage.Sound;

namespace Game.Gameplay.Engine;

// The song's clock, and the camera that follows it.
public sealed partial class GamePlayCore
{
    /// <summary>Frames and the sound's clock are uneven by less than this.</summary>
    private const double Uneven = 0.004;

    /// <summary>A sound may start late by a buffer. The lanes make up for it in a few frames; from here on they jump to the music.</summary>
    private const double Leap = 0.03;

    /// <summary>After a longer gap the player has seen nothing of the song: it goes on where it was.</summary>
    private const float LostSight = 1;

    private const double GlideTime = 0.2;

    public float deltaTime;
    public float accumulatedDeltaTimeCurrentLoop;

    private readonly FramePace pace = new();
    private double playTime;
    private long startFrame;
    private bool isHeard;
    private double heardAtStart;

    // The camera's height is worked out anew each frame, so that no error adds up over a song.
    private double cameraAtStart;
    private double glide, glideStart;

    /// <summary>How far the lanes still have to glide.</summary>
    private double GlideLeft
    {
        get
        {
            var left = Math.Clamp(1 - (playTime - glideStart) / GlideTime, 0, 1);
            return glide * left * left;
        }
    }

    /// <summary>Seconds of play since the chart's start: chart time divided by <see cref="CurrentScale"/>.</summary>
    public float elapsedTime => (float)playTime;

    /// <summary>The recording's place that belongs to a moment of play.</summary>
    private double AudioAt(double time) => audioStart + delaySync + time * CurrentScale;

    /// <summary>Moves the clock on. The music leads; frames only smooth the way between.</summary>
    private void AdvanceClock()
    {
        var before = playTime;
        var step = pace.Step(Time.RealDelta);
        if (Time.RealDelta > LostSight && isHeard)
        {
            PlayAudio();
        }
        else if (Time.FrameCount > startFrame)
        {
            var expected = playTime + step;
            if (isHeard && source!.Clock.TryNow(out var heard))
            {
                var now = (heard - heardAtStart) / CurrentScale;
                playTime = expected + (now - expected) * (Math.Abs(now - expected) switch { < Uneven => 0.1, < Leap => 0.25, _ => 1 });
            }
            else
            {
                playTime += Math.Min(Time.RealDelta, LostSight) * Time.Scale;
            }
            playTime = Math.Max(playTime, before);
        }
        deltaTime = (float)(playTime - before);
        accumulatedDeltaTimeCurrentLoop += deltaTime;
    }

    /// <summary>Puts the clock on a moment; its next step counts from this frame on.</summary>
    private void SetClock(double time)
    {
        playTime = time;
        startFrame = Time.FrameCount;
    }

    /// <summary>Plays the recording from the place that belongs to the clock's time.</summary>
    private void PlayAudio()
    {
        var place = AudioAt(playTime);
        heardAtStart = AudioAt(0) - SoundDevice.Current.Latency * CurrentScale;
        source!.Stop();
        source.Time = place;
        // Past its end, with its node hidden or in a rush there is nothing to hear, and the frames keep time.
        if (place < source.Clip!.Length && Time.Scale <= 1) source.Play();
        isHeard = source.IsPlaying;
    }

    private void PlaceCamera(double time)
    {
        if (cam == null) return;
        var place = cam.Node.Position;
        cam.Node.Position = place with { Y = (float)(cameraAtStart + scroll.WayAt(time) - GlideLeft) };
    }

    /// <summary>Nobody moved the camera while the song stood still; a glide that was under way goes on.</summary>
    private bool IsCameraInPlace =>
        cam != null && Math.Abs(cam.Node.Position.Y - (cameraAtStart + scroll.WayAt(playTime) - GlideLeft)) < 0.001;

    /// <summary>Takes the camera's height as that of the clock's time.</summary>
    private void AnchorCamera()
    {
        if (cam != null) cameraAtStart = cam.Node.Position.Y - scroll.WayAt(playTime);
        glide = 0;
    }

    /// <summary>The clock was put on a tile's time, so the tile belongs on the line: the lanes glide there.</summary>
    private void BringToLine(TileBase tile)
    {
        AnchorCamera();
        if (syncLine == null) return;
        glide = tile.Node.Position.Y + 0.5f * tileSizeY - syncLine.Position.Y;
        cameraAtStart += glide;
        glideStart = playTime;
    }

    /// <summary>Before a press or a release looks for its tile, the lanes go to where they were at that moment.</summary>
    private void AimAt(long stamp)
    {
        if (!isPlaying || isEnded || !isHeard || !source!.Clock.TryAt(stamp, out var heard)) return;
        var time = (heard - heardAtStart) / CurrentScale;
        if (Math.Abs(time - playTime) < LostSight) PlaceCamera(time);
    }
}
