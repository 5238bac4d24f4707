using System.Security.Cryptography;

namespace Stage.Storage;

/// <summary>
/// Reads whole files and replaces them in one step: whoever reads, and whenever the program dies, a file is old or new,
/// never half. What is there but cannot be read is never taken for missing, and never written over.
/// </summary>
public static class SafeFile
{
    /// <summary>Other programs (a virus scanner, a backup) hold a file for a moment only.</summary>
    private const int Tries = 40, MillisecondsBetweenTries = 25;

    private static readonly Lock writing = new();

    // Files that are there but could not be read: the next write keeps the old one beside its own.
    private static readonly HashSet<string> unread = [];

    /// <summary>The file's bytes. Null when there is none, and when it cannot be read, which the log then tells.</summary>
    public static byte[]? Read(string path)
    {
        path = Path.GetFullPath(path);
        for (var tried = 1; File.Exists(path); tried++)
        {
            try
            {
                var bytes = File.ReadAllBytes(path);
                lock (writing)
                    unread.Remove(path);
                return bytes;
            }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception e) when (IsRefusal(e))
            {
                bool isKnown;
                lock (writing)
                    isKnown = unread.Contains(path);
                if (tried < Tries && !isKnown && MayPass(e))
                {
                    Thread.Sleep(MillisecondsBetweenTries);
                    continue;
                }
                if (!isKnown)
                    Log.Exception("storage", e, $"Reading {path}");
                lock (writing)
                    unread.Add(path);
                return null;
            }
        }
        return null;
    }

    /// <summary>What a file says, or said at the start before when something has damaged or taken it since. Read it once a start.</summary>
    /// <param name="understand">Null for bytes that make no sense.</param>
    public static T? ReadOrEarlier<T>(string path, Func<byte[], T?> understand, out bool isEarlier) where T : class
    {
        var earlier = path + ".before";
        isEarlier = false;
        if (Read(path) is { } bytes)
        {
            if (understand(bytes) is { } content)
            {
                Keep(bytes, earlier);
                return content;
            }
            SetAside(path);
        }
        isEarlier = true;
        return Read(earlier) is { } kept ? understand(kept) : null;
    }

    /// <summary>
    /// Writes beside the target and renames over it, making folders as needed.
    /// <paramref name="waitForDisk"/> also survives a power cut, at the price of some milliseconds: not for the frame loop.
    /// </summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool waitForDisk = false)
    {
        path = Path.GetFullPath(path);
        lock (writing)
        {
            if (unread.Contains(path))
            {
                if (File.Exists(path) && !MoveAside(path))
                    throw new IOException($"{path} can neither be read nor moved out of the way");
                unread.Remove(path);
            }

            try
            {
                Replace(path, bytes, waitForDisk);
            }
            catch (Exception e) when (IsRefusal(e) && ClearTheWay(path))
            {
                Replace(path, bytes, waitForDisk);
            }
        }
    }

    /// <summary>Makes a folder of the program's own; a file in its place is moved aside.</summary>
    internal static string MakeFolder(string folder)
    {
        if (File.Exists(folder))
            MoveAside(folder);
        return Directory.CreateDirectory(folder).FullName;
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
        catch (Exception e) when (IsRefusal(e))
        {
            Log.Exception("storage", e, $"Copying {path}");
            MoveAside(path);
        }
    }

    private static void Keep(byte[] bytes, string path)
    {
        try
        {
            Write(path, bytes);
        }
        catch (Exception e) when (IsRefusal(e))
        {
            Log.Exception("storage", e, $"Keeping {path}");
        }
    }

    /// <summary>Windows denies access to what is only held, too. Elsewhere that is for good, and a start would wait for each such file.</summary>
    private static bool MayPass(Exception refusal) => refusal is IOException || OperatingSystem.IsWindows();

    private static bool IsRefusal(Exception e) => e is IOException or UnauthorizedAccessException;

    private static void Replace(string path, ReadOnlySpan<byte> bytes, bool waitForDisk)
    {
        var beside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var isBegun = false;
        try
        {
            using (var file = new FileStream(beside, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                isBegun = true;
                file.Write(bytes);
                if (waitForDisk)
                    file.Flush(flushToDisk: true);
            }

            File.Move(beside, path, overwrite: true);
        }
        catch (Exception e) when (isBegun && IsRefusal(e))
        {
            // Half a song would take the last room on the disk from the small files that matter.
            File.Delete(beside);
            throw;
        }
    }

    /// <summary>Moves aside what keeps a file of the program's own from being written: a folder in its place, or a file in that of its folder.</summary>
    private static bool ClearTheWay(string path)
    {
        var own = AppFolders.Data + Path.DirectorySeparatorChar;
        if (!path.StartsWith(own, StringComparison.Ordinal))
            return false;

        var isCleared = Directory.Exists(path) && MoveAside(path);
        if (Directory.Exists(path + ".new"))
            isCleared |= MoveAside(path + ".new");
        for (var folder = Path.GetDirectoryName(path)!; folder.Length > own.Length; folder = Path.GetDirectoryName(folder)!)
        {
            if (File.Exists(folder))
                isCleared |= MoveAside(folder);
        }
        return isCleared;
    }

    /// <summary>Makes room for a new file or folder; what was there stays beside it.</summary>
    internal static bool MoveAside(string path)
    {
        var aside = $"{path}.unreadable-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
        try
        {
            if (Directory.Exists(path))
                Directory.Move(path, aside);
            else
                File.Move(path, aside);
            Log.Warning("storage", $"{path} was in the way; kept as {Path.GetFileName(aside)}");
            return true;
        }
        catch (Exception e) when (IsRefusal(e))
        {
            Log.Exception("storage", e, $"Setting aside {path}");
            return false;
        }
    }
}
