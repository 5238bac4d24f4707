using System.Numerics;
using Stage.Drawing;

namespace Game.App;

/// <summary>Comes in from the bottom or the top, and leaves where it came from.</summary>
public sealed class SSuGUIVerticalSlideAnimation : SSuGUIBaseAnimation
{
    public SSDirection m_Direction { get; set; }

    private Vector2 Aside => new(0, m_Direction == SSDirection.FROM_TOP ? Screen.Height : -Screen.Height);

    public override void PlayShow() => Play(AnimType.SHOW, TimeShow(), Aside, Vector2.Zero);

    public override void PlayHide() => Play(AnimType.HIDE, TimeHide(), Vector2.Zero, Aside);
}
