/*
 * Calls the start, update, late and fixed callbacks of components, and skips types that override
 * none of them. Add puts newcomers in a waiting list, and Settle moves them into the sorted
 * entries before a pass begins, so entries neither grow nor shift while a loop walks them. Run
 * settles, starts newcomers, then does the fixed steps and the updates; RunLate follows with the
 * late ones. Each settled component carries its index in UpdateSlot, which is negative until then.
 */
using System.Reflection;

namespace Stage.Nodes;

/// <summary>The live components that want updates, in their order. Adding and removing while it runs is fine.</summary>
internal sealed class UpdateList
{
    private static readonly Dictionary<Type, Wants> wantsOfType = [];
    private readonly List<Entry> entries = [];
    private readonly List<Component> added = [];
    private long sequence;
    private double fixedTime;
    private bool hasGaps;

    private readonly record struct Wants(bool Start, bool Update, bool Late, bool Fixed, int Order)
    {
        public bool Any => Start || Update || Late || Fixed;
    }

    private record struct Entry(Component? Component, Wants Wants, long Sequence);

    public void Add(Component component)
    {
        if (WantsOf(component.GetType()).Any)
            added.Add(component);
    }

    public void Remove(Component component)
    {
        if (component.UpdateSlot < 0)
        {
            added.Remove(component);
            return;
        }
        // Blanks the entry instead of taking it out, so a loop that is running keeps its indices
        // and the slots of the others stay right. Settle closes the gap later.
        entries[component.UpdateSlot] = entries[component.UpdateSlot] with { Component = null };
        component.UpdateSlot = -1;
        hasGaps = true;
    }

    public void Run()
    {
        Settle();
        Start();
        RunFixed();
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Wants.Update)
                entries[i].Component?.CallUpdate();
        }
    }

    public void RunLate()
    {
        // Components born in this frame get their start before they are first drawn.
        if (added.Count > 0)
        {
            Settle();
            Start();
        }
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Wants.Late)
                entries[i].Component?.CallLateUpdate();
        }
    }

    public void Clear()
    {
        entries.Clear();
        added.Clear();
        fixedTime = 0;
        hasGaps = false;
    }

    private void RunFixed()
    {
        fixedTime += Frame.Time.Delta;
        // Time left over carries to the next frame: with steps of 20 ms, a frame of 50 ms runs two
        // and keeps 10.
        while (fixedTime >= Frame.Time.FixedDelta)
        {
            fixedTime -= Frame.Time.FixedDelta;
            for (var i = 0; i < entries.Count; i++)
            {
                if (entries[i].Wants.Fixed)
                    entries[i].Component?.CallFixedUpdate();
            }
        }
    }

    private void Start()
    {
        for (var i = 0; i < entries.Count; i++)
        {
            if (entries[i].Component is not { } component || (component.State & ComponentState.Started) != 0)
                continue;
            // Set before the call, so a start that throws is not repeated in the next frame.
            component.State |= ComponentState.Started;
            component.CallStarted();
        }
    }

    private void Settle()
    {
        if (!hasGaps && added.Count == 0)
            return;
        entries.RemoveAll(static entry => entry.Component == null);
        foreach (var component in added)
            entries.Add(new Entry(component, WantsOf(component.GetType()), sequence++));
        if (added.Count > 0)
        {
            // List.Sort is not stable, so the sequence decides between equal orders: two
            // components of order 0 run in the order they were added. Removal alone keeps the
            // order and needs no sort.
            entries.Sort(static (a, b) => a.Wants.Order != b.Wants.Order
                ? a.Wants.Order.CompareTo(b.Wants.Order)
                : a.Sequence.CompareTo(b.Sequence));
        }
        added.Clear();
        hasGaps = false;
        for (var i = 0; i < entries.Count; i++)
            entries[i].Component!.UpdateSlot = i;
    }

    private static Wants WantsOf(Type type)
    {
        if (wantsOfType.TryGetValue(type, out var known))
            return known;
        // The attribute is inherited, so a subclass without its own takes the order of its base;
        // with none at all it is 0.
        var order = type.GetCustomAttribute<UpdateOrderAttribute>()?.Order ?? 0;
        return wantsOfType[type] = new Wants(
            Overrides(type, "Started"),
            Overrides(type, "Update"),
            Overrides(type, "LateUpdate"),
            Overrides(type, "FixedUpdate"),
            order);
    }

    /// <summary>
    /// Reflection finds the most derived version of the method; if Component itself declares that
    /// one, nothing overrides it and the call can be spared.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)!
            .DeclaringType != typeof(Component);
}
