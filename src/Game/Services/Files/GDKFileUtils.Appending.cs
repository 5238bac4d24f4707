using Stage.Storage;

namespace Game.Services;

// Files that grow, and those that ship with the program.
public static partial class GDKFileUtils
{
    /// <summary>Puts the text at the file's end, at once.</summary>
    public static void SaveAppend(string? fileName, string content)
    {
        if (string.IsNullOrWhiteSpace(fileName))
        {
            GDKDebug.LogWarningOnce("File name must not be null or empty");
            return;
        }
        var path = GetPath(fileName)!;
        try
        {
            lock (_fileLock)
            {
                Directory.CreateDirectory(basePath);
                File.AppendAllText(path, content);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GDKDebug.LogWarningOnce(path + "\n" + e);
        }
    }

    /// <summary>Puts each text at the file's end as a line of its own.</summary>
    public static void SaveAppend(string? fileName, IEnumerable<string> contents) => SaveAppend(fileName, string.Concat(contents.Select(static line => line + "\n")));

    /// <summary>The text of a file that ships with the program; null when there is none.</summary>
    public static Task<string?> LoadFromStreamingAssets(string? fileName) => Task.Run(() =>
    {
        try
        {
            return string.IsNullOrEmpty(fileName) ? null : Resources.Text("services/" + fileName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GDKDebug.LogError("[GDKFileUtils] StreamingAssets load error: " + e.Message);
            return null;
        }
    });

    /// <summary>Deletes all of the kit's files.</summary>
    public static void ClearCacheData()
    {
        _pendingWrites.Clear();
        lock (_fileLock)
        {
            foreach (var path in Directory.Exists(basePath) ? Directory.GetFiles(basePath) : [])
                Delete(path);
        }
    }
}
