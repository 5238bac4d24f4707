using Game.Config;

namespace Game.Analytics;

/// <summary>Makes the local database smaller once it has passed a size, where the remote configuration asks for it.</summary>
public static class SQLiteDBCleaner
{
    public const string EVENT_CHECK_CLEAN_SQLITE_DONE = "check_clean_sqlite_done";

    /// <summary>What the configuration may choose from. It cannot add to them.</summary>
    private static readonly string[] statements =
    [
        "DELETE FROM LocalNotification WHERE eventLogged = TRUE",
        "DELETE FROM OtherEvents",
    ];

    public static void CheckCleanDB()
    {
        var config = ConfigManager.Instance.configsFrb?.sqliteDBCleanConfig ?? new SQLiteDBCleanConfig();
        var before = GetDBFileSizeInKB();
        if (!CheckIfCleanable(before, config)) return;
        var database = new SQLiteService();
        var isDone = statements.Contains(config.handleQuery.Trim()) && database.ExecuteNonQuery(config.handleQuery.Trim()) > 0;
        if (isDone) database.Vacuum();
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(EVENT_CHECK_CLEAN_SQLITE_DONE, new Dictionary<string, object?>
        {
            ["result"] = isDone ? "success" : "fail",
            ["size_kb_before"] = before,
            ["size_kb_after"] = GetDBFileSizeInKB(),
        });
    }

    public static bool CheckIfCleanable(long currentDBSize, SQLiteDBCleanConfig config) =>
        config.sizeExceedKB >= 1 && currentDBSize >= config.sizeExceedKB && !string.IsNullOrWhiteSpace(config.handleQuery);

    /// <summary>-1 where there is no database yet.</summary>
    public static long GetDBFileSizeInKB() => new FileInfo(SQLiteService.DatabasePath) is { Exists: true } file ? file.Length / 1024 : -1;
}
