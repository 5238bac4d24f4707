using Stage.Frame;

namespace Game.Online;

/// <summary>Counts a season down, and says how long it lasts: "02d 05h left", and hours and minutes on the last day.</summary>
public sealed class SeasonClock
{
    private const float SecondsAStep = 60;

    /// <summary>Milliseconds.</summary>
    private int left;

    private float sinceStep;

    /// <summary>The season has ended, or the clock stands.</summary>
    public bool IsOver => left <= 0;

    public string Text
    {
        get
        {
            var time = TimeSpan.FromMilliseconds(Math.Max(left, 0));
            return time.TotalDays >= 1 ? Say(time.Days, "1432", time.Hours, "1433") : Say(time.Hours, "1433", time.Minutes, "1434");
        }
    }

    /// <param name="milliseconds">Until the season ends.</param>
    public void Start(int milliseconds) => (left, sinceStep) = (milliseconds, 0);

    public void Stop() => left = 0;

    /// <summary>Counts a frame.</summary>
    /// <returns>Whether the time reads another way now, which it does once a minute.</returns>
    public bool Tick()
    {
        if (IsOver) return false;
        sinceStep += Time.Delta;
        if (sinceStep < SecondsAStep) return false;
        sinceStep -= SecondsAStep;
        left -= (int)SecondsAStep * 1000;
        return true;
    }

    private static string Say(int first, string unit, int second, string smaller) =>
        $"{first:D2}{Localization.Get(unit)} {second:D2}{Localization.Get(smaller)} {Localization.Get("1426")}";
}
