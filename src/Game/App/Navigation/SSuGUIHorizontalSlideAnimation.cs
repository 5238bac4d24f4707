using System.Numerics;
using Stage.Drawing;

namespace Game.App;

/// <summary>Comes in from the right and moves half aside to the left when covered.</summary>
public sealed class SSuGUIHorizontalSlideAnimation : SSuGUIBaseAnimation
{
    private static readonly Vector2 aside = new(Screen.Width, 0);
    private static readonly Vector2 halfBack = new(-(Screen.Width / 2), 0);

    public override void PlayShow() => Play(AnimType.SHOW, TimeShow(), aside, Vector2.Zero);

    public override void PlayHide() => Play(AnimType.HIDE, TimeHide(), Vector2.Zero, aside);

    public override void PlayShowBack() => Play(AnimType.SHOW_BACK, TimeShowBack(), halfBack, Vector2.Zero);

    public override void PlayHideBack() => Play(AnimType.HIDE_BACK, TimeHideBack(), Vector2.Zero, halfBack);
}
