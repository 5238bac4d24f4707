/*
 * Builds log lines for a class and passes them to the registered providers. Debug to Fatal go
 * through Write, which checks the level's switch, while Exception calls Log directly. Log puts the
 * prefix and the text together under one lock and calls the providers in turn. Format, switches
 * and providers are static, so a change affects all loggers at once.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Game.DevTools;

/// <summary>A logger for one class, whose lines go to all that listen: nobody does until one is added to <see cref="logProviders"/>.</summary>
public sealed class GMLogger
{
    private static readonly StringBuilder builder = new();
    /// <summary>
    /// Guards the shared builder. Providers are called inside it too, so lines from several threads
    /// reach them one after another, and a slow provider holds up the other threads that log.
    /// </summary>
    private static readonly Lock gate = new();

    /// <summary>
    /// A static initializer would run for one thread only, so current creates the logger on each
    /// thread's first use.
    /// </summary>
    [ThreadStatic] private static GMLogger? defaultLogger;

    private readonly object? sender;

    private GMLogger(object? sender) => this.sender = sender;

    public static List<ILogProvider> logProviders { get; } = [];

    public static string dateTimeFormat { get; set; } = "dd/MM/yy hh:mm";

    public static LogFormat logFormat { get; set; } = LogFormat.Sender | LogFormat.DateTime | LogFormat.Type;

    /// <summary>Lines bring the calls that led to them.</summary>
    public static bool stackTrace { get; set; }

    /// <summary>By level.</summary>
    public static bool[] enabled { get; } = [true, true, true, true, true];

    public static List<string> includeFilters { get; set; } = [];

    public static List<string> excludeFilters { get; set; } = [];

    /// <summary>This thread's logger, which speaks for whoever calls it.</summary>
    public static GMLogger current => defaultLogger ??= new GMLogger(null);

    public static GMLogger GetLogger(Type type) => new(type);

    public void Debug(object message, params object[] args) => Write(LogType.Debug, message, args);

    public void Info(object message, params object[] args) => Write(LogType.Info, message, args);

    public void Warn(object message, params object[] args) => Write(LogType.Warn, message, args);

    public void Error(object message, params object[] args) => Write(LogType.Error, message, args);

    public void Fatal(object message, params object[] args) => Write(LogType.Fatal, message, args);

    /// <summary>Whatever levels are switched off.</summary>
    public void Exception(object message, Exception exception) =>
        Log(LogType.Error, sender, null, "{0}\n{1}: {2}\n{3}", [message, exception.GetType().Name, exception.Message, FormatCallstack(new StackTrace(exception, true))]);

    public static void Log(LogType type, object? sender, object? group, object message, object[] args)
    {
        // Leaves before the stack trace is taken, which is the costly step.
        if (logProviders.Count == 0) return;
        lock (gate)
        {
            var trace = new StackTrace(1, true);
            builder.Clear();
            if (logFormat.HasFlag(LogFormat.Sender)) builder.Append('[').Append(sender ?? trace.GetFrame(1)?.GetMethod()?.DeclaringType?.Name ?? "").Append("] ");
            // With Sender and Type set, a warning from GetLogger(typeof(LoggerPanel)) begins
            // "[Game.DevTools.LoggerPanel] WARN, ".
            if (logFormat.HasFlag(LogFormat.Type)) builder.Append(type.ToString().ToUpperInvariant()).Append(", ");
            if (logFormat.HasFlag(LogFormat.DateTime)) builder.Append(DateTime.Now.ToString(dateTimeFormat, CultureInfo.InvariantCulture)).Append(' ');
            // Without arguments the message is not treated as a format, so braces in it, as in
            // JSON, do no harm. With arguments, a stray brace makes string.Format throw.
            var (meta, text) = (builder.ToString(), args.Length > 0 ? string.Format(message.ToString()!, args) : $"{message}");
            foreach (var provider in logProviders) provider.Log(type, logFormat.HasFlag(LogFormat.Sender) ? meta : sender, group?.ToString(), text, meta, stackTrace ? FormatCallstack(trace) : "");
        }
    }

    private static string FormatCallstack(StackTrace trace)
    {
        var text = new StringBuilder();
        foreach (var frame in trace.GetFrames())
        {
            var (type, method) = (frame.GetMethod()?.DeclaringType?.Name, frame.GetMethod()?.Name);
            // A file name is known only where debug symbols are found; other frames get just type
            // and method.
            text.Append(frame.GetFileName() is { } file ? $"$@{type}:{method} (at {file}:{frame.GetFileLineNumber()})\n" : $"${type}:{method}\n");
        }
        return text.ToString();
    }

    private void Write(LogType type, object message, object[] args)
    {
        // The number of the level is the index into enabled, so LogType and that array must keep
        // the same order and length.
        if (enabled[(int)type]) Log(type, sender, null, message, args);
    }
}
