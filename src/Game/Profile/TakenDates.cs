using System.Globalization;
using Stage.Storage;

namespace Game.Profile;

/// <summary>Remembers what was taken on which date: a clock that is set forward and back brings the same date again, but not its gifts.</summary>
/// <param name="key">The preference that keeps it.</param>
public sealed class TakenDates(string key)
{
    /// <summary>Enough for a clock that is moved by a month and back.</summary>
    private const int Remembered = 400;

    private IEnumerable<string> All => Preferences.GetText(key).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public void Add(DateTime date, int what = 0) => Preferences.SetText(key, string.Join(' ', All.Append(Write(date, what)).TakeLast(Remembered)));

    public bool Has(DateTime date, int what = 0) => All.Contains(Write(date, what));

    private static string Write(DateTime date, int what) => $"{date.ToString("yyyyMMdd", CultureInfo.InvariantCulture)}:{what}";
}
