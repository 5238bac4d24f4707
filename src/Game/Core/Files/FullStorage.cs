using Stage.Storage;

namespace Game.Core;

/// <summary>Whoever finds no room left on the device says so here, and the player is told.</summary>
public static class FullStorage
{
    public static event Action? Met;

    public static void Tell() => Met?.Invoke();

    public static long FreeMegabytes() => new DriveInfo(AppFolders.Data).AvailableFreeSpace >> 20;
}
