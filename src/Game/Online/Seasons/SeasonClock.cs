namespace Game.Online;

/// <summary>Says how long a season lasts: "02d 05h left", and hours and minutes on the last day.</summary>
public static class SeasonClock
{
    public static string Text(int milliseconds)
    {
        var left = TimeSpan.FromMilliseconds(Math.Max(milliseconds, 0));
        return left.TotalDays >= 1 ? Say(left.Days, "1432", left.Hours, "1433") : Say(left.Hours, "1433", left.Minutes, "1434");

        static string Say(int first, string unit, int second, string smaller) =>
            $"{first:D2}{Localization.Get(unit)} {second:D2}{Localization.Get(smaller)} {Localization.Get("1426")}";
    }
}
