using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;

namespace Stage.Pointers;

/// <summary>
/// Follows every finger and tells what lies under it. The topmost thing takes the press; what it does not handle
/// rises to its parents, never to what lies behind it.
/// </summary>
public static class PointerHub
{
    /// <summary>How far, in pixels of the phone, a finger may stray before a release is no click on something that can be dragged.</summary>
    public const float ClickReach = 24;

    private static readonly List<ITouchLayer> layers = [];
    private static readonly List<Finger> fingers = [];

    private sealed class Finger
    {
        public int Id;
        public bool IsDown;
        public long Stamp;
        public Vector2 Screen, PressedAt;
        public Component? Pressed;
        public Node? Over;
        public bool Strayed;
    }

    /// <summary>How many fingers are down.</summary>
    public static int Count
    {
        get
        {
            var count = 0;
            foreach (var finger in fingers)
                if (finger.IsDown) count++;
            return count;
        }
    }

    /// <summary>Where the fingers are, for as many as there are places; the answer is how many are down.</summary>
    public static int Touches(Span<Vector2> places)
    {
        var count = 0;
        foreach (var finger in fingers)
        {
            if (!finger.IsDown) continue;
            if (count < places.Length) places[count] = finger.Screen;
            count++;
        }
        return count;
    }

    /// <summary>Whether the finger still touches the screen.</summary>
    public static bool IsDown(int id)
    {
        foreach (var finger in fingers)
            if (finger.Id == id) return finger.IsDown;
        return false;
    }

    /// <summary>Raised before a press or a release looks for what it hit, with its stamp: what moves with the time can go back to where it was then.</summary>
    public static event Action<long>? Aiming;

    /// <summary>Raised for each press before anyone gets it, for what any touch ends.</summary>
    public static event Action<Pointer>? Pressing;

    public static void Add(ITouchLayer layer)
    {
        if (layers.Count == 0)
        {
            // After the frame's own input, which runs at order 0.
            Loop.Input.Remove(Refresh);
            Loop.Input.Add(Refresh, 100);
        }
        layers.Add(layer);
    }

    public static void Remove(ITouchLayer layer)
    {
        layers.Remove(layer);
        if (layers.Count == 0) fingers.Clear();
    }

    /// <summary>Takes in what happened in the window.</summary>
    public static void Take(in PointerEvent happened)
    {
        var screen = ToPhone(happened.Position);
        switch (happened.Phase)
        {
            case PointerPhase.Down: Press(happened.Finger, screen, happened.Stamp); break;
            case PointerPhase.Move: Move(happened.Finger, screen, happened.Stamp); break;
            case PointerPhase.Up: Release(happened.Finger, screen, happened.Stamp); break;
            case PointerPhase.Cancel: Cancel(happened.Finger, happened.Stamp); break;
        }
    }

    /// <summary>The wheel belongs to what lies under the mouse, pressed or not.</summary>
    public static void Take(in WheelEvent happened)
    {
        var screen = ToPhone(happened.Position);
        var hit = Find(screen, out var world);
        var pointer = new Pointer(0, happened.Stamp, screen, world, hit) { PressedAt = screen };
        var steps = happened.Steps;
        if (Above<IPointerWheel>(hit) is { } handler) Tell(handler, pointer, (it, p) => it.PointerWheel(p, steps));
    }

    public static void Press(int id, Vector2 screen, long stamp)
    {
        var finger = FingerOf(id);
        if (finger.IsDown) Cancel(id, stamp);
        (finger.IsDown, finger.Strayed) = (true, false);
        (finger.Screen, finger.PressedAt, finger.Stamp) = (screen, screen, stamp);

        Fault.Raise(Aiming, stamp);
        var hit = Find(screen, out var world);
        finger.Pressed = hit;
        var pointer = About(finger, hit, world, default);
        Fault.Raise(Pressing, pointer);
        Enter(finger, hit, pointer);
        if (Above<IPointerDown>(hit) is { } handler) Tell(handler, pointer, static (it, p) => it.PointerDown(p));
    }

    public static void Move(int id, Vector2 screen, long stamp)
    {
        var finger = FingerOf(id);
        if (!finger.IsDown || finger.Screen == screen) return;
        var moved = screen - finger.Screen;
        (finger.Screen, finger.Stamp) = (screen, stamp);
        if (Vector2.DistanceSquared(screen, finger.PressedAt) > ClickReach * ClickReach) finger.Strayed = true;

        var hit = Find(screen, out var world);
        Enter(finger, hit, About(finger, hit, world, moved));
        if (Above<IPointerDrag>(finger.Pressed) is { } handler)
            Tell(handler, About(finger, finger.Pressed, world, moved), static (it, p) => it.PointerDrag(p));
    }

    public static void Release(int id, Vector2 screen, long stamp)
    {
        Fault.Raise(Aiming, stamp);
        Move(id, screen, stamp);
        var finger = FingerOf(id);
        if (!finger.IsDown) return;
        finger.IsDown = false;
        finger.Stamp = stamp;

        var hit = Find(screen, out var world);
        var pressed = finger.Pressed;
        var pointer = About(finger, pressed, world, default);
        if (Above<IPointerUp>(pressed) is { } lifted) Tell(lifted, pointer, static (it, p) => it.PointerUp(p));
        if (Above<IPointerClick>(pressed) is { } clicked && ReferenceEquals(clicked, Above<IPointerClick>(hit))
            && !(finger.Strayed && Above<IPointerDrag>(pressed) is { } dragged && !ReferenceEquals(dragged, clicked)))
            Tell(clicked, pointer, static (it, p) => it.PointerClick(p));
        Enter(finger, null, pointer);
        finger.Pressed = null;
    }

    /// <summary>The system took the finger away: a release without a click.</summary>
    public static void Cancel(int id, long stamp)
    {
        var finger = FingerOf(id);
        if (!finger.IsDown) return;
        finger.IsDown = false;
        finger.Stamp = stamp;
        var pointer = About(finger, finger.Pressed, default, default);
        if (Above<IPointerUp>(finger.Pressed) is { } lifted) Tell(lifted, pointer, static (it, p) => it.PointerUp(p));
        Enter(finger, null, pointer);
        finger.Pressed = null;
    }

    /// <summary>Looks anew under every finger, once a frame: things also slide away under one that rests.</summary>
    public static void Refresh()
    {
        for (var i = 0; i < fingers.Count; i++)
        {
            var finger = fingers[i];
            if (!finger.IsDown) continue;
            var hit = Find(finger.Screen, out var world);
            Enter(finger, hit, About(finger, hit, world, default));
        }
    }

    /// <summary>The topmost thing at a point of the screen.</summary>
    public static Component? Find(Vector2 screen, out Vector2 point)
    {
        for (var i = 1; i < layers.Count; i++)
        {
            var layer = layers[i];
            var to = i;
            for (; to > 0 && layers[to - 1].Depth > layer.Depth; to--) layers[to] = layers[to - 1];
            layers[to] = layer;
        }
        // Backwards: of two at the same depth, the one that came later is drawn over the other.
        for (var i = layers.Count - 1; i >= 0; i--)
            if (layers[i].Find(screen, out point) is { } found) return found;
        point = screen;
        return null;
    }

    /// <summary>The nearest live component that handles something, on the node of what was hit or on a parent.</summary>
    public static T? Above<T>(Component? hit) where T : class => hit == null || hit.IsDestroyed ? null : Above<T>(hit.Node);

    private static T? Above<T>(Node? node) where T : class
    {
        for (; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T handler && components[i].IsLive) return handler;
        }
        return null;
    }

    /// <summary>Tells of leaving and entering only when the finger is over another handler, not over another part of the same.</summary>
    private static void Enter(Finger finger, Component? hit, in Pointer pointer)
    {
        var now = hit == null || hit.IsDestroyed ? null : Sensing(hit.Node);
        var before = finger.Over;
        if (now == before) return;
        finger.Over = now;
        if (before != null && !before.IsDestroyed && Above<IPointerExit>(before) is { } left) Tell(left, pointer, static (it, p) => it.PointerExit(p));
        if (now != null && Above<IPointerEnter>(now) is { } entered) Tell(entered, pointer, static (it, p) => it.PointerEnter(p));
    }

    private static Node? Sensing(Node? node)
    {
        for (; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is IPointerEnter or IPointerExit && components[i].IsLive) return node;
        }
        return null;
    }

    private static Pointer About(Finger finger, Component? hit, Vector2 world, Vector2 moved) =>
        new(finger.Id, finger.Stamp, finger.Screen, world, hit) { PressedAt = finger.PressedAt, Moved = moved };

    private static void Tell<T>(T handler, in Pointer pointer, Action<T, Pointer> call) where T : class
    {
        try
        {
            call(handler, pointer);
        }
        catch (Exception exception)
        {
            Fault.Report(handler, exception);
        }
    }

    private static Vector2 ToPhone(Vector2 windowPixel) =>
        (Screen.Display?.Letterbox ?? new Letterbox(Screen.Width, Screen.Height)).ToPhone(windowPixel);

    private static Finger FingerOf(int id)
    {
        foreach (var finger in fingers)
            if (finger.Id == id) return finger;
        var added = new Finger { Id = id };
        fingers.Add(added);
        return added;
    }
}
