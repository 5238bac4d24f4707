using Stage.Storage;

namespace Game.App;

/// <summary>What may be done with an address: which files it may name, and what of it may be written down.</summary>
internal static class R2_Address
{
    private const string FilePrefix = "file://";

    private static readonly HashSet<string> secrets = new(StringComparer.OrdinalIgnoreCase)
    {
        "access_token", "id_token", "token", "auth", "api_key", "apikey", "password", "secret", "client_secret", "sig", "signature",
        "X-Amz-Signature", "X-Amz-Credential", "X-Amz-Security-Token",
    };

    /// <summary>Complete by itself, without a base path.</summary>
    public static bool IsAbsolute(string url) =>
        IsFile(url) || url.StartsWith("http://", StringComparison.Ordinal) || url.StartsWith("https://", StringComparison.Ordinal)
        || url.StartsWith("jar:", StringComparison.Ordinal);

    public static bool IsFile(string url) => url.StartsWith(FilePrefix, StringComparison.Ordinal);

    /// <summary>The address without the parts of its query that open doors, for logs and file names.</summary>
    public static string WithoutSecrets(string url)
    {
        var query = url.IndexOf('?');
        if (query < 0)
            return url;
        var harmless = url[(query + 1)..].Split('&')
            .Where(part => !secrets.Contains(part.Split('=')[0]));
        return string.Join('?', ((string[])[url[..query], string.Join('&', harmless)]).Where(part => part.Length > 0));
    }

    /// <summary>
    /// The local file of an id: a web address has its host and path as folders below the base path. False for one that
    /// leads out of that folder, or that names a file which is not the game's own.
    /// </summary>
    public static bool TryGetFile(string basePath, string id, out string path)
    {
        if (!IsFile(id))
            return SafePath.TryJoin(basePath, Uri.UnescapeDataString(WithoutSecrets(id).Replace("://", "/")), out path);
        path = Path.GetFullPath(Uri.UnescapeDataString(id[FilePrefix.Length..]));
        return SafePath.TryJoin(AppFolders.Data, Path.GetRelativePath(AppFolders.Data, path), out _);
    }
}
