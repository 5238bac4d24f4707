using System.Threading.Channels;
using Stage;
using Stage.Storage;

namespace Game.Analytics;

/// <summary>
/// Stands where an analytics service would: it keeps what it is told in a file of limited size on this machine, and sends nothing.
/// </summary>
public static class EventRecorder
{
    private const long MaxFileSize = 1 << 20;
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    private static readonly Channel<Entry> waiting = Channel.CreateUnbounded<Entry>(new UnboundedChannelOptions { SingleReader = true });
    private static readonly Lazy<Task> writer = new(static () => Task.Run(Write));

    /// <summary>Raised at once, on the caller's thread: the kind ("event", "property" or "user"), the name and the values.</summary>
    public static event Action<string, string, IReadOnlyList<KeyValuePair<string, string>>>? Recorded;

    private static string FilePath => Path.Combine(AppFolders.Data, "events.jsonl");

    public static void LogEvent(string name, IReadOnlyList<KeyValuePair<string, string>> parameters) => Record("event", name, parameters);

    public static void SetUserProperty(string name, string value) => Record("property", name, [new("value", value)]);

    public static void SetUserId(string id) => Record("user", id, []);

    private static void Record(string kind, string name, IReadOnlyList<KeyValuePair<string, string>> values)
    {
        Recorded?.Invoke(kind, name, values);
        _ = writer.Value;
        waiting.Writer.TryWrite(new Entry(DateTime.UtcNow, kind, name, values));
    }

    /// <summary>Writes what has come in since the last time, on a thread that no frame waits for.</summary>
    private static async Task Write()
    {
        while (await waiting.Reader.WaitToReadAsync().ConfigureAwait(false))
        {
            await Task.Delay(pause).ConfigureAwait(false);
            try
            {
                if (new FileInfo(FilePath) is { Exists: true, Length: > MaxFileSize }) File.Move(FilePath, FilePath + ".old", overwrite: true);
                await using var file = new StreamWriter(FilePath, append: true);
                while (waiting.Reader.TryRead(out var entry))
                    await file.WriteLineAsync(JsonMapper.Write(entry)).ConfigureAwait(false);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning("analytics", "Events could not be kept: " + e.Message);
            }
        }
    }

    private sealed record Entry(DateTime Time, string Kind, string Name, IReadOnlyList<KeyValuePair<string, string>> Values);
}
