using System.Collections;
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Game.Charts.OwnMusic;

// The scan of the whole machine for songs, and the rules by which a file counts as one.
public sealed partial class FileBrowser
{
    /// <summary>Whole MiB.</summary>
    private const int MIN_FILE_SIZE = 1;
    /// <summary>Seconds of one frame that a scan may take.</summary>
    private const double SHARE_OF_FRAME = 1 / 120.0;

    /// <summary>The endings of the files that are offered, and how many whole MiB they may have: ten minutes of the best quality each.</summary>
    private static readonly Dictionary<string, int> filters = new(StringComparer.OrdinalIgnoreCase) { [".mp3"] = 24, [".ogg"] = 24, [".wav"] = 100 };
    /// <summary>Where most songs lie: these folders of each root come first.</summary>
    private static readonly string[] generalPaths = ["Music", "Musics", "Download", "Downloads"];
    private static readonly EnumerationOptions ownEntries = new()
    {
        // A link may lead round in a circle, or out of the player's own files.
        AttributesToSkip = FileAttributes.System | FileAttributes.ReparsePoint,
        IgnoreInaccessible = true,
    };

    /// <summary>Raised when a scan has seen everything.</summary>
    public static event Action? OnSearchDone;

    public bool IsSearching { get; private set; }

    /// <summary>Offers every song below the roots, those in the usual folders first.</summary>
    public static void StartSearch(Action complete)
    {
        OnSearchDone -= complete;
        OnSearchDone += complete;
        if (rootDirectory.Count == 0) Init();
        Api.StopAll();
        Api.Run(Api.Search());
    }

    public void StopSearchFiles() => IsSearching = false;

    private IEnumerator Search()
    {
        IsSearching = true;
        Offer([]);
        var seen = new HashSet<string>();
        var starts = rootDirectory.SelectMany(root => generalPaths.Select(name => Path.Combine(root.path, name)))
            .Concat(rootDirectory.Select(root => root.path));
        var started = Stopwatch.GetTimestamp();
        foreach (var file in starts.Where(Directory.Exists).SelectMany(start => Walk(start, seen)))
        {
            if (file != null) Offer(new FileData(file.Name, file.FullName, FileData.Type.FILE));
            if (Stopwatch.GetElapsedTime(started).TotalSeconds > SHARE_OF_FRAME)
            {
                yield return null;
                started = Stopwatch.GetTimestamp();
            }
            if (!IsSearching) yield break;
        }
        IsSearching = false;
        OnSearchDone?.Invoke();
    }

    /// <summary>The songs below a folder that no walk has met yet; a null after each entry that is none, as a place to pause.</summary>
    private static IEnumerable<FileSystemInfo?> Walk(string start, HashSet<string> seen)
    {
        var folders = new Stack<string>([start]);
        while (folders.TryPop(out var folder))
        {
            var inner = new List<string>();
            foreach (var entry in EntriesOf(folder))
            {
                if (entry is DirectoryInfo)
                {
                    if (IsWorthWalking(entry) && seen.Add(entry.FullName)) inner.Add(entry.FullName);
                    yield return null;
                }
                else
                {
                    yield return IsSong(entry) && seen.Add(entry.FullName) ? entry : null;
                }
            }
            for (var i = inner.Count - 1; i >= 0; i--) folders.Push(inner[i]);
        }
    }

    private static IEnumerable<FileSystemInfo> EntriesOf(string folder)
    {
        try
        {
            return new DirectoryInfo(folder).EnumerateFileSystemInfos("*", ownEntries);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogV2.LogWarning($"{folder}: {e.Message}");
            return [];
        }
    }

    private static bool IsWorthWalking(FileSystemInfo folder) =>
        !folder.Name.StartsWith('.') && !folder.FullName.Contains(".app", StringComparison.Ordinal) && !IsPackage(folder.Name);

    /// <summary>Folders named like com.example.app belong to programs; "R.E.M." and "B.B. King" are bands.</summary>
    private static bool IsPackage(string name) => PackageName().IsMatch(name);

    private static bool IsSong(FileSystemInfo file) =>
        filters.TryGetValue(file.Extension, out var largest) && file is FileInfo { Exists: true } song
            && song.Length >> 20 is >= MIN_FILE_SIZE and var size && size <= largest;

    [GeneratedRegex(@"^[a-z]{2,6}(\.\w{2,}){2,}$")]
    private static partial Regex PackageName();
}
