using System.IO.Compression;

namespace Game.App;

/// <summary>An archive of data: pictures, sounds, texts and the names of templates. It never holds code.</summary>
public sealed class AssetBundle
{
    private readonly Dictionary<string, byte[]> files;

    private AssetBundle(Dictionary<string, byte[]> files) => this.files = files;

    /// <summary>The names of its files, with their folders.</summary>
    public IReadOnlyCollection<string> Names => files.Keys;

    /// <exception cref="InvalidDataException">The bytes are no archive.</exception>
    public static AssetBundle Open(byte[] bytes)
    {
        using var archive = new ZipArchive(new MemoryStream(bytes, writable: false));
        var files = new Dictionary<string, byte[]>(StringComparer.OrdinalIgnoreCase);
        foreach (var entry in archive.Entries)
        {
            if (entry.Name.Length == 0)
                continue;
            var content = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(content);
            files[entry.FullName] = content;
        }
        return new AssetBundle(files);
    }

    /// <summary>A bundle that ships as a plain folder, and so needs neither a server nor a packer; null when there is none of that name.</summary>
    public static AssetBundle? OpenShipped(string name)
    {
        if (Stage.Storage.Resources.Folder is not { } resources) return null;
        var root = Path.GetFullPath(Path.Combine(resources, "bundles")) + Path.DirectorySeparatorChar;
        var folder = Path.GetFullPath(Path.Combine(root, name));
        // Names come from tables that were downloaded.
        if (!folder.StartsWith(root, StringComparison.Ordinal) || !Directory.Exists(folder)) return null;
        return new AssetBundle(Directory.EnumerateFiles(folder).ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes, StringComparer.OrdinalIgnoreCase));
    }

    /// <summary>The full name of an asset of that type, its ending and folders given or not; null when there is none.</summary>
    public string? Find(string name, Type type) =>
        files.Keys.FirstOrDefault(file => R2_Content.IsOfType(file, type) && (Is(file, name) || Is(Path.ChangeExtension(file, null), name)))
        ?? files.Keys.FirstOrDefault(file => R2_Content.IsOfType(file, type) && Is(Path.GetFileNameWithoutExtension(file), name));

    public IEnumerable<string> AllOf(Type type) => files.Keys.Where(file => R2_Content.IsOfType(file, type));

    public byte[] Read(string file) => files[file];

    private static bool Is(string file, string name) => file.Equals(name, StringComparison.OrdinalIgnoreCase);
}
