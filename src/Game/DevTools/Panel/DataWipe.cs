using Game.Analytics;
using Game.Content;
using Game.Services;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Deletes what the game keeps on this machine, for testers who begin anew.</summary>
public static class DataWipe
{
    /// <summary>What whoever runs the game decides, and what its own server keeps: on a phone both lie elsewhere. The game itself still runs.</summary>
    private static readonly string[] apart = ["settings.json", "server", AppFolders.ClaimFile];

    /// <summary>Deletes everything and ends the game, which saves nothing of it again.</summary>
    /// <param name="keep">Stores what the next start is to find.</param>
    public static void ClearAllData(Action? keep = null) => Loop.QuitUnsaved(() =>
    {
        Preferences.DeleteAll();
        // What waits to be written would come back at the end of the program.
        OutsideServices.Journal.Flush();
        GDKFileUtils.Shutdown();
        FileService.Finish();
        DeleteAllFilesAndFolders(AppFolders.Data);
        if (File.Exists(FileUtilities.GetWritablePath(SQLiteService.DATABASE_NAME))) ClearDB();
        keep?.Invoke();
        Preferences.Flush();
    });

    /// <summary>Empties a folder of the game. Links are removed, and what they lead to stays.</summary>
    public static void DeleteAllFilesAndFolders(string path)
    {
        if (!Directory.Exists(path)) return;
        foreach (var entry in new DirectoryInfo(path).EnumerateFileSystemInfos())
        {
            if (apart.Contains(entry.Name) || entry.FullName == Stage.Log.FilePath) continue;
            try
            {
                if (entry is DirectoryInfo { LinkTarget: null } folder) folder.Delete(recursive: true);
                else entry.Delete();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                LogV2.LogError($"Cannot delete: {entry.FullName}\n--->{e.Message}");
            }
        }
    }

    /// <summary>Drops all tables of the local database.</summary>
    public static void ClearDB()
    {
        var database = new SQLiteService();
        // Those of the database itself cannot be dropped.
        var tables = database.ExecuteQuery("select name from sqlite_master where type = 'table' and name not like 'sqlite\\_%' escape '\\'");
        for (var i = 0; i < tables.rows.Count; i++) database.ExecuteNonQuery($"drop table \"{tables.GetValueInRow(i, 0).Replace("\"", "\"\"")}\"");
        database.Vacuum();
        LogV2.Log("Executed drop all tables");
    }
}
