using System.Security.Cryptography;

namespace Stage.Storage;

/// <summary>Replaces whole files in one step: whoever reads, and whenever the program dies, a file is old or new, never half.</summary>
public static class SafeFile
{
    private static readonly Lock writing = new();

    /// <summary>
    /// Writes beside the target and renames over it, making folders as needed.
    /// <paramref name="waitForDisk"/> also survives a power cut, at the price of some milliseconds: not for the frame loop.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool waitForDisk = false)
    {
        var beside = path + ".new";
        lock (writing)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using (var file = new FileStream(beside, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                file.Write(bytes);
                if (waitForDisk)
                    file.Flush(flushToDisk: true);
            }

            File.Move(beside, path, overwrite: true);
        }
    }

    /// <summary>Keeps a copy of a file that made no sense, before somebody saves over it. The same content is kept once.</summary>
    /// <remarks>One that cannot be copied, because it is locked or the disk is full, is itself moved out of the way.</remarks>
    public static void SetAside(string path)
    {
        try
        {
            var bytes = File.ReadAllBytes(path);
            var copy = $"{path}.unreadable-{Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 4))}";
            if (File.Exists(copy))
                return;

            Write(copy, bytes);
            Log.Warning("storage", $"Could not make sense of {path}; kept as {Path.GetFileName(copy)}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception("storage", e, $"Copying {path}");
            MoveAside(path);
        }
    }

    private static void MoveAside(string path)
    {
        try
        {
            File.Move(path, $"{path}.unreadable-{DateTime.UtcNow:yyyyMMdd-HHmmss}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception("storage", e, $"Setting aside {path}");
        }
    }
}
