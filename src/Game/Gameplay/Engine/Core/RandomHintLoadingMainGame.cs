using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Holds the hint labels of a loading screen.</summary>
public sealed class RandomHintLoadingMainGame : Component
{
    public HintInScene hintInScene = HintInScene.MAINGAME;
    public List<Node> hintlb = [];
}
