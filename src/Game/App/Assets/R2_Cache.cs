namespace Game.App;

/// <summary>Finds objects by id for as long as they are in use anywhere, and keeps the ones asked for last in use itself.</summary>
/// <param name="size">How many it keeps.</param>
public sealed class R2_Cache(string id, int size)
{
    private readonly Dictionary<string, WeakReference<object>> dict = [];

    /// <summary>The last one asked for at the end.</summary>
    private readonly List<object> list = [];

    public string id { get; } = id;

    public int size { get; } = size;

    /// <summary>Null for what is unknown or gone. Setting a key that is taken changes nothing.</summary>
    public object? this[string key]
    {
        get
        {
            if (IsEmpty(key) || !dict.TryGetValue(key, out var reference))
                return null;
            if (!reference.TryGetTarget(out var known))
            {
                dict.Remove(key);
                return null;
            }
            Prioritize(known);
            return known;
        }
        set
        {
            if (IsEmpty(key) || value == null || !dict.TryAdd(key, new WeakReference<object>(value)))
                return;
            Prioritize(value);
        }
    }

    public T? Get<T>(string key) where T : class => this[key] as T;

    /// <summary>Makes an object known without keeping it.</summary>
    public void Add(string key, object known) => dict[key] = new WeakReference<object>(known);

    /// <summary>Keeps an object longest.</summary>
    public void Prioritize(object known)
    {
        if (!list.Remove(known) && list.Count > 0 && list.Count >= size)
            list.RemoveAt(0);
        if (size > 0)
            list.Add(known);
    }

    private static bool IsEmpty(string key)
    {
        if (!string.IsNullOrEmpty(key))
            return false;
        LogV2.LogWarning("key should not be null or empty");
        return true;
    }
}
