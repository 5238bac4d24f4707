using System.IO.Compression;
using System.Text;

namespace Game.App;

/// <summary>
/// Makes bundles out of folders: for the server, packed as <c>unc/Android/NAME.z</c>, and to ship with the game, by hash.
/// </summary>
/// <remarks>Bundles are asked for in small letters, whatever the caller writes, so they are packed under such names.</remarks>
/// <param name="server">Null when nothing is to be served.</param>
/// <param name="shipped">Null when nothing is to be shipped.</param>
public sealed class BundlePacker(string? server, string? shipped)
{
    private readonly AssetBundleManifest manifest = new();

    /// <summary>Adds a bundle with what is in a folder.</summary>
    public void Add(string name, string folder, params string[] dependencies)
    {
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        Add(name, files.ToDictionary(file => Path.GetRelativePath(folder, file).Replace('\\', '/'), File.ReadAllBytes), dependencies);
    }

    /// <inheritdoc cref="Add(string, string, string[])"/>
    public void Add(string name, IReadOnlyDictionary<string, byte[]> files, params string[] dependencies)
    {
        name = name.ToLowerInvariant();
        var archive = Zip(files);
        var hash = Resources2.HashOf(archive);
        manifest.bundles[name] = new AssetBundleManifest.Entry { hash = hash, dependencies = [.. dependencies.Select(other => other.ToLowerInvariant())] };
        Write(name, hash, archive);
    }

    /// <summary>Writes the list of all bundles added, for the group of that name or for those without one.</summary>
    public void Finish(string group = R2_BundleFile.PlatformName) => Write(group, group, Zip(new Dictionary<string, byte[]>
    {
        [AssetBundleManifest.FileName] = Encoding.UTF8.GetBytes(GenericSaveLoad.GetStringFromObject(manifest)),
    }));

    /// <summary>The same files always give the same bytes, and so the same hash.</summary>
    private static byte[] Zip(IReadOnlyDictionary<string, byte[]> files)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in files)
            {
                // Pictures and sounds are compressed already, and the whole is compressed for the way.
                var entry = archive.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(content);
            }
        }
        return bytes.ToArray();
    }

    private void Write(string name, string shippedName, byte[] archive)
    {
        Resources2.Crypt(archive, name);
        if (shipped != null)
        {
            Directory.CreateDirectory(shipped);
            File.WriteAllBytes(Path.Combine(shipped, shippedName), archive);
        }
        if (server == null)
            return;
        var packed = R2_BundleFile.AddressOf(server + "/", name, "")[..^1];
        Directory.CreateDirectory(Path.GetDirectoryName(packed)!);
        var plain = packed + ".plain";
        File.WriteAllBytes(plain, archive);
        Resources2.Compress(plain, packed);
        File.Delete(plain);
    }
}
