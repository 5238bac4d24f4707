using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;

namespace Stage.Tweens;

/// <summary>A value on its way from one end to the other in a given time.</summary>
/// <remarks>
/// Make one with the methods of <see cref="NodeTweens"/> or with <see cref="To{T}"/>, then chain its options. It starts in
/// the next frame, computes each value from both ends and ends exactly on the last one. A tween whose target is destroyed
/// ends without a word. Made for a <see cref="Sequence"/>, it runs in there and not by itself.
/// </remarks>
public abstract class Tween : IWait
{
    private static readonly List<Tween> running = [];

    private Action? done;
    private Action? started;
    private Action? stepped;
    private Func<float, float>? ease;
    private Ease namedEase = Tweens.Ease.OutQuad;
    private float delay;
    private int loops = 1;
    private bool swings;
    private bool isReal;
    private double startTime = double.NaN;
    private double position;
    private long shownPass;
    private bool hasBegun;
    private bool isDriven;

    protected Tween(object? target)
    {
        Target = target;
        running.Add(this);
    }

    /// <summary>What it moves: a node, a component or anything by which it can be stopped.</summary>
    public object? Target { get; private set; }

    public object? TweenId { get; private set; }

    /// <summary>Ended, completed or stopped.</summary>
    public bool IsOver { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>Seconds of one pass, without the delay.</summary>
    public abstract float Length { get; }

    /// <summary>Seconds of all passes with the delay; without end for endless loops.</summary>
    public float FullLength => loops < 0 ? float.PositiveInfinity : delay + Length * loops;

    /// <summary>A value of any kind that can be mixed. The start is read when the tween begins.</summary>
    public static Tween To<T>(object? target, Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix) =>
        new ValueTween<T>(target, get, set, end, seconds, mix);

    public static Tween Number(float start, float end, float seconds, Action<float> set, object? target = null) =>
        new ValueTween<float>(target, () => start, set, end, seconds, float.Lerp);

    /// <summary>Only time that passes; for the callbacks.</summary>
    public static Tween Call(float seconds, Action call, object? target = null) =>
        Number(0, 1, 0, static _ => { }, target).Delay(seconds).OnDone(call);

    /// <summary>
    /// Stops every tween with that target or id, putting it on its end first when asked to. A node stands for all its
    /// components, so its box and its picture stop too. Returns how many.
    /// </summary>
    public static int Stop(object targetOrId, bool complete = false)
    {
        var count = 0;
        for (var i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (!tween.RunsFor(targetOrId))
                continue;
            count++;
            if (complete)
                tween.Complete();
            else
                tween.Stop();
        }
        return count;
    }

    public static bool IsRunning(object targetOrId)
    {
        foreach (var tween in running)
        {
            if (tween.RunsFor(targetOrId))
                return true;
        }
        return false;
    }

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    public Tween Ease(Ease value)
    {
        namedEase = value;
        ease = null;
        return this;
    }

    public Tween Ease(Curve value) => Ease(value.At);

    public Tween Ease(Func<float, float> value)
    {
        ease = value;
        return this;
    }

    /// <summary>Runs several times, without end below 0, each pass from the start again or, swinging, back and forth.</summary>
    public Tween Loop(int times = -1, bool swing = false)
    {
        loops = times == 0 ? 1 : times;
        swings = swing;
        return this;
    }

    /// <summary>Goes on while the game time stands still.</summary>
    public Tween RealTime(bool value = true)
    {
        isReal = value;
        return this;
    }

    /// <summary>A name by which <see cref="Stop(object, bool)"/> finds it.</summary>
    public Tween Id(object value)
    {
        TweenId = value;
        return this;
    }

    public Tween For(object target)
    {
        Target = target;
        return this;
    }

    /// <summary>Called when it begins, after the delay.</summary>
    public Tween OnStart(Action call)
    {
        started += call;
        return this;
    }

    /// <summary>Called after each change.</summary>
    public Tween OnStep(Action call)
    {
        stepped += call;
        return this;
    }

    /// <summary>Called once at its end, not when it is stopped.</summary>
    public Tween OnDone(Action call)
    {
        done += call;
        return this;
    }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Ends it where it is.</summary>
    public void Stop() => IsOver = true;

    /// <summary>Puts it on its end and ends it.</summary>
    public void Complete()
    {
        if (IsOver)
            return;
        Show(loops < 0 ? delay + Length : FullLength);
        End();
    }

    internal static void RunAll()
    {
        // Those made by callbacks of this very frame begin in the next.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = running[i];
            if (tween.IsOver || tween.isDriven)
                continue;
            try
            {
                tween.Run();
            }
            catch (Exception exception)
            {
                tween.IsOver = true;
                Fault.Report(tween.Target ?? tween, exception);
            }
        }
        running.RemoveAll(static tween => tween.IsOver || tween.isDriven);
    }

    /// <summary>One of them is on its way, not only waiting for its start.</summary>
    internal static bool IsAnyMoving
    {
        get
        {
            foreach (var tween in running)
                if (tween is { IsOver: false, isDriven: false, hasBegun: true }) return true;
            return false;
        }
    }

    internal static void Reset() => running.Clear();

    /// <summary>Takes it out of the frames, for whoever drives it from now on.</summary>
    internal void Adopt() => isDriven = true;

    internal bool HasLostTarget => Target is Node { IsDestroyed: true } or Component { IsDestroyed: true };

    /// <summary>On the way back of a swing.</summary>
    protected bool IsGoingBack { get; private set; }

    /// <summary>Puts the value where it is so many seconds after the start, delay included.</summary>
    internal void Show(double seconds)
    {
        if (seconds < delay && !hasBegun)
            return;
        if (!hasBegun)
        {
            hasBegun = true;
            Begin();
            started?.Invoke();
        }
        var inside = Math.Max(seconds - delay, 0);
        float progress;
        if (Length <= 0 || (loops > 0 && inside >= (double)Length * loops))
        {
            IsGoingBack = swings && loops % 2 == 0;
            progress = IsGoingBack ? 0 : 1;
        }
        else
        {
            var pass = (long)(inside / Length);
            if (pass > shownPass)
            {
                // The end of a pass lies between two frames; what a sequence has to do there is still to be done.
                Apply(IsGoingBack ? 0 : 1);
                shownPass = pass;
            }
            progress = (float)(inside / Length - pass);
            IsGoingBack = swings && pass % 2 == 1;
            if (IsGoingBack)
                progress = 1 - progress;
        }
        Apply(progress is 0 or 1 ? progress : ease?.Invoke(progress) ?? namedEase.At(progress));
        stepped?.Invoke();
    }

    internal void End()
    {
        IsOver = true;
        done?.Invoke();
    }

    /// <summary>Reads where the value stands now.</summary>
    protected abstract void Begin();

    /// <summary>Sets the value at a progress, which eases may carry below 0 or above 1.</summary>
    protected abstract void Apply(float progress);

    private bool RunsFor(object targetOrId) => !IsOver && !isDriven && Moves(targetOrId);

    /// <summary>Whether it is known by that target or id.</summary>
    internal virtual bool Moves(object targetOrId) =>
        Equals(Target, targetOrId) || Equals(TweenId, targetOrId) || (targetOrId is Node node && Target is Component part && part.Node == node);

    private void Run()
    {
        if (HasLostTarget)
        {
            IsOver = true;
            return;
        }
        var now = isReal ? Time.RealNow : Time.Now;
        if (double.IsNaN(startTime))
            startTime = now - (isReal ? Time.RealDelta : Time.Delta);
        if (IsPaused)
        {
            startTime = now - position;
            return;
        }
        position = now - startTime;
        Show(position);
        if (!IsOver && position >= FullLength)
            End();
    }
}
