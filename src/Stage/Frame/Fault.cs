namespace Stage.Frame;

/// <summary>Where an exception goes that must not end the frame.</summary>
public static class Fault
{
    /// <summary>Called with the owner of the failed work and what it threw.</summary>
    public static event Action<object?, Exception>? Reported;

    /// <summary>Runs code of others, whose failure must not stop the caller.</summary>
    public static void Guard(object? owner, Action call)
    {
        try
        {
            call();
        }
        catch (Exception exception)
        {
            Report(owner, exception);
        }
    }

    /// <summary>Raises an event; a listener that throws stops neither the others nor the caller.</summary>
    public static void Raise<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception exception)
            {
                Report(listener.Target, exception);
            }
        }
    }

    public static void Report(object? owner, Exception exception)
    {
        if (Reported is { } listeners)
            listeners(owner, exception);
        else
            Log.Exception("fault", exception, owner?.ToString() ?? "Nobody's work");
    }
}
