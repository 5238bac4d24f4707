using System.Text.RegularExpressions;
using Game.Analytics;

namespace Game.LiveOps;

/// <summary>
/// Reads the conditions of campaigns and parties, which count what the player did. They come from outside, so their text never
/// reaches the database: its few allowed pieces are read, and a query is made of them here.
/// </summary>
/// <remarks>
/// The form is <c>SELECT COUNT(*) >= 3 FROM song_start WHERE song_mode = 'normal'</c>: one table and its columns, with each
/// value bound. Anything else counts as a text that could not be run.
/// </remarks>
public static partial class LocalCondition
{
    /// <summary>What a text that yields nothing is worth.</summary>
    public const int None = int.MinValue;

    private static readonly string[] songColumns =
        ["utcDateTime", "song_id", "song_trove_id", "song_name", "song_mode", "song_unlock_type", "song_play_type", "location"];

    private static readonly string[] songTables =
        ["me_result", "me_start", "song_ap", "song_click", "song_end", "song_fail", "song_result", "song_revive", "song_start", "song_unlock", "unique_song_end", "unique_song_start"];

    /// <summary>The tables that a condition may look at, with their columns.</summary>
    private static readonly Dictionary<string, string[]> tables = new(songTables.Select(static name => KeyValuePair.Create(name, songColumns)))
    {
        [SQLiteTableEvent.TABLE_OTHER_EVENTS] = ["name", "utcDateTime"],
        [SQLiteTableUserProperties.TABLE_NAME] = ["key", "value"],
    };

    /// <summary>The number that the text yields; <see cref="None"/> for one that is not allowed or yields none.</summary>
    public static int Read(string text)
    {
        if (Translate(SQLiteService.CleanUpQueryString(text)) is not { } query)
        {
            LogV2.LogError("A condition is not of the allowed form: " + text);
            return None;
        }
        var result = new SQLiteService { IsReadOnly = true }.ExecuteQuery(query.Text, [.. query.Values]);
        return result.rows.Count == 0 ? None : result.GetIntValueInRow(0, 0);
    }

    /// <summary>A condition to begin: 1 is met, and so is none.</summary>
    public static bool HasBegun(string text) => string.IsNullOrWhiteSpace(text) || Read(text) == 1;

    /// <summary>A condition to end: only 0 is not met yet, and so is one that cannot be read.</summary>
    public static bool HasEnded(string text) => !string.IsNullOrWhiteSpace(text) && Read(text) is not (0 or None);

    internal static (string Text, List<object?> Values)? Translate(string text)
    {
        var match = Form().Match(text);
        if (!match.Success || !tables.TryGetValue(match.Groups["table"].Value, out var columns)) return null;

        List<object?> values = [];
        var terms = new List<string>();
        for (var i = 0; i < match.Groups["column"].Captures.Count; i++)
        {
            var column = Array.Find(columns, known => known.Equals(match.Groups["column"].Captures[i].Value, StringComparison.OrdinalIgnoreCase));
            if (column == null) return null;
            var value = match.Groups["value"].Captures[i].Value;
            values.Add(value[0] == '\'' ? value[1..^1].Replace("''", "'") : long.Parse(value));
            terms.Add($"{column} {match.Groups["sign"].Captures[i].Value} ${values.Count}");
        }
        var where = terms.Count == 0 ? "" : " WHERE " + string.Join(" AND ", terms);
        var compared = "";
        if (match.Groups["limit"].Success)
        {
            values.Add(long.Parse(match.Groups["limit"].Value));
            compared = $" {match.Groups["than"].Value} ${values.Count}";
        }
        // The name is one of the list, so it may stand in the statement.
        return ($"SELECT COUNT(*){compared} FROM {match.Groups["table"].Value}{where} LIMIT 1", values);
    }

    [GeneratedRegex("""
        ^\s*SELECT\s+COUNT\(\s*\*\s*\)\s*((?<than><=|>=|=|<|>)\s*(?<limit>\d{1,9})\s*)?\s*FROM\s+(?<table>\w+)
        (\s+WHERE\s+(?<column>\w+)\s*(?<sign><=|>=|=|<>|<|>|LIKE)\s*(?<value>'([^']|'')*'|\d{1,18})
        (\s+AND\s+(?<column>\w+)\s*(?<sign><=|>=|=|<>|<|>|LIKE)\s*(?<value>'([^']|'')*'|\d{1,18}))*)?\s*;?\s*$
        """, RegexOptions.IgnoreCase | RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture, 200)]
    private static partial Regex Form();
}
