namespace Server.Seasons;

/// <summary>When seasons begin and end: one follows the other, always on a Monday.</summary>
internal static class SeasonCalendar
{
    public const int Days = 14;

    private static readonly DateTimeOffset first = new(2026, 1, 5, 0, 0, 0, TimeSpan.Zero);

    /// <summary>From 1.</summary>
    public static int At(DateTimeOffset time) => Math.Max((int)Math.Floor((time - first).TotalDays / Days) + 1, 1);

    public static DateTimeOffset StartOf(int season) => first.AddDays((season - 1) * (double)Days);

    public static DateTimeOffset EndOf(int season) => StartOf(season + 1);

    /// <summary>How much of a season is over, from 0 to 1.</summary>
    public static double ShareOf(int season, DateTimeOffset time) => Math.Clamp((time - StartOf(season)).TotalDays / Days, 0, 1);
}
