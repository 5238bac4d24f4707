using System.Text;
using Stage.Storage;

namespace Game.Analytics.QueryString;

/// <summary>Requests that were not sent yet, the next one first. A file holds them too, one a line, and outlives the run.</summary>
public sealed class Queue
{
    private const string BASENAME = "ZelAnalytics_Queue.dat";

    private readonly int _maxCapacity;
    private readonly List<string> _queue;

    public Queue(int maxCapacity)
    {
        _maxCapacity = maxCapacity;
        var lines = Encoding.UTF8.GetString(SafeFile.Read(File) ?? []).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        // The newest first: the others may be too old to matter.
        _queue = [.. lines.Reverse().Take(maxCapacity)];
    }

    public int Count => _queue.Count;

    private static string File => FileUtilities.GetWritablePath(BASENAME);

    /// <summary>The next one; null when there is none.</summary>
    public string? Peek() => _queue.Count > 0 ? _queue[0] : null;

    /// <summary>Does nothing when too many wait.</summary>
    public void Enqueue(string data)
    {
        if (_queue.Count >= _maxCapacity) return;
        _queue.Add(data);
        Save();
    }

    public void Dequeue()
    {
        if (_queue.Count == 0) return;
        _queue.RemoveAt(0);
        Save();
    }

    private void Save()
    {
        if (_queue.Count == 0) FileUtilities.DeleteFile(BASENAME);
        else SafeFile.Write(File, Encoding.UTF8.GetBytes(string.Join('\n', _queue) + "\n"));
    }
}
