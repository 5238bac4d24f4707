using System.Numerics;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>A motion that moves its box from one place to another in real time.</summary>
public abstract class SSuGUIBaseAnimation : SSMotion
{
    public const float COMMON_TIME = 0.25f;

    protected Vector2 m_Start { get; set; }

    protected Vector2 m_End { get; set; }

    protected Box m_RectTrans => this.Box();

    /// <summary>When the motion started, in real time.</summary>
    protected double m_Time { get; private set; }

    protected float m_MaxTime { get; private set; }

    protected float Elapsed => (float)(Time.RealNow - m_Time);

    public override float TimeShow() => COMMON_TIME;

    public override float TimeHide() => COMMON_TIME;

    public override float TimeShowBack() => COMMON_TIME;

    public override float TimeHideBack() => COMMON_TIME;

    protected void Play(AnimType type, float seconds)
    {
        m_State = type;
        m_Time = Time.RealNow;
        m_MaxTime = seconds;
    }

    protected void Play(AnimType type, float seconds, Vector2 start, Vector2 end)
    {
        (m_Start, m_End) = (start, end);
        Play(type, seconds);
    }

    protected override void Started()
    {
        if (!SSSceneManager.Instance.IsAlive())
            PlayShow();
    }

    protected override void Update()
    {
        if (m_State == AnimType.NO_ANIM)
            return;
        m_RectTrans.Position = Vector2.Lerp(m_Start, m_End, Math.Clamp(Elapsed / m_MaxTime, 0, 1));
        if (Elapsed >= m_MaxTime)
            m_State = AnimType.NO_ANIM;
    }
}
