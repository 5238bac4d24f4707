using SDL;

namespace Stage.Platform;

/// <summary>The clock that input and sound are stamped with: nanoseconds that only ever go forward.</summary>
public static class PlatformClock
{
    public const long Second = 1_000_000_000;
    public const long Millisecond = 1_000_000;

    public static long Now => (long)SDL3.SDL_GetTicksNS();

    /// <summary>Sleeps for so many nanoseconds, or a little longer.</summary>
    public static void Sleep(long nanoseconds) => SDL3.SDL_DelayNS((ulong)nanoseconds);
}
