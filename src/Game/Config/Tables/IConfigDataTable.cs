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
}
