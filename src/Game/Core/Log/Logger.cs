/*
 * Funnels the shortcuts for each level into one Log method, which builds a LogMessage and calls
 * the onLog listeners directly, on the thread of the caller. Lines of the engine's console come by
 * a second way, LogWithStackTrace, which is attached only while EnableDebugLog is on. Nothing is
 * stored, so a listener misses what was logged before it subscribed.
 */
using System.Diagnostics;
using System.Text;
using Stage;

namespace Game.Core;

/// <summary>A log by category for views inside the game: it prints nothing, its listeners get each line with time and trace.</summary>
public static class Logger
{
    /// <summary>
    /// True exactly while LogWithStackTrace is subscribed to the console, so change it only through
    /// EnableDebugLog.
    /// </summary>
    private static bool recordsConsole;

    /// <summary>
    /// Static, so it holds on to its listeners until they unsubscribe.
    /// </summary>
    public static event Action<LogMessage>? onLog;

    /// <summary>While on, every line of the console is recorded too.</summary>
    public static bool EnableDebugLog
    {
        get => recordsConsole;
        set
        {
            // Setting the same value twice must not subscribe twice, or each console line would
            // reach the listeners two times.
            if (recordsConsole == value)
                return;

            recordsConsole = value;
            if (value)
                Stage.Log.Written += LogWithStackTrace;
            else
                Stage.Log.Written -= LogWithStackTrace;
        }
    }

    public static void LogWarning(string msg, string categoryName, Exception? e = null) => Log(msg, categoryName, LogLevel.Warning, e);

    public static void LogError(string msg, string categoryName, Exception? e = null) => Log(msg, categoryName, LogLevel.Error, e);

    public static void LogAssert(string msg, string categoryName, Exception? e = null) => Log(msg, categoryName, LogLevel.Assert, e);

    public static void LogException(string msg, string categoryName, Exception? e = null) => Log(msg, categoryName, LogLevel.Exception, e);

    public static void Info(string msg, string categoryName = "") => Log(msg, categoryName);

    public static void Warning(string msg, string categoryName = "") => LogWarning(msg, categoryName);

    /// <summary>
    /// The name of the enum value becomes the category, so renaming a LogCat member changes what
    /// listeners see.
    /// </summary>
    public static void Warning(string msg, LogCat category) => Warning(msg, category.ToString());

    public static void Error(string msg, string categoryName = "") => LogError(msg, categoryName);

    public static void Error(string msg, LogCat category) => Error(msg, category.ToString());

    public static void Assert(string msg, string categoryName = "") => LogAssert(msg, categoryName);

    public static void Assert(string msg, LogCat category) => Assert(msg, category.ToString());

    public static void Exception(string msg, string categoryName = "", Exception? e = null) => LogException(msg, categoryName, e);

    public static void Exception(string msg, LogCat category) => Exception(msg, category.ToString());

    public static void Network_Warning(string msg) => Warning(msg, LogCat.Network);

    public static void Network_Error(string msg) => Error(msg, LogCat.Network);

    public static void HandlerLog(string msg) => Log(msg, "MsgHandler");

    /// <summary>Records a line and prints it too.</summary>
    public static void DebugInfo(string msg, string categoryName)
    {
        // Recorded at the plain level, the default of Log.
        Log(msg, categoryName);
        Stage.Log.Info(categoryName, msg);
    }

    /// <summary>
    /// Of the exception only the stack trace is used, so its message has to be in msg. An exception
    /// that was never thrown has no trace, and the trace of the caller takes its place.
    /// </summary>
    public static void Log(string msg, string categoryName, LogLevel logType = LogLevel.Log, Exception? e = null)
    {
        // Walking the stack is slow; nobody pays for it while nobody listens.
        if (onLog is { } listeners)
            listeners(new LogMessage(DateTime.Now.ToBinary(), categoryName, msg, logType, e?.StackTrace ?? CallerTrace()));
    }

    /// <summary>
    /// Keeps the time and trace that the console line already carries. A line without a trace gets
    /// an empty one, as the stack here would only show the console's own path.
    /// </summary>
    private static void LogWithStackTrace(LogLine line) =>
        onLog?.Invoke(new LogMessage(line.Time.ToBinary(), nameof(LogCat.EngineConsole), line.Text, line.Level, line.Trace ?? ""));

    private static string CallerTrace()
    {
        var text = new StringBuilder();
        foreach (var frame in new StackTrace(fNeedFileInfo: true).GetFrames())
        {
            // Skips the logging classes themselves, so that a direct call's trace opens with the
            // code that logged.
            if (frame.GetMethod() is not { } method || method.DeclaringType == typeof(Logger) || method.DeclaringType == typeof(LogV2))
                continue;

            var parameters = method.GetParameters().Select(parameter => parameter.ParameterType.Name);
            // A frame reads like "Game.Core.Usage:Report(String, Object[]) (at Usage.cs:12)"; the
            // part in "at" is missing where no debug symbols give a file.
            text.Append($"{method.DeclaringType}:{method.Name}({string.Join(", ", parameters)})");
            if (frame.GetFileName() is { } file)
                text.Append($" (at {file}:{frame.GetFileLineNumber()})");

            text.Append('\n');
        }

        return text.ToString();
    }
}
