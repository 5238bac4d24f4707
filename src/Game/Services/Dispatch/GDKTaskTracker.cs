namespace Game.Services;

/// <summary>Something that is done once, and those who wait for it.</summary>
public sealed class GDKTaskTracker
{
    private readonly GDKCallbackList callback = new();

    public enum GDKTaskState
    {
        None = 0,
        Running = 1,
        Completed = 2,
    }

    public GDKTaskState state { get; private set; }

    public bool HasStarted => state != GDKTaskState.None;

    public bool HasCompleted => state == GDKTaskState.Completed;

    /// <summary>Calls back once it is done, at once if it is.</summary>
    public void RegisterOnCompleteCallback(Action? onComplete)
    {
        if (HasCompleted)
            GDKUtils.SafeInvoke(onComplete);
        else
            callback.Add(onComplete);
    }

    public void MarkStarted()
    {
        if (HasStarted)
            GDKDebug.LogWarning("[GDKTaskTracker] Task already started");
        else
            state = GDKTaskState.Running;
    }

    public void MarkCompleted()
    {
        if (HasCompleted)
        {
            GDKDebug.LogWarning("[GDKTaskTracker] Task already completed");
            return;
        }
        if (!HasStarted)
            GDKDebug.LogWarning("[GDKTaskTracker] Task not yet started or been reset?");
        state = GDKTaskState.Completed;
        callback.InvokeAndClear();
    }

    /// <summary>Forgets that it was done, and who waited.</summary>
    public void Reset()
    {
        if (state == GDKTaskState.Running)
            GDKDebug.LogWarning("[GDKTaskTracker] Task stop abruptly because of Reset()");
        state = GDKTaskState.None;
        callback.Clear();
    }
}
