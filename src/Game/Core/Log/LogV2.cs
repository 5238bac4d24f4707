using System.Text;
using Stage;
using Stage.Storage;

namespace Game.Core;

/// <summary>The log that the whole game writes to: each line has the tag of its feature, and only enabled tags print.</summary>
public static class LogV2
{
    private const string DEBUG2_PREFS = "debug2";
    private const int TagLength = 20;
    private static readonly string[] tagColors = ["#0000ffff", "#a52a2aff", "#ff00ffff", "#008000ff", "#800000ff", "#008080ff"];

    private static List<string> enabledTags = [];
    private static bool isFiltering;
    private static StringBuilder? entry;

    /// <summary>Receives every printed line: its level, its tag and the object that was logged.</summary>
    public static event Action<LogLevel, string, object?>? OnLogCallback;

    public static IReadOnlyList<string> GetListTagHash => enabledTags;

    /// <summary>Switches the filter on. Tags saved earlier win over <paramref name="tagHash"/>.</summary>
    public static void Init(List<string>? tagHash, bool showAllDefault)
    {
        if (Preferences.Has(DEBUG2_PREFS))
            enabledTags = [.. Preferences.GetText(DEBUG2_PREFS).Split(':')];
        else if (showAllDefault && tagHash is not null)
            SetTagHash(tagHash);
        else
            enabledTags = tagHash ?? [];

        isFiltering = true;
    }

    /// <summary>Enables these tags only, in this run and the next ones.</summary>
    public static void SetTagHash(List<string>? tagHash)
    {
        enabledTags = tagHash ?? [];
        Preferences.SetText(DEBUG2_PREFS, string.Join(':', enabledTags));
    }

    public static bool IsEnabled(string tag) => enabledTags.Contains(tag);

    /// <summary>Counts at once, and until the program ends.</summary>
    public static void Enable(string tag, bool isOn)
    {
        enabledTags = [.. enabledTags.Where(other => other != tag)];
        if (isOn) enabledTags.Add(tag);
    }

    /// <summary>Keeps the enabled tags for the next runs.</summary>
    public static void SaveTagHashToPreferences() => SetTagHash(enabledTags);

    public static void Log(object? mess, bool verbose = false) => Log(LogV2Type.DEV, mess, verbose);

    public static void Log(string tag, object? mess, bool verbose = false) => Print(LogLevel.Log, LogLevel.Log, tag, mess, verbose);

    public static void LogWarning(object? mess, bool verbose = false) => LogWarning(LogV2Type.DEV, mess, verbose);

    public static void LogWarning(string tag, object? mess, bool verbose = false) => Print(LogLevel.Warning, LogLevel.Warning, tag, mess, verbose);

    public static void LogError(object? mess, bool verbose = false) => LogError(LogV2Type.DEV, mess, verbose);

    public static void LogError(string tag, object? mess, bool verbose = false) => Print(LogLevel.Error, LogLevel.Error, tag, mess, verbose);

    public static void LogException(Exception? ex, bool verbose = false) => LogException(LogV2Type.DEV, ex, verbose);

    /// <summary>Prints the message, with where it came from below it.</summary>
    public static void LogException(string tag, Exception? ex, bool verbose = false)
    {
        if (ex is not null)
            Print(LogLevel.Error, LogLevel.Exception, tag, ex.Message, verbose, ex.ToString());
    }

    /// <summary>Adds a line to the entry that <see cref="LogEnd"/> prints as one.</summary>
    public static void LogAppend(string str, bool endLine = false)
    {
        if (!isFiltering)
            return;

        entry ??= new StringBuilder();
        entry.AppendLine(str);
        if (endLine)
            entry.AppendLine();
    }

    public static void LogEnd(LogLevel type = LogLevel.Log, string tag = LogV2Type.DEV, bool verbose = false)
    {
        if (entry is null)
            return;

        var text = entry.Append("\n\n").AppendLine().ToString();
        entry = new StringBuilder();
        if (type is LogLevel.Log or LogLevel.Warning or LogLevel.Error)
            Print(type, type, tag, text, verbose);
    }

    /// <summary>Keeps a copy of this run's log in the cache folder and returns its path; null when the log goes to no file.</summary>
    public static string? SaveLog()
    {
        if (Stage.Log.FilePath is not { } file || !File.Exists(file))
            return null;

        Stage.Log.Flush();
        var copy = Path.Combine(AppFolders.Cache, "LogV2", $"LogV2_{DateTime.Now:yyyyMMddHHmmss}.txt");
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        // The log is still being written, which some systems mind unless told.
        using var source = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        using var target = File.Create(copy);
        source.CopyTo(target);
        return copy;
    }

    /// <summary>Back to the state at the program's start, for tests.</summary>
    internal static void Reset()
    {
        enabledTags = [];
        isFiltering = false;
        entry = null;
        OnLogCallback = null;
    }

    private static void Print(LogLevel level, LogLevel reported, string tag, object? mess, bool verbose, string? trace = null)
    {
        if (isFiltering && !verbose && !enabledTags.Contains(tag))
            return;

        var color = tagColors[Math.Max(enabledTags.IndexOf(tag), 0) % tagColors.Length];
        Stage.Log.Write(level, "", $"<b><color={color}>{$"[{tag}]".PadRight(TagLength)}</color></b>{mess}", trace);
        OnLogCallback?.Invoke(reported, tag, mess);
    }
}
