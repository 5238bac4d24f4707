using System.Collections;
using Stage.Storage;

namespace Game.Config;

/// <summary>
/// A table of records read from text. It is loaded once and then only read: whoever reloads one makes a new table
/// and puts it in place when it has loaded.
/// </summary>
public abstract partial class GConfigDataTable<T> : IConfigDataTable, IEnumerable<T> where T : class, new()
{
    private const string Failure = "Fail To Parse configSongData:";

    private readonly string name;

    protected GConfigDataTable(string? name = null) => this.name = name ?? GetType().Name;

    /// <summary>The rows in the file's order.</summary>
    public List<T> records { get; } = [];

    public bool isLoaded { get; private set; }

    public bool isAppendLoading { get; private set; }

    public bool isEmpty => records.Count == 0;

    public int count => records.Count;

    public string GetName() => name;

    public bool AppendConfigFromData(string? data)
    {
        if (TryAppend(data) is not { } error) return true;
        LogV2.LogError($"{Failure}{typeof(T).Name} {error}\n{data}");
        return false;
    }

    /// <summary>The same load for a developer's check: an empty text when it went well, else what was wrong.</summary>
    public string AppendConfigFromDataForCheck(string? data) => TryAppend(data) is { } error ? $"{Failure}{error}\n" : "";

    public void LoadFromString(string? content)
    {
        if (string.IsNullOrEmpty(content)) throw new ArgumentException("Content is null or empty");
        if (!isAppendLoading && isLoaded) Clear();

        records.AddRange(TableReader<T>.Read(content));
        if (!isAppendLoading) Complete();
    }

    public void LoadFromAssetPath(string path)
    {
        if (string.IsNullOrEmpty(path)) throw new ArgumentException("Asset path is null or empty");
        LoadFromAsset(Resources.Text(path));
    }

    /// <summary>The text of a shipped file; none when the file is missing, which throws.</summary>
    public void LoadFromAsset(string? text) => LoadFromString(text ?? throw new ArgumentException("Asset data is invalid"));

    public void BeginLoadAppend() => isAppendLoading = true;

    public void EndLoadAppend()
    {
        if (!isAppendLoading) return;
        Complete();
        isAppendLoading = false;
    }

    public void Clear()
    {
        records.Clear();
        isLoaded = false;
    }

    public IEnumerator<T> GetEnumerator() => records.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Called when the rows are complete: the place to build indices.</summary>
    protected virtual void OnDataLoaded() { }

    private void Complete()
    {
        isLoaded = true;
        OnDataLoaded();
    }

    /// <summary>None when the text was loaded, else the reason why not. The table then waits for its next part.</summary>
    private string? TryAppend(string? data)
    {
        try
        {
            BeginLoadAppend();
            LoadFromString(data);
            EndLoadAppend();
            return null;
        }
        catch (Exception e)
        {
            return e.Message;
        }
    }
}
