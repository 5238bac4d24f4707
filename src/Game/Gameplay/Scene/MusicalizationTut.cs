using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Teaches the tiles that only some songs have.</summary>
public partial class MusicalizationTut : Component
{
    public void ShowTut(int step, Action? done) => done?.Invoke();

    /// <summary>Shows the hand of a step whose tile was missed.</summary>
    public void ShowActionTut(int step, Action? done) => done?.Invoke();
}
