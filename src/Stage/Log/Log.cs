namespace Stage;

/// <summary>The log of the whole program: tagged lines that go to the console, to a file and to listeners.</summary>
public static class Log
{
    private static readonly LogWriter writer = new();
    private static readonly Lock secretsLock = new();
    private static string[] secrets = [];

    /// <summary>Raised for every line, on the thread that logged it. A listener that throws is skipped.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string tag, string text) => Write(LogLevel.Log, tag, text);

    public static void Warning(string tag, string text) => Write(LogLevel.Warning, tag, text);

    public static void Error(string tag, string text) => Write(LogLevel.Error, tag, text);

    /// <summary>Logs an exception with what was being done when it came.</summary>
    public static void Exception(string tag, Exception exception, string doing) =>
        Write(LogLevel.Exception, tag, $"{doing}: {exception.Message}", exception.ToString());

    public static void Write(LogLevel level, string tag, string text, string? trace = null)
    {
        var line = new LogLine(DateTime.Now, level, tag, WithoutSecrets(text), trace is null ? null : WithoutSecrets(trace));
        writer.Add(line);

        if (Written is not { } listeners)
            return;

        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(line);
            }
            catch (Exception e)
            {
                // Not through Write: the same listener would throw again.
                writer.Add(line with { Level = LogLevel.Exception, Tag = "log", Text = "A log listener failed", Trace = e.ToString() });
            }
        }
    }

    /// <summary>Keeps a key, password or token out of every line logged from now on.</summary>
    public static void Hide(string secret)
    {
        // A shorter text would blank out ordinary words.
        if (secret.Length < 4)
            return;

        lock (secretsLock)
        {
            if (!secrets.Contains(secret))
                secrets = [.. secrets, secret];
        }
    }

    /// <summary>Also writes the log to this file, which starts anew; the one before is kept beside it.</summary>
    public static void ToFile(string path)
    {
        FilePath = path;
        writer.OpenFile(path);
    }

    /// <summary>The file that <see cref="ToFile"/> named.</summary>
    public static string? FilePath { get; private set; }

    /// <summary>Returns when every line so far has reached the console and the file.</summary>
    public static void Flush() => writer.Flush();

    /// <summary>The text as the log would show it, for what is shown elsewhere.</summary>
    public static string WithoutSecrets(string text)
    {
        foreach (var secret in secrets)
        {
            if (text.Contains(secret, StringComparison.Ordinal))
                text = text.Replace(secret, "***", StringComparison.Ordinal);
        }

        return text;
    }
}
