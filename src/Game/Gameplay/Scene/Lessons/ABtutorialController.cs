using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Shows the second of two variants of a lesson.</summary>
public sealed class ABtutorialController : Component
{
    public Node ab0 = null!, ab1 = null!;

    protected override void Enabled() => (ab0.IsOn, ab1.IsOn) = (false, true);
}
