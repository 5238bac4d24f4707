using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>The boosters offered before a song; they go when it starts.</summary>
public partial class UIBoost : Component
{
    public void InitBoostUI() { }
}
