using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Shows beside a long list where one is, as long as it moves, and can be pulled through thousands of rows at once.</summary>
public sealed class ScrollHandle : Control, IPointerDrag
{
    private const float Width = 12, Shortest = 110, FromEdge = 8, StaySeconds = 1, FadeSeconds = 1, Strength = 0.5f;

    /// <summary>Lists that are no longer than that many views need none.</summary>
    private const float LeastViews = 3;

    private ScrollView view = null!;
    private Image face = null!;
    private float left;

    public static void AddTo(ScrollView view) => view.Node.AddBox("Handle").With<ScrollHandle>(handle =>
    {
        handle.view = view;
        (handle.GivesWay, handle.Reach) = (false, 16);
        handle.face = handle.Box.AddPlain(Palette.Text.WithAlpha(0), Width / 2);
        handle.Node.IsOn = false;
        view.Scrolled += handle.Show;
    });

    void IPointerDrag.PointerDrag(in Pointer pointer)
    {
        var moved = view.Box.FromScreen(pointer.Screen - pointer.Moved).Y - view.Box.FromScreen(pointer.Screen).Y;
        view.JumpTo(view.Offset + new Vector2(0, moved * view.End.Y / Math.Max(1, Track)));
    }

    protected override void Update()
    {
        base.Update();
        if (left <= 0 || IsPressed) return;
        left -= Time.RealDelta;
        if (left <= 0) face.FadeTo(0, FadeSeconds).RealTime().OnDone(() => Node.IsOn = false);
    }

    private float Track => view.Box.Height - Box.Height;

    private void Show()
    {
        var (end, seen) = (view.End.Y, view.Box.Height);
        if (end < LeastViews * seen) return;
        Tween.Stop(face);
        (Node.IsOn, left, face.Colour) = (true, StaySeconds, Palette.Text.WithAlpha(Strength));
        Box.Size = new Vector2(Width, Math.Max(Shortest, seen * seen / (end + seen)));
        Box.Place(Anchor.TopRight, -FromEdge, -Track * Math.Clamp(view.Offset.Y / end, 0, 1), Width, Box.Height);
    }
}
