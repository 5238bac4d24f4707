using System.Globalization;

namespace Game.Profile;

/// <summary>
/// Dates as the profile and the preferences hold them, such as 12/24/2026 6:05:00 PM. The pattern is fixed here, since
/// the system's own one puts another kind of blank before AM and PM from release to release.
/// </summary>
public static class DateText
{
    private const string Pattern = "M/d/yyyy h:mm:ss tt";

    public static string Write(DateTime date) => date.ToString(Pattern, CultureInfo.InvariantCulture);

    /// <summary>None for a text that holds no date.</summary>
    public static DateTime? Read(string? text) =>
        DateTime.TryParse(text?.Replace('\u202f', ' '), CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : null;
}
