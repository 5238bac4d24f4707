using System.Numerics;
using Stage.Tweens;

namespace Stage.Ui;

/// <summary>
/// Moving, sizing and filling what the interface is made of; pictures and texts fade as everything that has a colour does.
/// The target of each tween is the component it is called on.
/// </summary>
public static class UiTweens
{
    public static Tween FadeTo(this Group group, float end, float seconds) =>
        Tween.To(group, () => group.Alpha, value => group.Alpha = value, end, seconds, float.Lerp);

    /// <summary>Moves the box, seen from its anchors.</summary>
    public static Tween MoveTo(this Box box, Vector2 end, float seconds, bool snap = false) =>
        Tween.To(box, () => box.Position, value => box.Position = snap ? new Vector2(MathF.Round(value.X), MathF.Round(value.Y)) : value,
            end, seconds, Vector2.Lerp);

    public static Tween MoveXTo(this Box box, float end, float seconds) =>
        Tween.To(box, () => box.Position.X, value => box.Position = box.Position with { X = value }, end, seconds, float.Lerp);

    public static Tween MoveYTo(this Box box, float end, float seconds) =>
        Tween.To(box, () => box.Position.Y, value => box.Position = box.Position with { Y = value }, end, seconds, float.Lerp);

    public static Tween SizeTo(this Box box, Vector2 end, float seconds) =>
        Tween.To(box, () => box.Size, value => box.Size = value, end, seconds, Vector2.Lerp);

    public static Tween PivotTo(this Box box, Vector2 end, float seconds) =>
        Tween.To(box, () => box.Pivot, value => box.Pivot = value, end, seconds, Vector2.Lerp);

    public static Tween FillTo(this Image image, float end, float seconds) =>
        Tween.To(image, () => image.FillAmount, value => image.FillAmount = value, end, seconds, float.Lerp);

    public static Tween ScrollTo(this ScrollView view, Vector2 end, float seconds) =>
        Tween.To(view, () => view.Offset, value => view.Offset = value, end, seconds, Vector2.Lerp).OnStart(view.Stop);
}
