using System.Globalization;

namespace Game.Services;

/// <summary>The highest speed of the machine's processors.</summary>
internal static class ProcessorSpeed
{
    private const string File = "/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq";

    private static readonly Lazy<int?> megahertz = new(Read);

    /// <summary>Null where the system does not tell.</summary>
    public static int? Megahertz => megahertz.Value;

    private static int? Read()
    {
        try
        {
            if (System.IO.File.Exists(File) && int.TryParse(System.IO.File.ReadAllText(File), CultureInfo.InvariantCulture, out var kilohertz))
                return kilohertz / 1000;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GDKDebug.Log("No processor speed: " + e.Message);
        }
        return null;
    }
}
