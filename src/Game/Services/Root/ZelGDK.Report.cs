using System.Collections;

namespace Game.Services;

// What the kit tells analytics of its own start.
public sealed partial class ZelGDK
{
    private const string VersionsFile = "SDKVersion.txt", SectionHeader = "// THIRD PARTY", SkippedLine = "//-";

    private static IEnumerator LogStart(int seconds)
    {
        var memory = GC.GetGCMemoryInfo();
        var parameters = new Dictionary<string, object>
        {
            ["gdk_version"] = VERSION,
            ["session"] = User.Session,
            ["gdk_init_duration"] = seconds,
            ["user_id"] = User.UserId,
            ["device_spec"] = Device.GetDeviceSpec().ToString(),
            ["reserved_memory"] = Megabytes(memory.TotalCommittedBytes),
            ["allocated_memory"] = Megabytes(memory.HeapSizeBytes),
            ["unused_memory"] = Megabytes(memory.TotalCommittedBytes - memory.HeapSizeBytes),
        };
        var versions = GDKFileUtils.LoadFromStreamingAssets(VersionsFile);
        yield return versions;
        foreach (var (name, version) in ReadVersions(versions.Result))
            parameters.TryAdd(name, version);
        Analytics.LogEvent("gdk_init", parameters);
    }

    /// <summary>The lines "name = version" between the section's header and the next empty line or comment.</summary>
    internal static List<(string Name, string Version)> ReadVersions(string? text)
    {
        List<(string, string)> found = [];
        if (string.IsNullOrEmpty(text))
        {
            GDKDebug.LogWarning($"Failed to load {VersionsFile}.");
            return found;
        }
        var lines = text.Split('\n');
        var header = Array.FindIndex(lines, static line => line.Contains(SectionHeader, StringComparison.Ordinal));
        if (header < 0)
        {
            GDKDebug.LogWarning("Failed to fetch third-party packages' version from SDKVersions.txt.");
            return found;
        }
        foreach (var line in lines.Skip(header + 1))
        {
            if (line.Contains(SkippedLine, StringComparison.Ordinal))
                continue;
            if (string.IsNullOrWhiteSpace(line) || line.Contains("//", StringComparison.Ordinal))
                break;
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [{ Length: > 0 } name, { Length: > 0 } version])
                found.Add((name, version));
        }
        return found;
    }

    private static double Megabytes(long bytes) => Math.Round(bytes / 1048576d, 2);
}
