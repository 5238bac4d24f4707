using System.Reflection;

namespace Game.Config;

// Looking records up by the value of a field.
public abstract partial class GConfigDataTable<T>
{
    private Dictionary<string, object>? indices;

    public bool IsFieldIndexed(string fieldName) => indices?.ContainsKey(fieldName) ?? false;

    /// <summary>Builds the index over a field. An empty table gets none.</summary>
    public void RebuildIndexField<TIndex>(string fieldName) where TIndex : notnull
    {
        if (isEmpty) return;

        var field = typeof(T).GetField(fieldName, BindingFlags.Public | BindingFlags.Instance)
            ?? throw new ArgumentException($"Field [{fieldName}] not found");
        RebuildIndexField(fieldName, record => (TIndex)field.GetValue(record)!);
    }

    /// <summary>The same with the field's value given by a function, which large tables need to be quick.</summary>
    protected void RebuildIndexField<TIndex>(string fieldName, Func<T, TIndex> value) where TIndex : notnull
    {
        if (isEmpty) return;

        var index = new IndexField<TIndex, T>(count);
        foreach (var record in records) index.Add(value(record), record);
        indices ??= [];
        indices[fieldName] = index;
    }

    public void RebuildThreeIndex<T1, T2, T3>(string fieldName1, string fieldName2, string fieldName3)
        where T1 : notnull where T2 : notnull where T3 : notnull
    {
        RebuildIndexField<T1>(fieldName1);
        RebuildIndexField<T2>(fieldName2);
        RebuildIndexField<T3>(fieldName3);
    }

    /// <summary>The first record with that value; none, with a line in the log, when the field has no index.</summary>
    public T? FindRecordByIndex<TIndex>(string indexName, TIndex value) where TIndex : notnull =>
        FindIndex(indexName) is { } index ? Typed<TIndex>(index, "Index type and search key mismatch").Find(value) : null;

    /// <summary>Every record with that value, or none. The list is the index's own: do not change it.</summary>
    public List<T>? FindRecordsByIndex<TIndex>(string indexName, TIndex value) where TIndex : notnull
    {
        if (indices?.GetValueOrDefault(indexName) is not { } index) throw new InvalidOperationException("Index not found 2" + indexName);
        return Typed<TIndex>(index, "Index type mismatch").FindAll(value);
    }

    /// <summary>Forgets the key in that index; the records stay in the table.</summary>
    public void DeleteRecordByIndex<TIndex>(string indexName, TIndex value) where TIndex : notnull
    {
        if (FindIndex(indexName) is { } index) Typed<TIndex>(index, "Index type and search key mismatch").Delete(value);
    }

    private object? FindIndex(string indexName)
    {
        var index = indices?.GetValueOrDefault(indexName);
        if (index == null) LogV2.LogError("Index not found 1: " + indexName);
        return index;
    }

    private static IndexField<TIndex, T> Typed<TIndex>(object index, string error) where TIndex : notnull =>
        index as IndexField<TIndex, T> ?? throw new InvalidOperationException(error);
}
