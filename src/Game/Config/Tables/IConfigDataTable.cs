namespace Game.Config;

/// <summary>A table of settings that is read from text.</summary>
public interface IConfigDataTable
{
    string GetName();

    void BeginLoadAppend();

    void EndLoadAppend();

    void LoadFromString(string content);

    /// <summary>Loads the table from a shipped file.</summary>
    void LoadFromAssetPath(string path);

    void Clear();

    /// <summary>Loads a whole text as one more part of the table; false, with a line in the log, when it does not parse.</summary>
    bool AppendConfigFromData(string? data);
}
