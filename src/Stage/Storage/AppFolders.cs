using System.Reflection;

namespace Stage.Storage;

/// <summary>The folders that belong to this program: what it keeps, and what it may lose.</summary>
public static class AppFolders
{
    /// <summary>In the data folder, held open by the process that it belongs to.</summary>
    public const string ClaimFile = "in-use";

    private static string? data;
    private static string? cache;
    private static FileStream? claim;

    /// <summary>Names the folders and the environment variables. The program's own file name unless set at start.</summary>
    public static string AppName { get; set; } = Assembly.GetEntryAssembly()?.GetName().Name ?? "stage";

    /// <summary>What must outlive the run: preferences, saved games, downloaded songs.</summary>
    public static string Data => data ??= Create(FromEnvironment("DATA") ??
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), AppName));

    /// <summary>What can be made or fetched again.</summary>
    public static string Cache => cache ??= SafeFile.MakeFolder(Path.Combine(Data, "cache"));

    /// <summary>
    /// Makes the data folder that of this process, until it ends. False while another has it: each of the two would write over
    /// what the other has saved. One that is about to end is waited for.
    /// </summary>
    public static bool TryClaim()
    {
        const int tries = 40, millisecondsBetweenTries = 25;
        for (var tried = 1; claim == null; tried++)
        {
            try
            {
                claim = new FileStream(Path.Combine(Data, ClaimFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException e) when (IsHeldByAnother(e))
            {
                if (tried == tries)
                    return false;
                Thread.Sleep(millisecondsBetweenTries);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // Nothing can be saved there, by nobody.
                return true;
            }
        }
        return true;
    }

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

    /// <summary>The system's own number for it: on Linux, on macOS, on Windows.</summary>
    private static bool IsHeldByAnother(IOException e) => e.HResult is 11 or 35 or unchecked((int)0x80070020);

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
