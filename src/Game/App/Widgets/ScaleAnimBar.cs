using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.App;

/// <summary>The light under the tab in use: it stretches towards the next one and then draws itself together there.</summary>
public sealed class ScaleAnimBar : Component
{
    private const float TIME_EFFECT = 0.15f;

    private float restingWidth = float.NaN;

    /// <summary>Moves the bar's middle to a place in its parent.</summary>
    public void PlayAnim(Vector2 target)
    {
        var box = this.Box();
        Tween.Stop(box);
        if (float.IsNaN(restingWidth))
            restingWidth = box.Width;
        // It may still be on its way to another tab.
        box.MovePivot(Anchor.Middle);
        var distance = (box.Width - restingWidth) / 2 + MathF.Abs(target.X - Node.LocalPosition.X);
        var isRight = target.X > Node.LocalPosition.X;
        box.MovePivot(isRight ? Anchor.Left : Anchor.Right);
        box.SizeTo(new Vector2(distance + restingWidth, box.Height), TIME_EFFECT).Ease(Ease.InOutQuad).OnDone(() =>
        {
            box.MovePivot(isRight ? Anchor.Right : Anchor.Left);
            box.SizeTo(new Vector2(restingWidth, box.Height), TIME_EFFECT).Ease(Ease.OutQuart).OnDone(() => box.MovePivot(Anchor.Middle));
        });
    }
}
