namespace Stage.Storage;

/// <summary>For owners of an SQLite database: what is damaged makes way for a new one, and is kept.</summary>
public static class DatabaseFile
{
    private const int Corrupt = 11, CannotOpen = 14, NoDatabase = 26;

    /// <summary>Moves the database aside when the error says that its file makes no sense. Close what still holds it before.</summary>
    /// <returns>True when there is room for a new one.</returns>
    public static bool SetAsideAfter(int error, string path)
    {
        if (error is not (Corrupt or NoDatabase) && !(error == CannotOpen && Directory.Exists(path)))
            return false;

        // The journals belong to the old file: a new one would take in what they say.
        foreach (var journal in (string[])["-wal", "-shm", "-journal"])
        {
            if (File.Exists(path + journal) && !SafeFile.MoveAside(path + journal))
                return false;
        }
        return SafeFile.MoveAside(path);
    }
}
