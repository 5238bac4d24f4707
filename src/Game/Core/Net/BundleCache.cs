using System.Security.Cryptography;
using System.Text;
using Stage;
using Stage.Storage;

namespace Game.Core;

/// <summary>Keeps downloaded bundles by address and version, where the system may clean up. Of each address only the latest stays.</summary>
internal static class BundleCache
{
    private static string Folder => Path.Combine(AppFolders.Cache, "bundles");

    /// <summary>Where that version is, or will be.</summary>
    public static string FileOf(string url, string version) => Path.Combine(Folder, $"{Name(url)}-{Name(version)}");

    public static void Keep(string file, byte[] bundle)
    {
        try
        {
            SafeFile.Write(file, bundle);
            foreach (var other in Directory.GetFiles(Folder, Path.GetFileName(file).Split('-')[0] + "-*"))
            {
                if (other != file)
                    File.Delete(other);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("web", "The bundle is not kept: " + e.Message);
        }
    }

    public static void Forget(string url, string version)
    {
        var file = FileOf(url, version);
        if (File.Exists(file))
            File.Delete(file);
    }

    private static string Name(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 12));
}
