using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using Stage.Storage;

namespace Game.Services;

/// <summary>A file of limited size to which events are added: time, receiver, name and values, a line each.</summary>
/// <remarks>Adding costs the game next to nothing: the text is made and written in the background, about once a second.</remarks>
public sealed class EventJournal
{
    private const int PauseInMilliseconds = 1000;

    private readonly string fileName;
    private readonly ConcurrentQueue<Entry> waiting = new();
    private readonly Lock writing = new();
    private int isWriting;

    private readonly record struct Entry(DateTime Time, string Receiver, string Name, Dictionary<string, object>? Values);

    public EventJournal(string fileName)
    {
        this.fileName = fileName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Flush();
    }

    /// <summary>Told of each event as it is added: its receiver, its name and its values. On the thread that added it.</summary>
    public event Action<string, string, IReadOnlyDictionary<string, object>>? Added;

    /// <summary>The file's size from which it starts anew; the one before is kept beside it.</summary>
    public long Limit { get; init; } = 1 << 20;

    public string FilePath => Path.Combine(AppFolders.Data, fileName);

    /// <summary>Adds an event. It keeps a copy of the values.</summary>
    public void Add(string receiver, string name, IReadOnlyDictionary<string, object>? values = null)
    {
        var copy = values is { Count: > 0 } ? new Dictionary<string, object>(values) : null;
        waiting.Enqueue(new Entry(DateTime.UtcNow, receiver, name, copy));
        Added?.Invoke(receiver, name, copy ?? []);
        if (Interlocked.CompareExchange(ref isWriting, 1, 0) == 0)
            Task.Run(WriteSoon);
    }

    /// <summary>Writes what waits, now.</summary>
    public void Flush()
    {
        lock (writing)
        {
            var text = new StringBuilder();
            while (waiting.TryDequeue(out var entry))
            {
                text.Append(entry.Time.ToString("o", CultureInfo.InvariantCulture)).Append('\t').Append(entry.Receiver).Append('\t').Append(entry.Name);
                text.Append('\t').Append(JsonUtils.DictionaryToJson(entry.Values)).Append('\n');
            }
            if (text.Length == 0 || !Directory.Exists(AppFolders.Data))
                return;
            try
            {
                if (new FileInfo(FilePath) is { Exists: true } file && file.Length + text.Length > Limit)
                    File.Move(FilePath, FilePath + ".old", overwrite: true);
                File.AppendAllText(FilePath, text.ToString());
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                GDKDebug.LogWarningOnce($"{fileName}: {e.Message}");
            }
        }
    }

    private async Task WriteSoon()
    {
        await Task.Delay(PauseInMilliseconds).ConfigureAwait(false);
        Interlocked.Exchange(ref isWriting, 0);
        Flush();
    }
}
