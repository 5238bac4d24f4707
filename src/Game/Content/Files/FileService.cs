using System.Text;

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

    /// <param name="onFail">Told on the game's thread when the text could not be kept.</param>
    public static void Write(string fileName, string text, Action? onFail = null) => MainThread.Answer(WriteAsync(fileName, Encoding.UTF8.GetBytes(text)), isWritten =>
    {
        if (!isWritten) onFail?.Invoke();
    });

    /// <returns>Whether the file was written.</returns>
    public static Task<bool> WriteAsync(string fileName, byte[] content)
    {
        lock (ordering)
        {
            var writing = last.ContinueWith(_ => FileUtilities.SaveFile(content, fileName) != null, TaskScheduler.Default);
            last = writing;
            return writing;
        }
    }
}
