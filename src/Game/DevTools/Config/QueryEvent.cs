using Game.Analytics;
using Stage.Device;

namespace Game.DevTools;

/// <summary>Runs statements on the local database of events, reminders and the player's properties.</summary>
public sealed class QueryEvent : ToolPanel
{
    private const string Tables = "WITH all_tables AS (SELECT name FROM sqlite_master WHERE type = 'table') SELECT at.name table_name, pti.* FROM all_tables at INNER JOIN pragma_table_info(at.name) pti ORDER BY table_name";

    /// <summary>More letters than anybody reads would hold up the screen.</summary>
    private const int LongestShown = 10_000;

    private string queryInput = "", queryResult = "";

    public override string Title => "Events";

    public override void Shown() => queryInput = queryResult = "";

    public override void Draw(Gui gui)
    {
        gui.Field("SQL", ref queryInput, 5);
        gui.Columns(4);
        if (gui.Button("Run")) RunQuery();
        if (gui.Button("Tables"))
        {
            queryInput = Tables;
            RunQuery();
        }
        if (gui.Button("Copy")) Clipboard.Text = queryResult;
        if (gui.Button("Clear")) queryResult = "";
        gui.Columns(1);
        gui.Text(queryResult.Length > LongestShown ? queryResult[..LongestShown] + "\n... (limit show)" : queryResult);
    }

    private void RunQuery()
    {
        if (queryInput.Length > 0) queryResult = Run(queryInput);
    }

    /// <returns>The rows or, of a statement that only changes some, their number. Of one that failed, why.</returns>
    internal static string Run(string statement)
    {
        var (database, query) = (new SQLiteService(), SQLiteService.CleanUpQueryString(statement));
        var result = query.Contains("select", StringComparison.OrdinalIgnoreCase) ? database.ExecuteQuery(query).ToStringFull() : $"{database.ExecuteNonQuery(query)}";
        return database.Error ?? result;
    }
}
