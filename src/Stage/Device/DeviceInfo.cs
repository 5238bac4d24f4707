using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Stage.Storage;

namespace Stage.Device;

/// <summary>What is known of the machine that the program runs on.</summary>
public static class DeviceInfo
{
    private static readonly Lazy<string?> uniqueId = new(ReadUniqueId);
    private static readonly Lazy<string> model = new(ReadModel);

    /// <summary>A text that stays the same on this machine and differs on others; null where the system gives none.</summary>
    public static string? UniqueId => uniqueId.Value;

    /// <summary>The machine's product name, else its host name.</summary>
    public static string Model => model.Value;

    public static string System => RuntimeInformation.OSDescription;

    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    private static string? ReadUniqueId()
    {
        var id = FirstLine("/etc/machine-id") ?? FirstLine("/var/lib/dbus/machine-id");
        if (OperatingSystem.IsWindows())
            id = After(Output("reg", "query", @"HKLM\SOFTWARE\Microsoft\Cryptography", "/v", "MachineGuid"), "REG_SZ");
        else if (OperatingSystem.IsMacOS())
            id = After(Output("ioreg", "-rd1", "-c", "IOPlatformExpertDevice"), "\"IOPlatformUUID\" = \"")?.Split('"')[0];

        if (string.IsNullOrWhiteSpace(id))
            return null;

        // The plain id belongs to the machine's owner; others get one that is good for this program only.
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes(AppFolders.AppName + id));
        return new Guid(hash.AsSpan(0, 16)).ToString();
    }

    private static string ReadModel()
    {
        var name = OperatingSystem.IsMacOS() ? Output("sysctl", "-n", "hw.model")?.Trim() : FirstLine("/sys/devices/virtual/dmi/id/product_name");
        return string.IsNullOrWhiteSpace(name) ? Environment.MachineName : name;
    }

    private static string? FirstLine(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadLines(path).FirstOrDefault()?.Trim() : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static string? After(string? text, string mark)
    {
        var at = text?.IndexOf(mark, StringComparison.Ordinal) ?? -1;
        return at < 0 ? null : text![(at + mark.Length)..].Trim();
    }

    private static string? Output(string program, params string[] arguments)
    {
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, CreateNoWindow = true })!;
            return process.StandardOutput.ReadToEnd();
        }
        catch (Exception e) when (e is InvalidOperationException or global::System.ComponentModel.Win32Exception)
        {
            return null;
        }
    }
}
