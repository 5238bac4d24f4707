using Microsoft.Data.Sqlite;
using Stage.Storage;

namespace Game.Analytics;

/// <summary>Runs one statement a call on the game's local database, on a connection of its own.</summary>
/// <remarks>
/// Values go beside the statement, where it says $1, $2 and so on; text from outside is never to become part of it. A failure
/// is logged and gives an empty result.
/// </remarks>
public class SQLiteService
{
    public const string DATABASE_NAME = "KQ_DB";

    /// <summary>For statements that only look, such as conditions that were put together from remote values.</summary>
    public bool IsReadOnly { get; init; }

    /// <summary>Why a statement failed, the last that did.</summary>
    public string? Error { get; private set; }

    public string DBConnectionString => new SqliteConnectionStringBuilder
    {
        DataSource = DatabasePath,
        Mode = IsReadOnly ? SqliteOpenMode.ReadOnly : SqliteOpenMode.ReadWriteCreate,
        // The file is closed after each call, so that it can be measured, copied and removed.
        Pooling = false,
    }.ToString();

    internal static string DatabasePath => Path.Combine(AppFolders.Data, DATABASE_NAME);

    /// <summary>Straight quotes for those that a phone's keyboard makes, in statements that somebody typed.</summary>
    public static string CleanUpQueryString(string query) => query.Replace('‘', '\'').Replace('’', '\'').Replace('“', '"').Replace('”', '"');

    public SQLiteResult ExecuteQuery(string query, params object?[] values)
    {
        var result = new SQLiteResult();
        Execute("ExecuteQuery", query, values, command =>
        {
            using var reader = command.ExecuteReader();
            result.ConvertFrom(reader);
        });
        return result;
    }

    /// <summary>Calls back before it returns, after a failure too.</summary>
    public void ExecuteQuery(string query, Action<SQLiteResult>? callback) => callback?.Invoke(ExecuteQuery(query));

    /// <returns>How many rows were changed.</returns>
    public int ExecuteNonQuery(string cmd, params object?[] values)
    {
        var changed = 0;
        Execute("ExecuteNonQuery", cmd, values, command => changed = command.ExecuteNonQuery());
        return changed;
    }

    /// <inheritdoc cref="ExecuteQuery(string, Action{SQLiteResult})"/>
    public void ExecuteNonQuery(string cmd, Action<int>? callback)
    {
        var changed = ExecuteNonQuery(cmd);
        callback?.Invoke(changed);
    }

    /// <summary>Gives the room of removed rows back to the disk.</summary>
    public void Vacuum() => ExecuteNonQuery("VACUUM;");

    private void Execute(string what, string statement, object?[] values, Action<SqliteCommand> run)
    {
        try
        {
            using var connection = new SqliteConnection(DBConnectionString);
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = statement;
            for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue("$" + (i + 1), values[i] ?? DBNull.Value);
            run(command);
        }
        catch (SqliteException e) when (DatabaseFile.SetAsideAfter(e.SqliteErrorCode, DatabasePath))
        {
            Execute(what, statement, values, run);
        }
        catch (Exception e) when (e is SqliteException or InvalidOperationException or IOException)
        {
            Error = e.Message;
            LogV2.LogError($"SQLiteService {what} error: {Error}");
        }
    }
}
