namespace Game.Config;

/// <summary>Finds records by the value of one of their fields, in constant time.</summary>
public class IndexField<TIndex, T> where TIndex : notnull where T : class
{
    private readonly Dictionary<TIndex, List<T>> records = [];

    public void Add(TIndex key, T record)
    {
        if (records.TryGetValue(key, out var known)) known.Add(record);
        else records[key] = [record];
    }

    /// <summary>The first record with that key in table order.</summary>
    public T? Find(TIndex key) => records.TryGetValue(key, out var found) ? found[0] : null;

    /// <summary>Every record with that key in table order; the list belongs to the index.</summary>
    public List<T>? FindAll(TIndex key) => records.GetValueOrDefault(key);

    public void Delete(TIndex key) => records.Remove(key);
}
