namespace Stage.Device;

/// <summary>What the system lets the program do. A desktop asks nobody: everything is granted.</summary>
public static class Permissions
{
    public static bool IsGranted(string permission) => true;

    public static void Request(string permission, Action<bool> answered) => answered(true);
}
