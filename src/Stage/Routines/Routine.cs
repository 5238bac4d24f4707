using System.Collections;
using Stage.Frame;
using Stage.Nodes;

namespace Stage.Routines;

/// <summary>Steps that run on over several frames. The object is the handle: it never stands for another routine.</summary>
public sealed class Routine : IWait
{
    private static readonly List<Routine> running = [];
    private static List<Routine> atEndOfFrame = [];
    private static List<Routine> endingFrame = [];

    private readonly Stack<IEnumerator> steps = new();
    private IWait? wait;
    private long startedIn;
    private double gameFrom;
    private double realFrom;
    private bool isStepping;

    private Routine(Component? owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    public Component? Owner { get; }

    /// <summary>Over: run to the end, stopped, or failed.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Runs the steps up to their first wait. Without an owner they run until they end.</summary>
    public static Routine Start(Component? owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps) { startedIn = Time.FrameCount, gameFrom = Time.Now, realFrom = Time.RealNow };
        if (owner is { IsDestroyed: true } || owner is { Node.IsVisible: false })
        {
            Fault.Report(owner, new InvalidOperationException("A routine needs an owner on a visible node."));
            routine.IsOver = true;
            return routine;
        }
        running.Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>One of them goes on in the next frame, whatever the time.</summary>
    internal static bool IsAnyStepping
    {
        get
        {
            foreach (var routine in running)
                if (!routine.IsOver && routine.wait is null or EndWait) return true;
            return false;
        }
    }

    internal static void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].Owner == owner)
                running[i].Stop();
        }
    }

    public void Stop()
    {
        if (IsOver)
            return;
        IsOver = true;
        if (!isStepping)
            Close();
    }

    internal static void StopAll(Node node)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].Owner?.Node == node)
                running[i].Stop();
        }
    }

    internal static void RunAll()
    {
        for (var i = 0; i < running.Count; i++)
        {
            var routine = running[i];
            if (routine.IsOver || routine.startedIn == Time.FrameCount || routine.wait is EndWait)
                continue;
            try
            {
                if (routine.wait is { IsOver: false })
                    continue;
            }
            catch (Exception exception)
            {
                routine.Fail(exception);
                routine.Close();
                continue;
            }
            routine.Step();
        }
        running.RemoveAll(static routine => routine.IsOver);
    }

    internal static void RunEndOfFrame()
    {
        if (atEndOfFrame.Count == 0)
            return;
        // Those that wait for the next end of a frame gather in the other list.
        (atEndOfFrame, endingFrame) = (endingFrame, atEndOfFrame);
        foreach (var routine in endingFrame)
        {
            if (!routine.IsOver)
                routine.Step();
        }
        endingFrame.Clear();
    }

    internal static void Reset()
    {
        running.Clear();
        atEndOfFrame.Clear();
    }

    private void Step()
    {
        if (wait is not Wait.TimedWait)
            wait = null;
        isStepping = true;
        try
        {
            while (!IsOver && (wait is null or Wait.TimedWait { IsOver: true }))
            {
                Advance(wait as Wait.TimedWait);
                if (!steps.Peek().MoveNext())
                {
                    (steps.Pop() as IDisposable)?.Dispose();
                    if (steps.Count == 0)
                        IsOver = true;
                }
                else if (!Take(steps.Peek().Current))
                {
                    break;
                }
            }
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
        isStepping = false;
        if (IsOver)
            Close();
    }

    /// <summary>A timed wait ended at its due time, not in the frame that noticed it; the next one counts from there.</summary>
    private void Advance(Wait.TimedWait? ended)
    {
        gameFrom = ended is { IsReal: false } ? ended.Due : Time.Now;
        realFrom = ended is { IsReal: true } ? ended.Due : Time.RealNow;
        wait = null;
    }

    /// <summary>Takes what the steps yielded; false when they go on in the next frame.</summary>
    private bool Take(object? yielded)
    {
        switch (yielded)
        {
            case null:
                return false;
            case Wait.TimedWait { Length: <= 0 }:
                return false;
            case Wait.TimedWait timed:
                timed.Begin(gameFrom, realFrom);
                wait = timed;
                return true;
            case IWait other:
                wait = other;
                return true;
            case IEnumerator inner:
                steps.Push(inner);
                return true;
            case Task task:
                wait = new TaskWait(task);
                return true;
            default:
                if (yielded != Wait.EndOfFrame)
                    return false;
                wait = EndWait.Instance;
                atEndOfFrame.Add(this);
                return true;
        }
    }

    private void Fail(Exception exception)
    {
        Fault.Report(Owner ?? (object)this, exception);
        IsOver = true;
    }

    private void Close()
    {
        while (steps.TryPop(out var step))
        {
            try
            {
                (step as IDisposable)?.Dispose();
            }
            catch (Exception exception)
            {
                Fault.Report(Owner ?? (object)this, exception);
            }
        }
    }

    private sealed class EndWait : IWait
    {
        public static readonly EndWait Instance = new();

        public bool IsOver => true;
    }

    /// <summary>A task that failed fails the routine that waits for it.</summary>
    private sealed class TaskWait(Task task) : IWait
    {
        public bool IsOver
        {
            get
            {
                if (task.IsFaulted)
                    task.GetAwaiter().GetResult();
                return task.IsCompleted;
            }
        }
    }
}
