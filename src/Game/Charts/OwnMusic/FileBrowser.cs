using Stage.Device;
using Stage.Routines;
using Stage.Storage;

namespace Game.Charts.OwnMusic;

/// <summary>
/// Finds the player's music on the machine: folder by folder, or by a scan of everything.
/// Browsing and scanning share one list of offered entries, so starting one ends the other.
/// </summary>
public sealed partial class FileBrowser : MonoSingleton<FileBrowser>
{
    private const string STORAGE = "storage";
    private const string PERMISSION_KEY = "FileBrowserPermission";

    private static readonly List<FileData> rootDirectory = [];
    private Routine? updatePathRoutine;
    private string currentPath = "";

    /// <summary>Raised after every change of the offered entries.</summary>
    public static event Action<List<FileData>>? OnListFileDataChanged;

    /// <summary>Raised when a folder is listed to its end.</summary>
    public static event Action? OnRefreshDone;

    public static FileBrowser Api => Instance;

    /// <summary>The entries offered now.</summary>
    public static List<FileData> ListFileData { get; private set; } = [];

    /// <summary>The folder listed last. Setting it lists another one, unless a listing is under way.</summary>
    public static string CurrentPath
    {
        get => Api.currentPath;
        set => Api.Show(value);
    }

    /// <summary>The list shows the places where a search begins.</summary>
    public static bool IsRoot => CurrentPath.Length == 0 || (ListFileData.Count > 0 && IsRootPath(ListFileData[0].path));

    /// <summary>Where players keep music on a desktop; a phone would name its memory cards.</summary>
    public static void Init()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        SetRoots(("OwnMusic.Music", Environment.GetFolderPath(Environment.SpecialFolder.MyMusic)),
            ("OwnMusic.Downloads", Path.Combine(home, "Downloads")), ("OwnMusic.Home", home));
    }

    public static Permission CheckPermission() =>
        Permissions.IsGranted(STORAGE) ? Permission.Granted : (Permission)Preferences.GetInt(PERMISSION_KEY, (int)Permission.ShouldAsk);

    public static Permission RequestPermission()
    {
        var answer = Permission.Denied;
        Permissions.Request(STORAGE, granted => answer = granted ? Permission.Granted : Permission.Denied);
        Preferences.SetInt(PERMISSION_KEY, (int)answer);
        return answer;
    }

    public static void GoToRoot()
    {
        if (rootDirectory.Count == 0) Init();
        Api.StopAll();
        Api.currentPath = "";
        if (rootDirectory.Count > 0) Offer([.. rootDirectory]);
    }

    /// <summary>Goes to the folder above, or from a root to the list of roots.</summary>
    public static void OnUpButtonPressed()
    {
        if (CurrentPath.Length == 0) return;
        if (IsRootPath(CurrentPath)) GoToRoot();
        else if (Path.GetDirectoryName(CurrentPath) is { } parent) CurrentPath = parent;
    }

    /// <summary>Whether the entry is a place where a search begins: its name is a key of the texts.</summary>
    internal static bool IsRootEntry(FileData entry) => rootDirectory.Contains(entry);

    internal static void SetRoots(params ReadOnlySpan<(string name, string path)> roots)
    {
        rootDirectory.Clear();
        foreach (var (name, path) in roots)
            if (Directory.Exists(path) && !IsRootPath(path)) rootDirectory.Add(new FileData(name, path, FileData.Type.FOLDER));
    }

    private static bool IsRootPath(string path) => rootDirectory.Exists(root => root.path == path);

    private static void Offer(List<FileData> entries)
    {
        ListFileData = entries;
        OnListFileDataChanged?.Invoke(ListFileData);
    }

    private static void Offer(FileData entry)
    {
        ListFileData.Add(entry);
        OnListFileDataChanged?.Invoke(ListFileData);
    }

    private void Show(string path)
    {
        path = Path.TrimEndingDirectorySeparator(path.Trim());
        if (updatePathRoutine is { IsOver: false } || !Directory.Exists(path)) return;
        updatePathRoutine = Run(ListFolder(path));
    }

    /// <summary>One entry a frame, so that the list fills before the player's eyes.</summary>
    private System.Collections.IEnumerator ListFolder(string path)
    {
        ListFileData = [];
        foreach (var entry in EntriesOf(path))
        {
            if (entry is DirectoryInfo ? IsPackage(entry.Name) : !IsSong(entry)) continue;
            Offer(new FileData(entry.Name, entry.FullName, entry is DirectoryInfo ? FileData.Type.FOLDER : FileData.Type.FILE));
            yield return null;
        }
        currentPath = path;
        OnListFileDataChanged?.Invoke(ListFileData);
        OnRefreshDone?.Invoke();
    }

    private void StopAll()
    {
        StopRoutines();
        IsSearching = false;
    }
}
