using Stage.Storage;

namespace Game.Services;

/// <summary>Where the game's own server is: at the address that a setting names, else inside this process.</summary>
/// <remarks>The one inside starts when something first asks for it, away from the main thread; nothing waits for it before.</remarks>
public static class OwnServer
{
    private static readonly Lock starting = new();
    private static Task<string>? address;
    private static long nextTry;
    private static bool hasFailed;

    /// <summary>Others play at it too.</summary>
    public static bool IsShared => Settings.Get("ServerUrl") is { Length: > 0 };

    /// <summary>Starts the server of this process and tells its address. The program sets it; without it there is only the setting.</summary>
    public static Func<Task<string>>? Start { get; set; }

    /// <summary>How long a start that failed, on a full disk for one, is not tried again.</summary>
    internal static TimeSpan Rest { get; set; } = TimeSpan.FromSeconds(20);

    /// <summary>The base address with a slash at its end; empty when there is no server.</summary>
    public static Task<string> Address()
    {
        lock (starting)
        {
            if (hasFailed && Environment.TickCount64 >= nextTry) (address, hasFailed) = (null, false);
            return address ??= Find();
        }
    }

    internal static void Reset()
    {
        lock (starting) (address, hasFailed) = (null, false);
    }

    private static async Task<string> Find()
    {
        if (Settings.Get("ServerUrl") is { Length: > 0 } set) return set.TrimEnd('/') + "/";
        if (Start == null) return "";
        try
        {
            return await Task.Run(Start).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            Stage.Log.Exception("server", error, "Starting the server of this game");
            lock (starting) (hasFailed, nextTry) = (true, Environment.TickCount64 + (long)Rest.TotalMilliseconds);
            return "";
        }
    }
}
