using System.Collections.Concurrent;
using System.Globalization;
using Stage.Frame;

namespace Game.Analytics;

/// <summary>What a crash report tells besides the fault: where the player was, and how much memory was in use.</summary>
public static class CrashKeys
{
    private static readonly ConcurrentDictionary<string, string> values = new();

    static CrashKeys() => AppDomain.CurrentDomain.UnhandledException += static (_, _) =>
    {
        Stage.Log.Error("crash", string.Join(", ", values.Select(static entry => $"{entry.Key}: {entry.Value}")));
        // Nobody else writes it any more.
        Stage.Log.Flush();
    };

    public static void Set(string key, string value) => values[key] = value;

    internal static void Note(string screen)
    {
        var memory = GC.GetGCMemoryInfo();
        Set("current_screen", screen);
        Set("reserved_memory", Text(memory.TotalCommittedBytes));
        Set("allocated_memory", Text(GC.GetTotalMemory(false)));
        Set("unused_reserved_memory", Text(Math.Max(0, memory.TotalCommittedBytes - memory.HeapSizeBytes)));
        Set("playing_time", Text(Time.RealNow));
    }

    private static string Text(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);
}
