using System.Collections.Concurrent;

namespace Game.Services;

/// <summary>Calls to a service that is not ready yet: made in order once it is, or dropped when it never will be.</summary>
internal sealed class HeldCalls(string owner)
{
    private readonly ConcurrentQueue<Action> delayedActions = new();
    private bool isRefused;

    public void Add(Action call)
    {
        if (!isRefused)
            delayedActions.Enqueue(call);
    }

    public void Run()
    {
        while (delayedActions.TryDequeue(out var call))
        {
            try
            {
                call();
            }
            catch (Exception e)
            {
                GDKDebug.LogWarning($"[{owner}] Error: {e}");
            }
        }
    }

    /// <summary>The service will not come in this run.</summary>
    public void Drop()
    {
        isRefused = true;
        delayedActions.Clear();
    }
}
