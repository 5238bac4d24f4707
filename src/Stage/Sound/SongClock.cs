namespace Stage.Sound;

/// <summary>
/// The moment of a voice's clip that the player hears, in seconds. It follows the sound device and not the frames of the game:
/// a frame that took long changes nothing. It runs below 0 while a delayed start is awaited, and on past the clip's end.
/// </summary>
public sealed class SongClock
{
    private readonly DeviceClock device;
    private readonly Timeline timeline;
    private readonly Func<long> time;
    private double lastSeconds;
    private int lastPiece = -1;

    internal SongClock(DeviceClock device, Timeline timeline, Func<long> time)
    {
        this.device = device;
        this.timeline = timeline;
        this.time = time;
    }

    /// <summary>What is heard now. Never runs backwards, except where the voice itself was moved.</summary>
    public double Now
    {
        get
        {
            var seconds = timeline.At(device.FrameAt(time()), out var piece);
            if (piece == lastPiece)
                seconds = Math.Max(seconds, lastSeconds);
            (lastSeconds, lastPiece) = (seconds, piece);
            return seconds;
        }
    }

    /// <summary>What was heard at the moment of an event's stamp.</summary>
    public double At(long stamp) => timeline.At(device.FrameAt(stamp), out _);
}
