using System.Collections;

namespace Game.Core;

/// <summary>Remembers what a fetcher brought, and answers with the last good value when a later fetch fails.</summary>
public sealed class Repository<T, R>(Fetcher<T, R> fetcher)
{
    private readonly Dictionary<string, R> cache = [];
    private readonly HashSet<string> fresh = [];

    /// <summary>Set it when the values may have changed: each is fetched once more when next asked for.</summary>
    public bool IsCacheDirty
    {
        get => fresh.Count < cache.Count;
        set
        {
            if (value)
                fresh.Clear();
            else
                fresh.UnionWith(cache.Keys);
        }
    }

    /// <summary>Parameters with the same text share a value. One that is known and fresh is answered in the same step.</summary>
    public IEnumerator Get(T param, Action<R> onSuccess, Action<Exception> onError)
    {
        var key = param?.ToString() ?? "";
        if (fresh.Contains(key))
        {
            onSuccess(cache[key]);
            yield break;
        }

        yield return fetcher.Fetch(param, value =>
        {
            cache[key] = value;
            fresh.Add(key);
            onSuccess(value);
        }, error =>
        {
            if (cache.TryGetValue(key, out var last))
                onSuccess(last);
            else
                onError(error);
        });
    }
}
