using Stage.Storage;

namespace Game.Core;

/// <summary>Whoever finds no room left on the device says so here, and the player is told.</summary>
public static class FullStorage
{
    public static event Action? Met;

    public static void Tell() => Met?.Invoke();

    /// <summary>A folder that could not be made has no disk that could be full.</summary>
    public static long FreeMegabytes() => !Directory.Exists(AppFolders.Data) ? long.MaxValue : new DriveInfo(AppFolders.Data).AvailableFreeSpace >> 20;
}
