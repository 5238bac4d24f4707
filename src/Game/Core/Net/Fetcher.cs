using System.Collections;

namespace Game.Core;

/// <summary>Brings the value that belongs to a parameter, in steps, and ends after calling one of the two.</summary>
public interface Fetcher<T, R>
{
    IEnumerator Fetch(T param, Action<R> onSuccess, Action<Exception> onError);
}
