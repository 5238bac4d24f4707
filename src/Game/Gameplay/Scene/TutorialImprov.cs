using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Teaches the game before the first song.</summary>
public partial class TutorialImprov : Component
{
    public void ShowTut(int state, Action? done) => done?.Invoke();

    /// <summary>Whether the tile that was missed gets a helping hand.</summary>
    public bool CheckShowHandTut() => false;
}
