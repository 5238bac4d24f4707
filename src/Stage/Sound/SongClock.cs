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

    /// <summary>The voice's last jump.</summary>
    internal int Jump { get; set; }

    /// <summary>What is heard now. Never runs backwards, except where the voice itself was moved.</summary>
    public double Now
    {
        get
        {
            var seconds = timeline.At(device.FrameAt(time()), out var piece, out _);
            if (piece == lastPiece)
                seconds = Math.Max(seconds, lastSeconds);
            (lastSeconds, lastPiece) = (seconds, piece);
            return seconds;
        }
    }

    /// <summary>What was heard at the moment of an event's stamp.</summary>
    public double At(long stamp) => timeline.At(device.FrameAt(stamp), out _, out _);

    /// <summary>
    /// Like <see cref="Now"/>, but only once it is heard where the voice was last put. Until then, a few hundredths of a second on
    /// most devices, the sound before is still on its way to the ear.
    /// </summary>
    public bool TryNow(out double seconds) => TryAt(time(), out seconds);

    /// <inheritdoc cref="TryNow"/>
    public bool TryAt(long stamp, out double seconds)
    {
        seconds = timeline.At(device.FrameAt(stamp), out _, out var jump);
        return jump == Jump;
    }
}
