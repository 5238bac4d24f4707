using System.Collections;
using Stage.Frame;
using Stage.Routines;

namespace Stage.Nodes;

/// <summary>What a node can do. Override what you need; nothing here has to be called by hand.</summary>
/// <remarks>
/// Created → Enabled → Started → Update and LateUpdate each frame → Disabled → Destroyed. A component wakes when its
/// node is first in a scene and visible, so fields set right after building a template are there in Created.
/// </remarks>
public abstract class Component
{
    private bool isOn = true;
    private List<Action>? endings;
    internal ComponentState State;
    internal int UpdateSlot = -1;

    public Node Node { get; internal set; } = null!;

    /// <summary>The component's own switch. It works only while its node is visible too.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            Node?.Refresh(this);
        }
    }

    /// <summary>Switched on, on a visible node, in a scene.</summary>
    public bool IsLive => (State & ComponentState.Enabled) != 0;

    public bool IsDestroyed => (State & ComponentState.Destroyed) != 0;

    /// <summary>Once, before anything else.</summary>
    protected virtual void Created() { }

    /// <summary>Each time the component begins to work.</summary>
    protected virtual void Enabled() { }

    /// <summary>Once, before the first update.</summary>
    protected virtual void Started() { }

    protected virtual void Update() { }

    /// <summary>At a fixed rate of game time, whatever the frame rate.</summary>
    protected virtual void FixedUpdate() { }

    /// <summary>After all updates, routines and tweens of the frame.</summary>
    protected virtual void LateUpdate() { }

    protected virtual void Disabled() { }

    protected virtual void Destroyed() { }

    /// <summary>This is a copy whose fields were brought over: the place to bring what they leave behind, or to drop what the original alone may hold.</summary>
    protected virtual void CopiedFrom(Component original) { }

    /// <summary>The system has something to tell. It also reaches components that are hidden now, but none that was never seen.</summary>
    protected virtual void Noticed(AppNotice notice) { }

    /// <summary>A named notice sent with <see cref="Nodes.Node.Notify"/>.</summary>
    protected virtual void Noticed(string notice, object? data) { }

    public T Add<T>() where T : Component, new() => Node.Add<T>();

    public T? Get<T>() where T : class => Node.Get<T>();

    /// <summary>Runs the routine up to its first wait, then on with the frames. It ends when this node is hidden or destroyed.</summary>
    public Routine Run(IEnumerator steps) => Routine.Start(this, steps);

    public void StopRoutines() => Routine.StopAll(this);

    /// <summary>Ends what was begun in <see cref="Enabled"/>: called once, right before the next <see cref="Disabled"/>.</summary>
    public void UntilDisabled(Action end) => (endings ??= []).Add(end);

    /// <summary>Removes this component; its node stays.</summary>
    public void Destroy() => Node.Remove(this);

    public override string ToString() => $"{GetType().Name} on {Node?.Path ?? "no node"}";

    /// <summary>The node has another parent, or another place among its siblings. Also comes while it sleeps.</summary>
    internal virtual void MovedInTree() { }

    internal void CallCopiedFrom(Component original) => CopiedFrom(original);

    internal void CallUpdate() => Guard(static it => it.Update());

    internal void CallLateUpdate() => Guard(static it => it.LateUpdate());

    internal void CallFixedUpdate() => Guard(static it => it.FixedUpdate());

    internal void CallCreated() => Guard(static it => it.Created());

    internal void CallEnabled() => Guard(static it => it.Enabled());

    internal void CallStarted() => Guard(static it => it.Started());

    internal void CallDisabled()
    {
        while (endings is { Count: > 0 })
            Guard(static it => it.EndLast());
        Guard(static it => it.Disabled());
    }

    internal void CallDestroyed() => Guard(static it => it.Destroyed());

    internal void CallNoticed(AppNotice notice) => Guard(it => it.Noticed(notice));

    internal void CallNoticed(string notice, object? data) => Guard(it => it.Noticed(notice, data));

    private void EndLast()
    {
        var end = endings![^1];
        // First, so that one which fails neither keeps the others from ending nor comes again.
        endings.RemoveAt(endings.Count - 1);
        end();
    }

    private void Guard(Action<Component> call)
    {
        try
        {
            call(this);
        }
        catch (Exception exception)
        {
            Fault.Report(this, exception);
        }
    }
}

[Flags]
internal enum ComponentState : byte
{
    None = 0,
    Created = 1,
    Enabled = 2,
    Started = 4,
    Destroyed = 8,
}
