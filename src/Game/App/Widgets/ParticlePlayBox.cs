using System.Collections;
using Stage.Nodes;
using Stage.Routines;
using Stage.World;

namespace Game.App;

/// <summary>Plays an effect when it appears, and hides when that is over.</summary>
public sealed class ParticlePlayBox : Component
{
    public Particles? particle { get; set; }

    protected override void Enabled()
    {
        if ((particle ??= Get<Particles>()) is not { } effect)
            return;
        effect.Play();
        Run(HideAfter(effect.Duration));
    }

    private IEnumerator HideAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Node.IsOn = false;
    }
}
