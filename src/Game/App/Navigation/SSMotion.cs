using Stage.Nodes;

namespace Game.App;

/// <summary>
/// How a scene comes and goes. The scene stack resets it, asks how long it takes, plays it and waits that long in real
/// time. A scene has one motion or none; without one it is there at once.
/// </summary>
public class SSMotion : Component
{
    /// <summary>What plays now.</summary>
    public AnimType m_State { get; protected set; } = AnimType.NO_ANIM;

    /// <summary>Takes the pose in which that motion begins.</summary>
    public virtual void Reset(AnimType type) { }

    /// <summary>Seconds.</summary>
    public virtual float TimeShow() => 0;

    public virtual float TimeHide() => 0;

    public virtual float TimeShowBack() => 0;

    public virtual float TimeHideBack() => 0;

    public virtual void PlayShow() { }

    public virtual void PlayHide() { }

    public virtual void PlayShowBack() { }

    public virtual void PlayHideBack() { }
}
