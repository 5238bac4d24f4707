namespace Game.Content;

/// <summary>Writes the content client's files away from the game's thread, in the order asked for. Each is old or new, never half.</summary>
internal static class FileService
{
    private const int LongestWait = 2000;

    private static readonly Lock ordering = new();
    private static Task last = Task.CompletedTask;

    static FileService() => AppDomain.CurrentDomain.ProcessExit += static (_, _) => Finish();

    /// <summary>Waits for what is being written.</summary>
    public static void Finish() => last.Wait(LongestWait);

    /// <param name="content">Made in the background too.</param>
    /// <returns>Whether the file was written.</returns>
    public static Task<bool> WriteAsync(string fileName, Func<byte[]> content)
    {
        lock (ordering)
        {
            var writing = last.ContinueWith(_ => Write(fileName, content), TaskScheduler.Default);
            last = writing;
            return writing;
        }
    }

    private static bool Write(string fileName, Func<byte[]> content)
    {
        try
        {
            return FileUtilities.SaveFile(content(), fileName) != null;
        }
        catch (InvalidOperationException)
        {
            // The game changed the record while it was being written down; the next save has it whole.
            return false;
        }
    }
}
