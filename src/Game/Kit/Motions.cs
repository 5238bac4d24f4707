using System.Numerics;
using Game.App;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The few ways in which things move, by name. A press gives way by itself: see <see cref="Control"/>.</summary>
public static class Motions
{
    public const float EnterSeconds = 0.22f, LeaveSeconds = 0.14f, MoveSeconds = 0.25f, RewardSeconds = 0.42f, CountSeconds = 1;

    /// <summary>One loop a screen, and none faster.</summary>
    public const float BreathSeconds = 1.6f;

    /// <summary>By then it was seen, and a screen at rest costs nothing.</summary>
    private const int Breaths = 6;

    /// <summary>Text never grows from less.</summary>
    public const float SmallestScale = 0.92f;

    private const float Travel = 24, EachLater = 0.03f;
    private const int MostLater = 8;

    private static readonly Motion fadeIn = new Motion("show").Track(static (node, at) => node.Get<Group>()!.Alpha = at, (0, 0), (EnterSeconds, 1));
    private static readonly Motion fadeOut = new Motion("hide").Track(static (node, at) => node.Get<Group>()!.Alpha = at, (0, 1), (LeaveSeconds, 0));

    /// <summary>A view that fills the screen fades in and out. Views grow from nothing by themselves, which suits small cards only.</summary>
    public static void FadeAsView(this Node root)
    {
        if (root.Get<SVView>() is not { } view) return;
        root.GetOrAdd<Group>();
        (view.FillsScreen, view.useAinmation, view.onShow, view.onHide) = (true, true, fadeIn, fadeOut);
        view.animationController = root.GetOrAdd<MotionPlayer>();
    }

    /// <summary>Appears, moving up a little. Those of a list come one after another.</summary>
    public static void Enter(this Box box, int place = 0, float delay = 0)
    {
        var group = box.Node.GetOrAdd<Group>();
        Tween.Stop(group);
        Tween.Stop(box, complete: true);
        var end = box.Position;
        group.Alpha = 0;
        delay += Math.Min(place, MostLater) * EachLater;
        group.FadeTo(1, EnterSeconds).Ease(Ease.OutCubic).Delay(delay).RealTime();
        Tween.Number(-Travel, 0, EnterSeconds, y => box.Position = end with { Y = end.Y + y }, box).Ease(Ease.OutCubic).Delay(delay).RealTime();
    }

    /// <summary>Fades where it is, then is switched off.</summary>
    public static Tween Leave(this Box box)
    {
        var group = box.Node.GetOrAdd<Group>();
        Tween.Stop(group);
        return group.FadeTo(0, LeaveSeconds).Ease(Ease.InCubic).RealTime().OnDone(() => box.Node.IsOn = false);
    }

    /// <summary>Something earned appears, a little over its size at first. Nothing else overshoots.</summary>
    public static Tween Reward(this Node node, float delay = 0)
    {
        Tween.Stop(node);
        node.LocalScale = Vector2.Zero;
        return node.ScaleTo(1, RewardSeconds).Ease(OverBySix).Delay(delay).RealTime();
    }

    /// <summary>A number runs to its new value.</summary>
    public static Tween CountTo(this Label label, int from, int to, float seconds = CountSeconds)
    {
        Tween.Stop(label);
        return Tween.Number(from, to, seconds, value => label.Text = ((int)MathF.Round(value)).ToString("N0"), label).Ease(Ease.OutCubic).RealTime();
    }

    /// <summary>Grows and shrinks softly for some breaths.</summary>
    public static Tween Breathe(this Node node, float largest = 1.06f)
    {
        Tween.Stop(node);
        node.LocalScale = Vector2.One;
        return node.ScaleTo(largest, BreathSeconds / 2).Ease(Ease.InOutSine).Loop(2 * Breaths, swing: true).RealTime();
    }

    /// <summary>Past the end by 6 % and back.</summary>
    private static float OverBySix(float t)
    {
        const float overshoot = 1.28f;
        var left = t - 1;
        return 1 + (overshoot + 1) * left * left * left + overshoot * left * left;
    }
}
