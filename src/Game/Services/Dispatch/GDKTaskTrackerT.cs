namespace Game.Services;

/// <summary>Something that is done once and has a result, and those who wait for it.</summary>
public sealed class GDKTaskTracker<T>
{
    private readonly GDKTaskTracker tracker = new();
    private readonly GDKCallbackList<T> callback = new();

    public T? Result { get; set; }

    public bool HasStarted => tracker.HasStarted;

    public bool HasCompleted => tracker.HasCompleted;

    /// <summary>Calls back with the result once there is one, at once if there is.</summary>
    public void RegisterOnCompleteCallback(Action<T>? onComplete)
    {
        if (HasCompleted) GDKUtils.SafeInvoke(onComplete, Result!);
        else callback.Add(onComplete);
    }

    public void MarkStarted() => tracker.MarkStarted();

    public void MarkCompleted(T result)
    {
        if (!HasCompleted) Result = result;
        tracker.MarkCompleted();
        callback.InvokeAndClear(Result!);
    }

    public void Reset()
    {
        tracker.Reset();
        callback.Clear();
    }
}
