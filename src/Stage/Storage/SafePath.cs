namespace Stage.Storage;

/// <summary>Keeps paths that were downloaded or typed inside the folder they are meant for.</summary>
public static class SafePath
{
    /// <summary>Joins the two and says whether the result lies below <paramref name="folder"/>.</summary>
    public static bool TryJoin(string folder, string relative, out string path)
    {
        // A leading separator would make Path.Combine forget the folder.
        var joined = folder + Path.DirectorySeparatorChar + relative.Replace('\\', '/');
        path = joined;

        if (relative.Contains('\0') || (OperatingSystem.IsWindows() && relative.Contains(':')))
            return false;

        var root = Path.GetFullPath(folder).TrimEnd(Path.DirectorySeparatorChar) + Path.DirectorySeparatorChar;
        path = Path.GetFullPath(joined);
        return path.StartsWith(root, StringComparison.Ordinal) && path.Length > root.Length;
    }
}
