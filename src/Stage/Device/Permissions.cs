using System.ComponentModel;
using System.Diagnostics;

namespace Stage.Device;

/// <summary>What the system lets the program do. A desktop asks nobody: everything is granted.</summary>
public static class Permissions
{
    public static bool IsGranted(string permission) => true;

    public static void Request(string permission, Action<bool> answered) => answered(true);

    /// <summary>Opens the system's page where the user says which programs may notify.</summary>
    public static void OpenSettings()
    {
        var (program, argument) = OperatingSystem.IsWindows() ? ("ms-settings:notifications", "")
            : OperatingSystem.IsMacOS() ? ("open", "x-apple.systempreferences:com.apple.preference.notifications")
            : ("gnome-control-center", "notifications");
        try
        {
            using var page = Process.Start(new ProcessStartInfo(program, argument) { UseShellExecute = OperatingSystem.IsWindows() });
        }
        catch (Win32Exception e)
        {
            Log.Warning("device", "The system's settings do not open: " + e.Message);
        }
    }
}
