using System.Globalization;

namespace Game.LiveOps;

/// <summary>Works out when a campaign's reminders are due, on the clock of the player's zone.</summary>
public static class NotificationTimes
{
    /// <summary>So many showings of a campaign without an end, and never more of any.</summary>
    private const int WithoutEnd = 20, Most = 200;

    /// <summary>Nothing comes more often than once a minute.</summary>
    private static readonly TimeSpan shortest = TimeSpan.FromMinutes(1);

    /// <returns>One entry a showing; none in it for a time that cannot be read.</returns>
    public static IEnumerable<DateTime?> Of(ZelNotificationData campaign, DateTimeOffset now, TimeZoneInfo zone)
    {
        var end = Read(campaign.endTimeStr, zone);
        var start = Read(campaign.startTimeStr, zone);
        var times = campaign.type switch
        {
            "one_time" => [campaign.fireTimeStr.Length == 0 ? null : Read(campaign.fireTimeStr, zone) ?? start],
            "recurring" => Spaced(Recurring(campaign.fireTimeStr, start ?? now, end), campaign.limitPerNDays, end != null),
            _ => Spaced(Weekdays(campaign.fireTimeStr, start ?? now, end), campaign.limitPerNDays, end != null),
        };
        return times.Select(time => time is not { } moment ? (DateTime?)null : campaign.isRecipientTimeZone ? moment.DateTime : TimeZoneInfo.ConvertTime(moment, zone).DateTime);
    }

    /// <summary>A time without an offset is one of the player's clock.</summary>
    internal static DateTimeOffset? Read(string text, TimeZoneInfo zone)
    {
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var written)) return null;
        return written.Kind == DateTimeKind.Unspecified ? new DateTimeOffset(written, zone.GetUtcOffset(written))
            : DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, out var moment) ? moment : null;
    }

    private static IEnumerable<DateTimeOffset?> Spaced(IEnumerable<DateTimeOffset> steps, int days, bool hasEnd)
    {
        DateTimeOffset? last = null;
        var count = 0;
        foreach (var step in steps)
        {
            if (last is { } before && (step - before).TotalDays < days) continue;
            yield return last = step;
            if (++count >= (hasEnd ? Most : WithoutEnd)) yield break;
        }
    }

    private static IEnumerable<DateTimeOffset> Recurring(string period, DateTimeOffset from, DateTimeOffset? end)
    {
        if (period.Length < 2 || !int.TryParse(period[..^1], out var count) || count <= 0) yield break;
        var step = period[^1] switch
        {
            's' => TimeSpan.FromSeconds(count),
            'm' => TimeSpan.FromMinutes(count),
            'h' => TimeSpan.FromHours(count),
            'd' => TimeSpan.FromDays(count),
            'w' => TimeSpan.FromDays(7d * count),
            _ => TimeSpan.Zero,
        };
        if (step < shortest) yield break;
        for (var at = from; (end == null || at < end) && at.Year < 9000; at += step) yield return at;
    }

    /// <summary>"1,3,5/2": Mondays, Wednesdays and Fridays for two weeks.</summary>
    private static IEnumerable<DateTimeOffset> Weekdays(string text, DateTimeOffset from, DateTimeOffset? end)
    {
        if (text.Split('/') is not [var list, var length, ..] || list.Length == 0) yield break;
        var days = list.Split(',');
        if (!days.Any(static day => day is ['0' or '1' or '2' or '3' or '4' or '5' or '6'])) yield break;
        var horizon = from.AddDays(7 * (int.TryParse(length, out var weeks) ? Math.Clamp(weeks, 0, 520) : 1));
        var limit = end == null ? DateTimeOffset.MaxValue : end < horizon ? end : horizon;
        for (var at = from; at <= limit; at = at.AddDays(1))
            if (days.Contains(((int)at.DayOfWeek).ToString())) yield return at;
    }
}
