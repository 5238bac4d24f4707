using System.Numerics;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;

namespace Stage.Ui;

// A finger on a scroll view. What it means shows after a few pixels: this view's direction, or that of one around it.
public sealed partial class ScrollView : IPointerDrag, IPointerWheel
{
    /// <summary>Speed is measured over the last moves, since single ones tremble.</summary>
    private const int Samples = 6;
    private const double RestSeconds = 0.07;
    private const float FastestFling = 12_000;

    private readonly (long Stamp, Vector2 At)[] trail = new (long, Vector2)[Samples];
    private int trailLength;
    private int finger = -1;
    private int ignored = -1;
    private ScrollView? taker;
    private Vector2 pulled;
    private double lastMove;
    private int startPage;

    public bool IsDragged => finger >= 0;

    /// <summary>The finger stopped a view that was gliding: that is not meant as a press on what happens to lie there.</summary>
    internal static int CatchingFinger { get; private set; } = -1;

    public override void LetGo()
    {
        base.LetGo();
        finger = ignored = -1;
        taker = null;
    }

    protected override void Enabled()
    {
        PointerHub.Pressing -= Catch;
        PointerHub.Pressing += Catch;
        base.Enabled();
    }

    protected override void Disabled()
    {
        PointerHub.Pressing -= Catch;
        Stop();
        base.Disabled();
    }

    void IPointerWheel.PointerWheel(in Pointer pointer, Vector2 steps)
    {
        for (var view = this; view != null && !view.Turn(steps); view = view.Node.Parent?.GetAbove<ScrollView>())
        {
        }
    }

    /// <summary>False when there is nothing more to see that way, and a view around this one may turn instead.</summary>
    private bool Turn(Vector2 steps)
    {
        const float step = 160;
        var end = End;
        if (!CanBePressed || (vertical ? end.Y : end.X) <= 0)
            return false;
        var isSideways = MathF.Abs(steps.X) > MathF.Abs(steps.Y);
        // A shelf on a page that scrolls down would otherwise catch the wheel whenever it comes under the pointer.
        if (!vertical && !isSideways && Node.Parent?.GetAbove<ScrollView>() is { vertical: true, End.Y: > 0 })
            return false;
        var from = new Vector2(alongX.HasGoal ? alongX.Goal : Offset.X, alongY.HasGoal ? alongY.Goal : Offset.Y);
        var by = vertical ? new Vector2(steps.X, -steps.Y) * step : new Vector2(isSideways ? steps.X : -steps.Y, 0) * step;
        if (PageLength > 0)
            GoToPage(Math.Clamp((int)MathF.Round(Main(from) / PageLength) + MathF.Sign(Main(by)), 0, (int)MathF.Ceiling(Main(end) / PageLength)));
        else
            GlideTo(Vector2.Clamp(from + by, Vector2.Zero, end));
        return true;
    }

    void IPointerDrag.PointerDrag(in Pointer pointer)
    {
        if (finger == pointer.Finger)
            Pull(pointer);
        else if (taker is { IsLive: true } other && other.finger == pointer.Finger)
            other.Pull(pointer);
        else if (finger < 0 && ignored != pointer.Finger)
            Decide(pointer);
    }

    private void Decide(in Pointer pointer)
    {
        var way = pointer.Screen - pointer.PressedAt;
        if (way.LengthSquared() < PointerHub.ClickReach * PointerHub.ClickReach)
            return;
        var sideways = MathF.Abs(way.X) > MathF.Abs(way.Y);
        taker = null;
        // The nearest that has something to scroll that way; else the nearest that only stretches that way.
        for (var pass = 0; pass < 2 && taker == null; pass++)
        {
            for (var view = this; view != null && taker == null; view = view.Node.Parent?.GetAbove<ScrollView>())
            {
                if (view.Scrolls(sideways, evenIfAllIsSeen: pass == 1))
                    taker = view;
            }
        }
        if (taker == null)
        {
            ignored = pointer.Finger;
            return;
        }
        for (var pressed = PointerHub.Above<Control>(pointer.Hit); pressed != null && pressed != taker; pressed = pressed.Node.Parent?.GetAbove<Control>())
        {
            if (pressed is not ScrollView)
                pressed.LetGo();
        }
        taker.Take(pointer);
    }

    private bool Scrolls(bool sideways, bool evenIfAllIsSeen)
    {
        if (!CanBePressed || !(sideways ? horizontal : vertical))
            return false;
        var end = End;
        return evenIfAllIsSeen ? Elastic : (sideways ? end.X : end.Y) > 0.5f;
    }

    private void Take(in Pointer pointer)
    {
        Stop();
        finger = pointer.Finger;
        trailLength = 0;
        startPage = Page;
        var (offset, end, view) = (Offset, End, Box.Size);
        pulled = new Vector2(ScrollAxis.Pulled(offset.X, end.X, view.X), ScrollAxis.Pulled(offset.Y, end.Y, view.Y));
        Remember(pointer.Stamp);
    }

    private void Pull(in Pointer pointer)
    {
        var moved = Box.FromScreen(pointer.Screen) - Box.FromScreen(pointer.Screen - pointer.Moved);
        pulled += new Vector2(-moved.X, moved.Y);
        Remember(pointer.Stamp);

        var (offset, end, view) = (Offset, End, Box.Size);
        if (horizontal)
            offset.X = Elastic ? ScrollAxis.Shown(pulled.X, end.X, view.X) : Math.Clamp(pulled.X, 0, end.X);
        if (vertical)
            offset.Y = Elastic ? ScrollAxis.Shown(pulled.Y, end.Y, view.Y) : Math.Clamp(pulled.Y, 0, end.Y);
        Offset = offset;
    }

    private void Remember(long stamp)
    {
        lastMove = Time.RealNow;
        if (trailLength == Samples)
            Array.Copy(trail, 1, trail, 0, --trailLength);
        trail[trailLength++] = (stamp, pulled);
    }

    /// <summary>Notices that the finger left.</summary>
    private void FollowFinger()
    {
        if (PointerHub.IsDown(finger))
            return;
        finger = -1;
        var speed = Time.RealNow - lastMove < RestSeconds ? SpeedOfTrail() : Vector2.Zero;
        if (PageLength > 0)
        {
            // A flick turns one page, however hard; a slow drag turns as many as it has passed.
            var nearest = Page;
            var flick = MathF.Abs(Main(speed)) > 300 && nearest == startPage ? MathF.Sign(Main(speed)) : 0;
            var last = (int)MathF.Ceiling(Main(End) / PageLength - 0.01f);
            GoToPage(Math.Clamp(nearest + flick, 0, last));
        }
        if (!Inertia && PageLength <= 0)
            return;
        alongX.Speed = horizontal ? speed.X : 0;
        alongY.Speed = vertical ? speed.Y : 0;
    }

    private Vector2 SpeedOfTrail()
    {
        if (trailLength < 2)
            return Vector2.Zero;
        var (first, last) = (trail[0], trail[trailLength - 1]);
        var seconds = Math.Max((last.Stamp - first.Stamp) / 1e9f, 0.004f);
        return Vector2.Clamp((last.At - first.At) / seconds, new Vector2(-FastestFling), new Vector2(FastestFling));
    }

    private void Catch(Pointer pointer)
    {
        if (ignored == pointer.Finger)
            ignored = -1;
        if (CatchingFinger == pointer.Finger)
            CatchingFinger = -1;
        if (!IsMoving || IsDragged || pointer.Hit?.Node.IsWithin(Node) != true)
            return;
        if (MathF.Abs(alongX.Speed) + MathF.Abs(alongY.Speed) > 200)
            CatchingFinger = pointer.Finger;
        // Pages and ends must still be reached when no drag follows.
        (alongX.Speed, alongY.Speed) = (0, 0);
        if (PageLength <= 0)
            Stop();
    }
}
