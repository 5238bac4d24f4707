namespace Game.Profile;

/// <summary>Days and countdowns between dates, some by the device's clock and some by the server's.</summary>
public static class TimeHelper
{
    public static DateTime UnixTimeStampToDateTime(double unixTimeStamp) => DateTime.UnixEpoch.AddSeconds(unixTimeStamp);

    /// <summary>Takes the clock reading as it is, whatever zone it is of.</summary>
    public static double DateTimeToUnixTimeStamp(DateTime dt) => (dt - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Whole days from that tick count to now; 0 for a text that is none.</summary>
    public static int GetDifferenceDayBetweenTimestampsWithNow(string oldstring) =>
        long.TryParse(oldstring, out var ticks) ? GetDifferenceDayBetweenTimestampsWithNow(ticks) : 0;

    public static int GetDifferenceDayBetweenTimestampsWithNow(long longDay) => (DateTime.Now - new DateTime(longDay)).Days;

    public static TimeSpan GetDifferenceTimeSpanBetweenTimestampsWithNow(long longDay) =>
        (GlobalService.Instance.GetCurrentTime() - new DateTime(longDay)).Duration();

    public static DateTime ParseLongToDateTime(long time) => new(time);

    /// <summary>What is left by the server's clock until that tick count and some hours; negative once it has passed.</summary>
    public static TimeSpan GetTimeSpanUTCInServer(long dateString, double addMoreHours) =>
        new DateTime(dateString).AddHours(addMoreHours) - GlobalService.Instance.GetCurrentUTCTime();

    /// <summary>What is left by the device's clock until that tick count and some minutes.</summary>
    public static TimeSpan GetTimeSpanCountDownLocal(long dateString, double addMoreMin) => new DateTime(dateString).AddMinutes(addMoreMin) - DateTime.Now;

    /// <summary>Whether the date is not over yet by the server's clock.</summary>
    public static bool IsClosingDate(long date) => date >= GlobalService.Instance.GetCurrentUTCTime().Ticks;

    /// <summary>Year, month and day from a text; the first day of 1970 when it holds no such date.</summary>
    public static DateTime ConvertStringToDate(string s, char c)
    {
        try
        {
            var parts = s.Split(c);
            return new DateTime(int.Parse(parts[0]), int.Parse(parts[1]), int.Parse(parts[2]));
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentOutOfRangeException or IndexOutOfRangeException)
        {
            return new DateTime(1970, 1, 1);
        }
    }

    /// <summary>Whether the second date falls on a later day of the calendar.</summary>
    public static bool IsNextDay(DateTime prev, DateTime next) => next.Date > prev.Date;
}
