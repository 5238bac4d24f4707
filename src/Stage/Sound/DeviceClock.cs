namespace Stage.Sound;

/// <summary>
/// Tells which frame of the device is heard at any moment. The device asks for its blocks at uneven times; the clock follows their
/// trend and not each of them, so it runs as evenly as the card itself.
/// </summary>
internal sealed class DeviceClock
{
    private const double Second = 1e9;

    /// <summary>How fast the clock follows, in turns a second: quickly at first, then calmly.</summary>
    private const double FirstPull = 2, LastPull = 0.1;

    /// <summary>The pace of a real card differs from its name by less than this.</summary>
    private const double MostDrift = 0.01;

    /// <summary>A single request may be this uneven; beyond, only so much of it counts.</summary>
    private const double Uneven = 0.01 * Second;

    /// <summary>Later than what a device has in store: it fell silent or was changed, and everything after is shifted.</summary>
    private const double Lost = 0.05 * Second;

    /// <summary>A gap longer than any device makes between its requests: it stood still or was replaced. Longer yet, and the whole machine slept.</summary>
    private const double StoodStill = 0.25 * Second, Slept = 10 * Second;

    /// <summary>When requests stay off by this much on average, the device has slipped and the clock hurries after it.</summary>
    private const double Slipped = 0.004 * Second;

    private readonly double usualPace;
    private readonly Latest<Anchor> anchor = new();
    private double pull;
    private double usuallyLate;

    public DeviceClock(int rate)
    {
        usualPace = Second / rate;
        anchor.Write(new Anchor { Pace = usualPace });
    }

    /// <summary>A frame, the moment at which it is heard, and the nanoseconds from one frame to the next.</summary>
    private struct Anchor
    {
        public double Frame;
        public double Time;
        public double Pace;

        public readonly double TimeOf(long frame) => Time + (frame - Frame) * Pace;
    }

    /// <summary>Fixes the moment of a frame; from there on the pace is exact.</summary>
    public void Set(long frame, long time)
    {
        anchor.Write(new Anchor { Frame = frame, Time = time, Pace = usualPace });
        pull = FirstPull;
        usuallyLate = 0;
    }

    /// <summary>Takes in that a block was asked for, whose first frame should be heard at the given time.</summary>
    public void Follow(long frame, int count, long heard)
    {
        var last = anchor.Read();
        var expected = last.TimeOf(frame);
        var late = heard - expected;
        if (pull == 0 || Math.Abs(late) > Lost)
        {
            Set(frame, heard);
            return;
        }

        var block = count * usualPace / Second;
        late = Math.Clamp(late, -Uneven, Uneven);
        usuallyLate += (late - usuallyLate) * Math.Min(1, block / 0.1);
        pull = Math.Abs(usuallyLate) > Slipped ? FirstPull : Math.Max(LastPull, pull * (1 - block));

        var turn = 2 * Math.PI * pull * block;
        var pace = last.Pace + (count > 0 ? turn * turn * late / count : 0);
        anchor.Write(new Anchor
        {
            Frame = frame,
            Time = expected + Math.Sqrt(2) * turn * late,
            Pace = Math.Clamp(pace, usualPace * (1 - MostDrift), usualPace * (1 + MostDrift)),
        });
    }

    /// <summary>How many frames would have been heard before the given moment, had the device not stood still until it asked for this one.</summary>
    public int Missed(long frame, long heard)
    {
        var last = anchor.Read();
        var late = heard - last.TimeOf(frame);
        return pull > 0 && late is > StoodStill and < Slept ? (int)(late / last.Pace) : 0;
    }

    public double FrameAt(long time)
    {
        var now = anchor.Read();
        return now.Frame + (time - now.Time) / now.Pace;
    }
}
