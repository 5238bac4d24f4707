using Stage.Frame;

namespace Stage.Routines;

/// <summary>What a routine can yield besides null (the next frame), another routine, its steps, or a task.</summary>
public static class Wait
{
    /// <summary>After everything of this frame, drawing included.</summary>
    public static readonly object EndOfFrame = new();

    /// <summary>Game seconds, counted from the end of the last timed wait, so that chains do not drift.</summary>
    public static IWait Seconds(double seconds) => new TimedWait(seconds, isReal: false);

    /// <summary>Seconds that also pass while the game time stands still.</summary>
    public static IWait RealSeconds(double seconds) => new TimedWait(seconds, isReal: true);

    public static IWait Until(Func<bool> condition) => new ConditionWait(condition, double.PositiveInfinity);

    /// <summary>Until the condition holds, at most that many real seconds.</summary>
    public static IWait Until(Func<bool> condition, double limit) => new ConditionWait(condition, limit);

    public static IWait While(Func<bool> condition) => new ConditionWait(() => !condition(), double.PositiveInfinity);

    internal sealed class TimedWait(double seconds, bool isReal) : IWait
    {
        private double due = double.NaN;

        public bool IsOver => (isReal ? Time.RealNow : Time.Now) >= due - 1e-9;

        internal double Length => seconds;

        internal double Begin(double gameFrom, double realFrom) => due = (isReal ? realFrom : gameFrom) + seconds;

        internal bool IsReal => isReal;

        internal double Due => due;
    }

    private sealed class ConditionWait(Func<bool> condition, double limit) : IWait
    {
        private readonly double until = Time.RealNow + limit;

        public bool IsOver => condition() || Time.RealNow >= until;
    }
}
