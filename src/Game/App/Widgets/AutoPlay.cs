using Stage.Nodes;
using Stage.World;

namespace Game.App;

/// <summary>Plays an effect, with those below it, for as long as it is shown.</summary>
public sealed class AutoPlay : Component
{
    public Particles? particle { get; set; }

    protected override void Created()
    {
        particle ??= Get<Particles>();
        particle?.Node.IsOn = true;
    }

    protected override void Enabled() => particle?.Play();

    protected override void Disabled() => particle?.Stop();
}
