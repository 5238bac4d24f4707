namespace Game.App;

/// <summary>A pop-up that waits for its turn.</summary>
public sealed class ModelPopUpShowWithFlow(Scenes scene, StackPopUpShowFlow flow, object? data = null, Action? callback = null)
{
    public Scenes scene { get; } = scene;

    /// <summary>The priority: lower ones show first.</summary>
    public StackPopUpShowFlow flow { get; } = flow;

    public object? data { get; set; } = data;

    /// <summary>Runs when the pop-up is shown.</summary>
    public Action? callback { get; set; } = callback;

    /// <summary>
    /// It came from the file of an earlier run, which cannot hold its data and callback. It may show only once whoever
    /// queued it has done so again.
    /// </summary>
    internal bool IsIncomplete { get; set; }
}
