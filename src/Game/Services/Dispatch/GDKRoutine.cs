using System.Collections;
using Stage.Routines;

namespace Game.Services;

/// <summary>Steps over several frames whose errors end them alone: they go to a handler, or to the log.</summary>
public sealed class GDKRoutine(IEnumerator userRoutine)
{
    private Action<Exception>? exceptionHandler;
    private Routine? safeRoutine;

    [Flags]
    public enum RoutineStatus
    {
        None = 0,
        Started = 1,
        Stopped = 2,
    }

    public RoutineStatus status { get; private set; }

    /// <summary>Neither stopped nor failed.</summary>
    public bool isAlive => (status & RoutineStatus.Stopped) == 0;

    public GDKRoutine SetOnExceptionHandler(Action<Exception> handler)
    {
        exceptionHandler = handler;
        return this;
    }

    public void StartRoutine()
    {
        if (!isAlive)
            return;
        status |= RoutineStatus.Started;
        safeRoutine = Routine.Start(null, Guarded());
    }

    public void StopRoutine()
    {
        status |= RoutineStatus.Stopped;
        safeRoutine?.Stop();
    }

    private IEnumerator Guarded()
    {
        // Inner steps are run here too, or their errors would pass by.
        var steps = new Stack<IEnumerator>([userRoutine]);
        try
        {
            while (isAlive && steps.TryPeek(out var step))
            {
                if (!TryAdvance(step, out var isOver))
                    yield break;
                if (isOver)
                    (steps.Pop() as IDisposable)?.Dispose();
                else if (step.Current is IEnumerator inner)
                    steps.Push(inner);
                else
                    yield return step.Current;
            }
        }
        finally
        {
            while (steps.TryPop(out var step))
                (step as IDisposable)?.Dispose();
        }
    }

    private bool TryAdvance(IEnumerator step, out bool isOver)
    {
        try
        {
            isOver = !step.MoveNext();
            return true;
        }
        catch (Exception e)
        {
            isOver = true;
            status |= RoutineStatus.Stopped;
            if (exceptionHandler != null)
                GDKUtils.SafeInvoke(exceptionHandler, e);
            else
                GDKDebug.LogError(e.ToString());
            return false;
        }
    }
}
