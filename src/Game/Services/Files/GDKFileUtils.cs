using System.Collections.Concurrent;
using System.Text;
using Stage.Storage;

namespace Game.Services;

/// <summary>
/// The kit's own files, in one folder. Whole files are written half a second after they were saved, in the background, so that a
/// burst of saves costs one write; reading finds what is not written yet.
/// </summary>
public static partial class GDKFileUtils
{
    private const int PauseInMilliseconds = 500, MostTries = 3;

    private static readonly ConcurrentDictionary<string, string> _pendingWrites = new();
    private static readonly Lock _fileLock = new();
    private static int _isProcessing;

    // Whatever is saved while the game says goodbye is written too.
    static GDKFileUtils() => AppDomain.CurrentDomain.ProcessExit += static (_, _) => Shutdown();

    public static string basePath => Path.Combine(AppFolders.Data, "ZelGDK");

    public static int writePendingCount => _pendingWrites.Count;

    public static bool HasAnyWritePending => !_pendingWrites.IsEmpty || _isProcessing != 0;

    public static bool IsWritePending(string? fileName) => !string.IsNullOrEmpty(fileName) && _pendingWrites.ContainsKey(NameOf(fileName));

    /// <summary>Where the file lies: only the last part of the name counts.</summary>
    public static string? GetPath(string? fileName) => string.IsNullOrEmpty(fileName) ? null : Path.Combine(basePath, NameOf(fileName));

    /// <summary>Whether it is on disk already.</summary>
    public static bool Exist(string? fileName)
    {
        lock (_fileLock)
            return GetPath(fileName) is { } path && File.Exists(path);
    }

    /// <summary>Replaces the whole file, soon or at once.</summary>
    public static void Save(string? fileName, string content, bool immediately = false)
    {
        if (string.IsNullOrEmpty(fileName))
            return;
        if (immediately)
        {
            _pendingWrites.TryRemove(NameOf(fileName), out _);
            WriteFileDirectly(fileName, content);
            return;
        }
        _pendingWrites[NameOf(fileName)] = content;
        CheckSpawnThread();
    }

    public static void WriteFileDirectly(string? fileName, string content)
    {
        if (GetPath(fileName) is not { } path)
            return;
        lock (_fileLock)
            SafeFile.Write(path, Encoding.UTF8.GetBytes(content));
    }

    /// <summary>The file's text with what was saved last; empty when there is none.</summary>
    public static string Load(string? fileName)
    {
        if (GetPath(fileName) is not { } path)
            return "";
        if (_pendingWrites.TryGetValue(NameOf(fileName!), out var content))
            return content;
        try
        {
            lock (_fileLock)
                return SafeFile.Read(path) is { } bytes ? new StreamReader(new MemoryStream(bytes)).ReadToEnd() : "";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GDKDebug.LogError("[GDKFileUtils] Failed to read " + fileName + ": " + e.Message);
            return "";
        }
    }

    public static void Delete(string? fileName)
    {
        if (GetPath(fileName) is not { } path)
            return;
        _pendingWrites.TryRemove(NameOf(fileName!), out _);
        try
        {
            lock (_fileLock)
                File.Delete(path);
        }
        catch (DirectoryNotFoundException)
        {
            // Nothing was ever saved.
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GDKDebug.LogError("[GDKFileUtils] Delete error: " + e.Message);
        }
    }

    /// <summary>Writes everything that waits, now: the program is about to end.</summary>
    public static void Shutdown()
    {
        lock (_fileLock)
        {
            foreach (var name in _pendingWrites.Keys)
                TryWrite(name, "[GDKFileUtils] Shutdown write error: ");
        }
    }

    private static string NameOf(string fileName) => Path.GetFileName(fileName.Replace('\\', '/'));

    private static void CheckSpawnThread()
    {
        if (Interlocked.CompareExchange(ref _isProcessing, 1, 0) == 0)
            Task.Run(ProcessWriteQueue);
    }

    private static async Task ProcessWriteQueue()
    {
        for (var failures = 0; !_pendingWrites.IsEmpty && failures < MostTries;)
        {
            await Task.Delay(PauseInMilliseconds).ConfigureAwait(false);
            var hasFailed = false;
            lock (_fileLock)
            {
                foreach (var name in _pendingWrites.Keys)
                    hasFailed |= !TryWrite(name, "[GDKFileUtils] Write queue error: ");
            }
            // What could not be written stays and is tried again: now, with the next save, and at the end.
            failures = hasFailed ? failures + 1 : 0;
        }
        var isLeft = !_pendingWrites.IsEmpty;
        Interlocked.Exchange(ref _isProcessing, 0);
        if (!isLeft && !_pendingWrites.IsEmpty)
            CheckSpawnThread();
    }

    /// <summary>Writes one file. It waits no longer unless it failed, or was saved anew meanwhile.</summary>
    private static bool TryWrite(string name, string problem)
    {
        if (!_pendingWrites.TryGetValue(name, out var content))
            return true;
        try
        {
            WriteFileDirectly(name, content);
            _pendingWrites.TryRemove(KeyValuePair.Create(name, content));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            GDKDebug.LogError(problem + e.Message);
            return false;
        }
    }
}
