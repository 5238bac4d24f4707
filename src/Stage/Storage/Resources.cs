using System.Text;

namespace Stage.Storage;

/// <summary>
/// The files that ship with the program, by name: "songs/list" finds assets/songs/list.json.
/// They lie in the folder "assets" beside the program or, run from source, in the repository.
/// </summary>
public static class Resources
{
    private static readonly Lazy<string?> folder = new(FindFolder);
    private static readonly Lazy<Dictionary<string, string>> index = new(() => ReadIndex(folder.Value));

    /// <summary>The folder of the shipped files; null when there is none.</summary>
    public static string? Folder => folder.Value;

    public static bool Exists(string name) => PathOf(name) is not null;

    /// <summary>The full path of a shipped file, its ending given or not; null when there is none of that name.</summary>
    public static string? PathOf(string name) => index.Value.GetValueOrDefault(name.Replace('\\', '/'));

    public static string? Text(string name) => PathOf(name) is { } path ? File.ReadAllText(path, Encoding.UTF8) : null;

    public static byte[]? Bytes(string name) => PathOf(name) is { } path ? File.ReadAllBytes(path) : null;

    private static string? FindFolder()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            var assets = Path.Combine(at.FullName, "assets");
            if (Directory.Exists(assets))
                return assets;
        }

        Log.Error("storage", $"No folder \"assets\" in or above {AppContext.BaseDirectory}");
        return null;
    }

    private static Dictionary<string, string> ReadIndex(string? root)
    {
        var names = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        if (root is null)
            return names;

        var files = Directory.GetFiles(root, "*", SearchOption.AllDirectories);
        Array.Sort(files, StringComparer.Ordinal);
        foreach (var file in files)
        {
            var name = Path.GetRelativePath(root, file).Replace('\\', '/');
            names[name] = file;
            names.TryAdd(Path.ChangeExtension(name, null), file);
        }

        return names;
    }
}
