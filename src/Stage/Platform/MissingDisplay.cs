using System.Runtime.InteropServices;

namespace Stage.Platform;

/// <summary>Tells a player in plain words why no window can open, and what would help.</summary>
internal static class MissingDisplay
{
    /// <param name="reason">What the system layer says, for cases that are none of the usual ones.</param>
    public static string Explain(string? reason)
    {
        if (!OperatingSystem.IsLinux())
            return $"the system offers no display ({reason})";
        if (IsSet("WAYLAND_DISPLAY"))
            return $"the desktop does not answer ({reason})";
        if (!IsSet("DISPLAY"))
            return "there is no display here. Start it from a desktop, or on a made-up display with xvfb-run";

        // They are looked for only when a window opens, and small systems come without them.
        foreach (var library in (string[])["libX11.so.6", "libXext.so.6"])
        {
            if (!NativeLibrary.TryLoad(library, out _))
                return $"{library} is missing, which leads to the display. On Debian: apt-get install libx11-6 libxext6";
        }
        return $"no display answers at \"{Environment.GetEnvironmentVariable("DISPLAY")}\"";
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
