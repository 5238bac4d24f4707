using Stage.Storage;

namespace Game.App;

/// <summary>Where bundles lie: on their server, on the device and among the shipped files.</summary>
internal static class R2_BundleFile
{
    /// <summary>One set of bundles serves every system, for they hold no code.</summary>
    public const string PlatformName = "Android";

    public const string CacheExtension = ".c";
    public const string Shipped = "ab/";

    private const string Download = ".z";
    private const string Compression = "unc";

    public static string CachePath => AppFolders.Data + "/";

    public static string CacheFileOf(string name) => CachePath + name + CacheExtension;

    public static string AddressOf(string basePath, string name, string query) => $"{basePath}{Compression}/{PlatformName}/{name}{Download}?{query}";

    public static bool IsHash(string name) => name.Length == 32 && name.All(char.IsAsciiHexDigit);
}
