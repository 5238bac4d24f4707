namespace Game.Services;

/// <summary>Like <see cref="GDKCallbackList"/>, for those who are told a value.</summary>
public sealed class GDKCallbackList<T>
{
    private readonly Lock _locker = new();
    private Action<T>? callbacks;

    public bool IsEmpty => callbacks == null;

    public void Add(Action<T>? callback)
    {
        lock (_locker)
            callbacks = callbacks - callback + callback;
    }

    public void Remove(Action<T>? callback)
    {
        lock (_locker)
            callbacks -= callback;
    }

    public void Clear()
    {
        lock (_locker)
            callbacks = null;
    }

    public void Invoke(T value) => GDKUtils.SafeInvoke(callbacks, value);

    /// <summary>Calls them for the last time: the list is empty before the first of them runs.</summary>
    public void InvokeAndClear(T value)
    {
        Action<T>? due;
        lock (_locker)
            (due, callbacks) = (callbacks, null);
        GDKUtils.SafeInvoke(due, value);
    }
}
