namespace Game.Services;

/// <summary>Who wants to be called: each once, in the order in which they came. One that fails stops no other. Any thread may add.</summary>
public sealed class GDKCallbackList
{
    private readonly Lock _locker = new();
    private Action? callbacks;

    public bool IsEmpty => callbacks == null;

    public void Add(Action? callback)
    {
        lock (_locker)
            callbacks = callbacks - callback + callback;
    }

    public void Remove(Action? callback)
    {
        lock (_locker)
            callbacks -= callback;
    }

    public void Clear()
    {
        lock (_locker)
            callbacks = null;
    }

    public void Invoke() => GDKUtils.SafeInvoke(callbacks);

    /// <summary>Calls them for the last time: the list is empty before the first of them runs.</summary>
    public void InvokeAndClear()
    {
        Action? due;
        lock (_locker)
            (due, callbacks) = (callbacks, null);
        GDKUtils.SafeInvoke(due);
    }
}
