using Microsoft.Data.Sqlite;
using Stage.Storage;

namespace Server;

/// <summary>The server's one database. What was answered as done has reached the disk.</summary>
/// <remarks>
/// Commands are interpolated texts, and each value in them is bound, never written into the command:
/// <c>store.Run($"DELETE FROM scores WHERE account = {id}")</c>.
/// </remarks>
public sealed class Store(string folder)
{
    // Writers who find the file busy sleep for a noticeable time before they look again; here each is woken in turn.
    private static readonly Lock writing = new();

    private readonly string connection = new SqliteConnectionStringBuilder { DataSource = PathIn(folder), DefaultTimeout = 10 }.ToString();

    /// <summary>Lets a server whose database was damaged begin a new one. The old one stays beside it.</summary>
    public static void Check(string folder)
    {
        try
        {
            new Store(folder).Read($"SELECT COUNT(*) FROM sqlite_master", static row => row.GetInt32(0));
        }
        catch (SqliteException e)
        {
            SqliteConnection.ClearAllPools();
            if (!DatabaseFile.SetAsideAfter(e.SqliteErrorCode, PathIn(folder))) throw;
        }
    }

    /// <summary>All of them happen, or none.</summary>
    /// <returns>How many rows the last one has changed.</returns>
    public int Run(params FormattableString[] commands)
    {
        if (commands.Length == 0) return 0;
        lock (writing) return RunTogether(commands);
    }

    public List<T> Read<T>(FormattableString query, Func<SqliteDataReader, T> row)
    {
        using var open = Open();
        using var command = Prepare(open, query);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(row(reader));
        return rows;
    }

    private static string PathIn(string folder) => Path.Combine(folder, "players.db");

    private int RunTogether(FormattableString[] commands)
    {
        using var open = Open();
        using var together = open.BeginTransaction(deferred: false);
        var changed = 0;
        foreach (var text in commands)
        {
            using var command = Prepare(open, text);
            command.Transaction = together;
            changed = command.ExecuteNonQuery();
        }
        together.Commit();
        return changed;
    }

    private SqliteConnection Open()
    {
        var open = new SqliteConnection(connection);
        open.Open();
        using var mode = open.CreateCommand();
        mode.CommandText = "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;";
        mode.ExecuteNonQuery();
        return open;
    }

    private static SqliteCommand Prepare(SqliteConnection open, FormattableString text)
    {
        var command = open.CreateCommand();
        var names = new object[text.ArgumentCount];
        for (var i = 0; i < names.Length; i++)
        {
            names[i] = "$" + i;
            command.Parameters.AddWithValue("$" + i, text.GetArgument(i) ?? DBNull.Value);
        }
        command.CommandText = string.Format(text.Format, names);
        return command;
    }
}
