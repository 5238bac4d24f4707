using System.Numerics;

namespace Game.App;

/// <summary>Grows a little beyond its size and settles; leaves the same way.</summary>
public sealed class SSuGUIScaleAnimation : SSuGUIBaseAnimation
{
    private static readonly Vector2 m_BeforeEnd = new(1.15f);
    private Vector2 m_StartV3;
    private Vector2 m_EndV3;
    private float m_BeforeEndTime;
    private bool m_Reposition;

    public override void Reset(AnimType type)
    {
        if (type is AnimType.SHOW or AnimType.HIDE)
            Node.LocalScale = type == AnimType.SHOW ? Vector2.Zero : Vector2.One;
    }

    public override void PlayShow() => Play(AnimType.SHOW, TimeShow(), Vector2.Zero, Vector2.One, 0.7f);

    public override void PlayHide() => Play(AnimType.HIDE, TimeHide(), Vector2.One, Vector2.Zero, 0.3f);

    protected override void Update()
    {
        if (m_State == AnimType.NO_ANIM)
            return;
        if (!m_Reposition)
        {
            m_RectTrans.Position = Vector2.Zero;
            m_Reposition = true;
        }
        Node.LocalScale = Elapsed <= m_BeforeEndTime
            ? Vector2.Lerp(m_StartV3, m_BeforeEnd, Math.Clamp(Elapsed / m_BeforeEndTime, 0, 1))
            : Vector2.Lerp(m_BeforeEnd, m_EndV3, Math.Clamp((Elapsed - m_BeforeEndTime) / (m_MaxTime - m_BeforeEndTime), 0, 1));
        if (Elapsed >= m_MaxTime)
            m_State = AnimType.NO_ANIM;
    }

    private void Play(AnimType type, float seconds, Vector2 start, Vector2 end, float overshoot)
    {
        (m_StartV3, m_EndV3, m_BeforeEndTime, m_Reposition) = (start, end, overshoot * seconds, false);
        Play(type, seconds);
    }
}
