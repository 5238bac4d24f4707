namespace Game.Services;

/// <summary>Steps one after the other: each begins once the one before has called on.</summary>
public sealed class ActionQueue(Action? onComplete)
{
    private readonly Queue<Action<Action>> queue = new();

    public bool isProcessing { get; private set; }

    public void EnqueueAction(params Action<Action>?[] steps)
    {
        if (isProcessing)
        {
            GDKDebug.LogWarning("queue is processing!");
            return;
        }
        foreach (var step in steps)
        {
            if (step != null)
                queue.Enqueue(step);
        }
    }

    public void StartQueue()
    {
        if (isProcessing)
            return;
        if (!queue.TryDequeue(out var step))
        {
            onComplete?.Invoke();
            return;
        }
        isProcessing = true;
        step(() =>
        {
            isProcessing = false;
            StartQueue();
        });
    }
}
