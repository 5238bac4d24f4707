using System.Security.Cryptography;
using System.Text;
using Stage;
using Stage.Storage;

namespace Game.Core;

/// <summary>
/// The game's files, by paths relative to its writable folder. Reading, writing and deleting never throw:
/// what goes wrong is logged, and the caller gets nothing and falls back to its defaults.
/// </summary>
public static partial class FileUtilities
{
    private const string resource = "GameCachedData";

    /// <summary>Disks take 255 bytes, and a file is written beside its place first, with four letters more.</summary>
    private const int LongestName = 251;

    /// <summary>The full path of a file in the writable folder. Names cut from addresses cannot lead out of it.</summary>
    public static string GetWritablePath(string relativeFilePath)
    {
        if (SafePath.TryJoin(AppFolders.Data, relativeFilePath, out _))
            return AppFolders.Data + Path.DirectorySeparatorChar + Shortened(relativeFilePath);

        Log.Warning("files", $"\"{relativeFilePath}\" leads out of the writable folder");
        var harmless = string.Join('_', relativeFilePath.Split('/', '\\', ':', '\0').Where(part => part is not ("" or "." or "..")));
        return AppFolders.Data + Path.DirectorySeparatorChar + "_" + harmless;
    }

    public static bool IsFileExist(string? filePath, bool isAbsolutePath = false) =>
        !string.IsNullOrEmpty(filePath) && File.Exists(FullPath(filePath, isAbsolutePath));

    public static bool IsDirectoryExist(string? filePath, bool isAbsolutePath = false) =>
        !string.IsNullOrEmpty(filePath) && Directory.Exists(FullPath(filePath, isAbsolutePath));

    /// <summary>The full paths of the folder's files; none for a folder that is not there.</summary>
    public static string[] GetFilesInDirectory(string? filePath, bool isAbsolutePath = false) =>
        IsDirectoryExist(filePath, isAbsolutePath) ? Directory.GetFiles(FullPath(filePath!, isAbsolutePath)) : [];

    /// <summary>The file's bytes; null when there is none, or when it cannot be read. Saving in its place then keeps the old one beside.</summary>
    public static byte[]? LoadFile(string? filePath, bool isAbsolutePath = false) =>
        string.IsNullOrEmpty(filePath) ? null : SafeFile.Read(FullPath(filePath, isAbsolutePath));

    /// <summary>Replaces the whole file in one step and returns its full path; null when that failed.</summary>
    public static string? SaveFile(byte[] bytes, string? filePath, bool isAbsolutePath = false)
    {
        if (string.IsNullOrEmpty(filePath))
            return null;

        try
        {
            var path = FullPath(filePath, isAbsolutePath);
            SafeFile.Write(path, bytes);
            return path;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            LogV2.LogError($"Loi khi save file: {e.Message}, filePath: {filePath}");
            return null;
        }
    }

    public static void DeleteFile(string? filePath, bool isAbsolutePath = false)
    {
        if (!IsFileExist(filePath, isAbsolutePath))
            return;

        try
        {
            File.Delete(FullPath(filePath!, isAbsolutePath));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogV2.LogWarning(e.Message);
        }
    }

    /// <summary>Copies a shipped file into the writable folder, where it can be changed.</summary>
    public static void SaveFileFromResources(string fileName)
    {
        if (Resources.Bytes($"{resource}/{fileName}") is { } bytes)
            SaveFile(bytes, fileName);
    }

    /// <summary>Writes a text, enciphered when there is a password.</summary>
    public static string? SaveFileWithPassword(string content, string filePath, string? password, bool isAbsolutePath = false) =>
        SaveFile(Encoding.UTF8.GetBytes(string.IsNullOrEmpty(password) ? content : Encryption.Encrypt(content, password)), filePath, isAbsolutePath);

    /// <summary>The file's text, deciphered when there is a password; null when there is no such file or it is empty.</summary>
    public static string? LoadFileWithPassword(string filePath, string? password, bool isAbsolutePath = false)
    {
        if (LoadFile(filePath, isAbsolutePath) is not { } bytes)
            return null;

        var text = Encoding.UTF8.GetString(bytes);
        if (!string.IsNullOrEmpty(password))
            text = Encryption.Decrypt(text, password);

        return text.Length > 0 ? text : null;
    }

    /// <summary>A mark takes the place of a name that no disk takes: those of songs may be long.</summary>
    private static string Shortened(string path)
    {
        var name = Path.GetFileName(path.AsSpan());
        if (Encoding.UTF8.GetByteCount(name) <= LongestName) return path;
        var mark = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(name.ToString())).AsSpan(0, 16));
        return $"{path.AsSpan(0, path.Length - name.Length)}{mark}{(Path.GetExtension(name) is { Length: < 10 } ending ? ending : "")}";
    }

    private static string FullPath(string filePath, bool isAbsolutePath) => isAbsolutePath ? filePath : GetWritablePath(filePath);
}
