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

    /// <summary>The full name of an asset of that type, its ending and folders given or not; null when there is none.</summary>
    public string? Find(string name, Type type) =>
        files.Keys.FirstOrDefault(file => R2_Content.IsOfType(file, type) && (Is(file, name) || Is(Path.ChangeExtension(file, null), name)))
        ?? files.Keys.FirstOrDefault(file => R2_Content.IsOfType(file, type) && Is(Path.GetFileNameWithoutExtension(file), name));

    public IEnumerable<string> AllOf(Type type) => files.Keys.Where(file => R2_Content.IsOfType(file, type));

    public byte[] Read(string file) => files[file];

    private static bool Is(string file, string name) => file.Equals(name, StringComparison.OrdinalIgnoreCase);
}
