using System.Reflection;

namespace Stage.Storage;

/// <summary>The folders that belong to this program: what it keeps, and what it may lose.</summary>
public static class AppFolders
{
    private static string? data;
    private static string? cache;

    /// <summary>Names the folders and the environment variables. The program's own file name unless set at start.</summary>
    public static string AppName { get; set; } = Assembly.GetEntryAssembly()?.GetName().Name ?? "stage";

    /// <summary>What must outlive the run: preferences, saved games, downloaded songs.</summary>
    public static string Data => data ??= Create(FromEnvironment("DATA") ??
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), AppName));

    /// <summary>What can be made or fetched again.</summary>
    public static string Cache => cache ??= SafeFile.MakeFolder(Path.Combine(Data, "cache"));

    /// <summary>Puts every folder below <paramref name="folder"/>: for tests, and for a copy that carries its data along.</summary>
    public static void Use(string folder)
    {
        data = Create(Path.GetFullPath(folder));
        cache = null;
    }

    /// <summary>Uses new folders that go with the program: so tests and measurements never see or touch a player's data.</summary>
    public static void UseTemporary()
    {
        var folder = Directory.CreateTempSubdirectory($"{AppName}-").FullName;
        Use(folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            Preferences.Flush();
            try
            {
                Directory.Delete(folder, recursive: true);
            }
            catch (IOException)
            {
                // Something aside was still writing there; the system clears its passing folders itself.
            }
        };
    }

    /// <summary>A variable of this program, its own name before the given one: APP_DATA for "DATA". Null when unset or empty.</summary>
    public static string? FromEnvironment(string name)
    {
        var value = Environment.GetEnvironmentVariable($"{AppName}_{name}".ToUpperInvariant().Replace('.', '_'));
        return string.IsNullOrEmpty(value) ? null : value;
    }

    /// <summary>Where it cannot be made, the game still plays: each save then fails by itself, and is told like one on a full disk.</summary>
    private static string Create(string folder)
    {
        folder = Path.GetFullPath(folder);
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("storage", $"Nothing can be kept: {e.Message}");
        }
        return folder;
    }
}
