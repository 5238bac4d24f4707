using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Rewards a long run of perfect hits.</summary>
public partial class FeverModeController : Component
{
    public bool isInfeverMode;

    public void CheckFeverModeCondition(int streakPerfect) { }
}
