using System.Runtime.InteropServices;

namespace Game.Config;

/// <summary>Finds records by the value of one of their fields, in constant time.</summary>
public class IndexField<TIndex, T>(int capacity = 0) where TIndex : notnull where T : class
{
    private readonly Dictionary<TIndex, Entry> records = new(capacity);

    /// <summary>Most keys have one record, so only the others pay for a list.</summary>
    private struct Entry
    {
        public T First;
        public List<T>? All;
    }

    public void Add(TIndex key, T record)
    {
        ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(records, key, out var isKnown);
        if (!isKnown) entry.First = record;
        else (entry.All ??= [entry.First]).Add(record);
    }

    /// <summary>The first record with that key in table order.</summary>
    public T? Find(TIndex key) => records.TryGetValue(key, out var entry) ? entry.First : null;

    /// <summary>Every record with that key in table order. Where there are several, the list belongs to the index.</summary>
    public List<T>? FindAll(TIndex key) => records.TryGetValue(key, out var entry) ? entry.All ?? [entry.First] : null;

    public void Delete(TIndex key) => records.Remove(key);
}
