/*
 * Turns the pointer's events into progress through the pages. Pressing claims a finger, dragging
 * moves progress, and letting go settles on a page. The first clear movement decides horz: an
 * upright one ends the drag, a sideways one switches the page's own content off until the drag is
 * over. While isTweening is set, a drag neither starts, moves nor settles.
 */
using System.Numerics;
using Stage.Drawing;
using Stage.Pointers;

namespace Game.Onboarding;

// One finger at a time. A drag that goes up or down at first belongs to the list on the page.
public sealed partial class SnapScrollView
{
    private const float NearestSeconds = 0.15f, SlowestSeconds = 0.4f, SecondsAPage = 0.5f;

    private int? finger;
    private Vector2 prevPosition, prevPositionBegan;
    private Way horz;

    private enum Way
    {
        Undecided,
        Horizontal,
        Vertical,
    }

    public bool BeginDrag(Vector2 point)
    {
        if (isTweening) return false;
        (prevPosition, prevPositionBegan, horz) = (point, point, Way.Undecided);
        return true;
    }

    public void OnDrag(Vector2 point)
    {
        if (isTweening) return;
        if (horz == Way.Undecided)
        {
            var moved = Vector2.Abs(point - prevPosition);
            // A direction needs more than twice the movement of the other: 10 by 4 is decided, 10
            // by 6 is not. It is measured from the last event, since prevPosition moves on
            // meanwhile.
            if (moved.Y > 1 && moved.Y > 2 * moved.X)
            {
                finger = null;
                OnEndDrag(prevPosition);
                return;
            }
            if (moved.X > 1 && moved.X > 2 * moved.Y)
            {
                horz = Way.Horizontal;
                scrollableContent?.IsOn = false;
            }
        }
        var delta = (prevPosition.X - point.X) / Screen.Width;
        // Above zero the finger moves left, towards later pages. Without allowNext only that way
        // is shut; lockScroll shuts both.
        if (lockScroll || delta > 0 && !allowNext) delta = 0;
        prevPosition = point;
        // Max keeps the upper bound at 0 when there are no pages.
        progress = Math.Clamp(progress + delta * amountSwipe * sensitive, 0, Math.Max(0, PageCount - 1));
        OnDragging?.Invoke(Math.Abs(point.X - prevPositionBegan.X) > TapReach);
    }

    public void OnEndDrag(Vector2 point)
    {
        if (isTweening) return;
        if (horz == Way.Horizontal) scrollableContent?.IsOn = true;
        horz = Way.Undecided;
        // Without snap the page is announced right after GoTo is called; with it, the announcement
        // is left to the callback given to GoTo.
        if (!snap)
        {
            var nearest = CurrentPage;
            GoTo(nearest, NearestSeconds);
            OnPageChanged?.Invoke(nearest);
            return;
        }
        // Only a release more than minSnap to the right of the start goes back. At progress 1.3
        // that leads to page 1, and any other release to page 2.
        var target = point.X > prevPositionBegan.X + minSnap ? MathF.Floor(progress) : MathF.Ceiling(progress);
        // Half a second a page, within bounds: 0.7 of a page takes 0.35 seconds, 0.1 takes 0.15
        // and a whole one 0.4.
        GoTo(target, Math.Clamp(Math.Abs(target - progress) * SecondsAPage, NearestSeconds, SlowestSeconds), () => OnPageChanged?.Invoke(CurrentPage));
    }

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        if (inited && finger == null && BeginDrag(pointer.Screen)) finger = pointer.Finger;
    }

    void IPointerDrag.PointerDrag(in Pointer pointer)
    {
        if (pointer.Finger == finger) OnDrag(pointer.Screen);
    }

    void IPointerUp.PointerUp(in Pointer pointer)
    {
        if (pointer.Finger != finger) return;
        finger = null;
        OnEndDrag(pointer.Screen);
    }
}
