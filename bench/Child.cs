using System.Diagnostics;

namespace Bench;

/// <summary>This program once more, for what only a fresh process can tell.</summary>
internal static class Child
{
    /// <summary>The last line it wrote; null when it failed, as without a display.</summary>
    public static string? Answer(params string[] arguments)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var child = Process.Start(start)!;
        child.ErrorDataReceived += static (_, _) => { };
        child.BeginErrorReadLine();
        var last = child.StandardOutput.ReadToEnd().Trim().Split('\n')[^1];
        child.WaitForExit();
        return child.ExitCode == 0 ? last : null;
    }
}
