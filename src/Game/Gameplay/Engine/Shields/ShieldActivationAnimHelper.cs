using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>What the shield's motions call on their way.</summary>
public sealed class ShieldActivationAnimHelper : Component
{
    public Particles particle = null!;

    /// <summary>The mark of the fault that the shield takes.</summary>
    public SpriteRenderer miss = null!;

    public void ActivateParticle() => particle.PlaysOnShow = true;

    public void DisableParticle() => particle.PlaysOnShow = false;

    public void EnsureHideMiss() => miss.Alpha = 0;

    protected override void Created() => Get<MotionPlayer>()!.Passed += Call;

    private void Call(string name)
    {
        if (name == nameof(ActivateParticle)) ActivateParticle();
        else if (name == nameof(DisableParticle)) DisableParticle();
        else if (name == nameof(EnsureHideMiss)) EnsureHideMiss();
    }
}
