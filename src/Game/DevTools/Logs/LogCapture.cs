using System.Text;
using Stage;

namespace Game.DevTools;

/// <summary>Keeps the last messages of the log for the panel that shows them, from its first opening on.</summary>
public sealed class LogCapture
{
    private const int MostMessages = 1000, limitLog = 20, LongestText = 1000;

    private readonly Queue<LogLine> listLog = [];
    private bool isListening, isShowing;

    /// <summary>Other threads write too.</summary>
    private readonly Lock gate = new();

    public int Count
    {
        get
        {
            lock (gate) return listLog.Count;
        }
    }

    public void Listen()
    {
        if (isListening) return;
        isListening = true;
        Log.Written += OnLogCallback;
    }

    public void Clear()
    {
        lock (gate) listLog.Clear();
    }

    /// <summary>The newest messages that pass the filter, as texts with tags. The oldest one only marks where the list begins.</summary>
    public List<string> Show(LogInfoFilter filter, bool isFull)
    {
        // Whatever this brings to the log is not news.
        isShowing = true;
        LogLine[] lines;
        lock (gate) lines = [.. listLog];
        var shown = lines.Skip(1).Reverse().Where(line => Passes(line.Level, filter)).Take(limitLog + 1).Select(line => Format(line, isFull)).ToList();
        isShowing = false;
        return shown;
    }

    internal static string Format(in LogLine line, bool isFull)
    {
        var colour = line.Level switch { LogLevel.Error => "red", LogLevel.Warning => "yellow", LogLevel.Exception => "magenta", _ => "white" };
        var text = new StringBuilder($"<color={colour}>{line.PlainText()}\n");
        if (text.Length > LongestText) text.Remove(0, text.Length - LongestText).Remove(LongestText - 1, 1).Append("\n... (limit show)");
        if (isFull && !string.IsNullOrEmpty(line.Trace)) text.Append("<= ").Append(line.Trace);
        return text.Append("</color>\n-------------------------").ToString();
    }

    private static bool Passes(LogLevel level, LogInfoFilter filter) => filter switch
    {
        LogInfoFilter.VERBOSE => true,
        LogInfoFilter.INFO => level == LogLevel.Log,
        LogInfoFilter.WARNING => level == LogLevel.Warning,
        LogInfoFilter.ERROR => level == LogLevel.Error,
        LogInfoFilter.EXCEPTION => level == LogLevel.Exception,
        _ => false,
    };

    private void OnLogCallback(LogLine line)
    {
        if (isShowing) return;
        lock (gate)
        {
            if (listLog.Count == MostMessages) listLog.Dequeue();
            listLog.Enqueue(line);
        }
    }
}
