using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Game.Tests;

/// <summary>How long this thread has worked. While the machine does something else, or holds the program up, it stands still.</summary>
internal static partial class Effort
{
    private const int OnLinux = 3, OnMac = 16;

    public static TimeSpan Now
    {
        get
        {
            // Windows counts a thread's work in steps as long as a frame.
            if (OperatingSystem.IsWindows()) return Stopwatch.GetElapsedTime(0);
            _ = Read(OperatingSystem.IsMacOS() ? OnMac : OnLinux, out var time);
            return TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000d);
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Moment time);

    private struct Moment
    {
        public nint Seconds, Nanoseconds;
    }
}
