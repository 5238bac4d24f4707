namespace Game.Gameplay.Engine;

/// <summary>Shows how a run was lost.</summary>
public partial class GamePlayLoseLogic : SingletonMono<GamePlayLoseLogic>
{
    /// <summary>Raised once a loss has been shown.</summary>
    public static event Action? OnGameLose;

    public void CallEndGameOnly() => OnGameLose?.Invoke();
}
