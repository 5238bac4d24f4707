using System.Text;
using System.Text.RegularExpressions;

namespace Stage;

/// <summary>Writes log lines on a thread of its own, so that a slow disk or terminal never holds up a frame.</summary>
internal sealed partial class LogWriter
{
    private readonly Lock gate = new();

    // Room for what gathers while the disk or the processor is busy: growing would fall on whoever logs, in the middle of a song.
    private readonly StringBuilder waiting = new(32 * 1024);
    private readonly AutoResetEvent work = new(false);
    private readonly Lock writing = new();
    private StreamWriter? file;

    public LogWriter()
    {
        new Thread(Run) { IsBackground = true, Name = "Log" }.Start();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Flush();
        AppDomain.CurrentDomain.UnhandledException += (_, e) =>
        {
            Add(new LogLine(DateTime.Now, LogLevel.Exception, "log", "The program ends on an exception", e.ExceptionObject.ToString()));
            Flush();
        };
    }

    public void Add(LogLine line)
    {
        lock (gate)
        {
            waiting.Append($"{line.Time:HH:mm:ss.fff} {Letter(line.Level)} ");
            if (line.Tag.Length > 0)
                waiting.Append('[').Append(line.Tag).Append("] ");

            waiting.Append(Markup().Replace(line.Text, "")).AppendLine();
            if (line.Trace is not null)
                waiting.AppendLine(line.Trace);
        }

        work.Set();
    }

    public void OpenFile(string path)
    {
        lock (writing)
        {
            file?.Dispose();
            file = null;

            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                if (File.Exists(path))
                    File.Move(path, path + ".before", overwrite: true);

                file = new StreamWriter(path, append: false, new UTF8Encoding(false));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Console.Error.WriteLine($"The log goes to the console only: {e.Message}");
            }
        }
    }

    public void Flush()
    {
        lock (writing)
        {
            string text;
            lock (gate)
            {
                text = waiting.ToString();
                waiting.Clear();
            }

            if (text.Length == 0)
                return;

            try
            {
                Console.Error.Write(text);
                file?.Write(text);
                file?.Flush();
            }
            catch (Exception e) when (e is IOException or ObjectDisposedException)
            {
                // A closed terminal or a full disk: there is nowhere left to say so.
            }
        }
    }

    private void Run()
    {
        while (true)
        {
            work.WaitOne();
            Flush();
        }
    }

    private static char Letter(LogLevel level) => level switch
    {
        LogLevel.Log => ' ',
        LogLevel.Warning => 'W',
        _ => 'E',
    };

    /// <summary>Colour and weight marks are meant for log views inside the game.</summary>
    [GeneratedRegex("</?(?:b|i|color)(?:=[^>]*)?>")]
    private static partial Regex Markup();
}
