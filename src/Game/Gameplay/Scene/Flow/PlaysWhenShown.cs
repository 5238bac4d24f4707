using Stage.Motions;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Plays the node's motion each time it appears.</summary>
internal sealed class PlaysWhenShown : Component
{
    protected override void Enabled() => Get<MotionPlayer>()?.Play(HitWords.Show);
}
