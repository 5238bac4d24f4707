using Stage.Frame;
using Stage.Nodes;

namespace Game.Core;

/// <summary>
/// Calls that come later, in real time: pausing the game does not hold them up. A call with an id replaces the pending
/// one with that id. Its component also runs the routines of classes that have none of their own.
/// </summary>
[UpdateOrder(UpdateOrderAttribute.DelayedCalls)]
public sealed class Async : Component
{
    private const string nodeName = "~gcore";
    private const int ChecksPerWarning = 101;
    private static Async? api;

    private readonly List<AsyncCallback> queue = [];
    private readonly List<AsyncCallback> due = [];
    private readonly Dictionary<string, AsyncCallback> byId = [];
    private int waitingChecks;

    public static Async Api => api.OrNull() ?? (api = Single.Find<Async>() ?? Single.Make<Async>(nodeName, isKept: true));

    /// <summary>Runs the action once the delay is over.</summary>
    public static AsyncCallback Call(Action? action, float delay = 0, string? id = null) => Api.Schedule(action, null, delay, id);

    /// <summary>Runs the action once the delay is over and the condition holds.</summary>
    public static AsyncCallback Wait(Func<bool> condition, Action? action, float delay = 0, string? id = null) =>
        Api.Schedule(action, condition, delay, id);

    /// <summary>Drops the pending call with that id.</summary>
    public static void Kill(string? id)
    {
        if (string.IsNullOrEmpty(id))
            LogV2.LogWarning("Kill Error - id should not be null or empty");
        else if (api.IsAlive() && api.byId.TryGetValue(id, out var call))
            api.Remove(call);
    }

    /// <summary>Drops every pending call of the group.</summary>
    public static void KillGroup(string group)
    {
        if (!api.IsAlive())
            return;

        foreach (var call in api.queue.FindAll(call => call.group == group))
            api.Remove(call);
    }

    public static AsyncCallback? GetById(string? id)
    {
        if (!string.IsNullOrEmpty(id))
            return api.OrNull()?.byId.GetValueOrDefault(id);

        LogV2.LogWarning("GetById Error - id should not be null or empty");
        return null;
    }

    internal void ChangeId(AsyncCallback call, string newId)
    {
        if (byId.GetValueOrDefault(call.id) == call)
            byId.Remove(call.id);

        call.Name(newId);
        if (newId.Length > 0)
            byId[newId] = call;
    }

    protected override void Update()
    {
        if (queue.Count == 0)
            return;

        // The last one scheduled goes first. Calls may schedule and kill others: what is new waits for the next frame.
        for (var i = queue.Count - 1; i >= 0; i--)
        {
            if (queue[i].time <= Time.RealNow)
                due.Add(queue[i]);
        }

        foreach (var call in due)
        {
            if (!queue.Contains(call))
                continue;

            try
            {
                Step(call);
            }
            catch (Exception e)
            {
                Fault.Report($"Delayed call {call.id}", e);
            }
        }

        due.Clear();
    }

    private AsyncCallback Schedule(Action? action, Func<bool>? condition, float delay, string? id)
    {
        var call = new AsyncCallback(action, condition, Time.RealNow + delay);
        if (!string.IsNullOrEmpty(id))
        {
            if (byId.TryGetValue(id, out var earlier))
                Remove(earlier);

            ChangeId(call, id);
        }

        queue.Add(call);
        return call;
    }

    private void Step(AsyncCallback call)
    {
        if (!call.isAlive)
        {
            Remove(call);
            return;
        }

        if (call.isWaiting)
        {
            if (++waitingChecks == ChecksPerWarning)
            {
                waitingChecks = 0;
                LogV2.LogWarning($"Waiting : {call.WaitFunc!.Target}:{call.WaitFunc.Method.Name}");
            }

            return;
        }

        call.WaitFunc = null;
        call.repeatCount--;
        call.time = (call.speedUp ? call.time : Time.RealNow) + call.repeatDelay;
        call.callback?.Invoke();
    }

    private void Remove(AsyncCallback call)
    {
        queue.Remove(call);
        if (byId.GetValueOrDefault(call.id) == call)
            byId.Remove(call.id);
    }
}
