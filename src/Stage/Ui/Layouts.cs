using Stage.Frame;

namespace Stage.Ui;

/// <summary>Runs the layouts that something has changed in, once a frame, after all updates.</summary>
internal static class Layouts
{
    /// <summary>More rounds than this mean that two layouts push each other around for ever.</summary>
    private const int MostRounds = 20_000;

    private static readonly List<Box> due = [];
    private static Box? running;

    /// <summary>How many layouts ran since the start. It stands still while nothing changes.</summary>
    internal static long Runs { get; private set; }

    internal static void Begin()
    {
        due.Clear();
        Loop.Layout.Remove(Run);
        Loop.Layout.Add(Run);
    }

    /// <summary>Another size may suit the box now, or it came or went: for whoever places it.</summary>
    internal static void Changed(Box box)
    {
        if (box.Fit != null || box.Layout != null)
            Mark(box);
        else if (box.Above is { } above)
            Mark(above);
    }

    /// <summary>The box has another size: what it lays out needs to follow.</summary>
    internal static void Resized(Box box)
    {
        if (box.Layout != null || box.Fit != null)
            Mark(box);
        else if (box.Above is { Layout: not null } above)
            Mark(above);
    }

    /// <summary>Lays out the box in this frame, if it lays out anything, together with those above that depend on it.</summary>
    internal static void Mark(Box box)
    {
        if (box.Layout == null && box.Fit == null)
            return;
        var top = box;
        for (var above = box.Above; above is { Layout: not null } or { Fit: not null }; above = above.Above)
            top = above;
        if (top.IsLayoutDue || top == running)
            return;
        top.IsLayoutDue = true;
        due.Add(top);
    }

    /// <summary>The length that a layout gives a child of its, before what is left over is shared out.</summary>
    internal static float Wanted(Box box, int axis, LayoutSize size)
    {
        if (size == LayoutSize.Keep && box.Fit?.Fits(axis) != true)
            return box.Size[axis];
        return Preferred(box, axis);
    }

    /// <summary>Now, for whoever needs to know where things stand before the frame has come to its layouts.</summary>
    internal static void Settle()
    {
        if (due.Count > 0 && running == null)
            Run();
    }

    private static void Run()
    {
        for (var i = 0; i < due.Count && i < MostRounds; i++)
        {
            var box = due[i];
            box.IsLayoutDue = false;
            if (!box.IsLive)
                continue;
            Runs++;
            running = box;
            try
            {
                Arrange(box, 0);
                Arrange(box, 1);
            }
            catch (Exception exception)
            {
                Fault.Report(box, exception);
            }
            running = null;
        }
        if (due.Count >= MostRounds)
            Fault.Report(due[^1], new InvalidOperationException("Layouts change each other without end."));
        foreach (var box in due)
            box.IsLayoutDue = false;
        due.Clear();
    }

    private static void Arrange(Box box, int axis)
    {
        if (box.Fit?.Fits(axis) == true)
        {
            var size = box.Size;
            size[axis] = Preferred(box, axis);
            box.Size = size;
        }
        box.Layout?.Arrange(axis);
        var children = box.Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].IsVisible && children[i].Get<Box>() is { } child && (child.Layout != null || child.Fit != null))
                Arrange(child, axis);
        }
    }

    private static float Preferred(Box box, int axis)
    {
        if (box.Item is { } item && item.Preferred[axis] >= 0)
            return item.Preferred[axis];
        if (box.Layout is { } layout)
            return layout.Wanted(axis);
        var wanted = 0f;
        var components = box.Node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { IsDestroyed: false } graphic)
                wanted = Math.Max(wanted, axis == 0 ? graphic.PreferredSize.X : graphic.PreferredHeight(box.Width));
        }
        return wanted > 0 ? wanted : box.Size[axis];
    }
}
