using Stage.Frame;

namespace Game.Core;

/// <summary>A call that <see cref="Async"/> makes later; its settings can be chained.</summary>
public sealed class AsyncCallback
{
    internal readonly Action? callback;

    internal AsyncCallback(Action? callback, Func<bool>? condition, double time)
    {
        this.callback = callback;
        WaitFunc = condition;
        this.time = time;
    }

    /// <summary>Free for the caller.</summary>
    public object? data;

    /// <summary>Holds the first run back until it returns true.</summary>
    public Func<bool>? WaitFunc { get; internal set; }

    public string id { get; private set; } = "";

    public string group { get; private set; } = "";

    /// <summary>Runs left after the next one.</summary>
    public int repeatCount { get; internal set; }

    /// <summary>Real seconds between runs.</summary>
    public float repeatDelay { get; private set; }

    /// <summary>The real time at which it is next due.</summary>
    public double time { get; internal set; }

    /// <summary>Later runs keep to the grid of the first one, however late a frame comes.</summary>
    public bool speedUp { get; private set; }

    public bool isDie { get; private set; }

    public bool isAlive => !isDie && repeatCount >= 0;

    public bool isWaiting => WaitFunc is { } condition && !condition();

    public AsyncCallback SetId(string? newId)
    {
        newId ??= "";
        if (newId != id)
            Async.Api.ChangeId(this, newId);

        return this;
    }

    public AsyncCallback SetGroup(string? newGroup)
    {
        group = newGroup ?? "";
        return this;
    }

    /// <summary>Due that long from now, or, without <paramref name="add"/>, that much later than it was.</summary>
    public AsyncCallback Delay(float delay, bool add)
    {
        time = (add ? Time.RealNow : time) + delay;
        return this;
    }

    /// <summary>Runs that many times more than once.</summary>
    public AsyncCallback Repeat(int count, float? interval = null)
    {
        repeatCount = count;
        repeatDelay = interval ?? repeatDelay;
        return this;
    }

    public AsyncCallback AllowSpeedUp(bool value)
    {
        speedUp = value;
        return this;
    }

    public AsyncCallback Stop()
    {
        isDie = true;
        return this;
    }

    internal void Name(string newId) => id = newId;
}
