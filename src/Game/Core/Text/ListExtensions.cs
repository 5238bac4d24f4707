namespace Game.Core;

/// <summary>Reading a list at an index that may not be there.</summary>
public static class ListExtensions
{
    public static T TryGetValue<T>(this IReadOnlyList<T> source, int index, T defaultValue)
    {
        if (index < 0)
            LogV2.LogWarning($"try get value error, index invalid {index}");
        else if (index >= source.Count)
            LogV2.LogWarning($"try get value error, index out of range index {index} list count: {source.Count}");
        else
            return source[index];

        return defaultValue;
    }
}
