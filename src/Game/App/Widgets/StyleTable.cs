using Stage.Storage;

namespace Game.App;

/// <summary>Reads the tables of looks that designers change, below "so/".</summary>
internal static class StyleTable
{
    /// <summary>Null, with a word in the log, when there is no such table.</summary>
    public static T? Read<T>(string name) where T : class
    {
        if (Resources.Text("so/" + name) is { } text)
            return GenericSaveLoad.LoadObjectFromString<T>(text);
        LogV2.LogWarning("Resources not found: " + name);
        return null;
    }
}
