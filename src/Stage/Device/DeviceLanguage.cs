using System.Runtime.InteropServices;

namespace Stage.Device;

/// <summary>The language that the player's system speaks.</summary>
public static partial class DeviceLanguage
{
    private const int LongestName = 85;

    /// <summary>Language and country as the system names them, such as "pt-BR"; "en" when it does not say.</summary>
    public static string Tag { get; } = Read();

    /// <summary>The language alone, in two or three letters.</summary>
    public static string Code => Tag.Split('-')[0];

    /// <summary>Cultures are switched off in this program, so the system is asked directly.</summary>
    private static string Read()
    {
        if (OperatingSystem.IsWindows())
        {
            return AskWindows();
        }

        // In the order in which POSIX looks at them; a value reads like pt_BR.UTF-8.
        foreach (var variable in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
        {
            var value = Environment.GetEnvironmentVariable(variable)?.Split('.', '@')[0].Replace('_', '-');
            if (!string.IsNullOrEmpty(value))
                return value is "C" or "POSIX" ? "en" : value;
        }

        return "en";
    }

    private static unsafe string AskWindows()
    {
        var name = stackalloc char[LongestName];
        return GetUserDefaultLocaleName(name, LongestName) > 1 ? new string(name) : "en";
    }

    [LibraryImport("kernel32.dll")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int length);
}
