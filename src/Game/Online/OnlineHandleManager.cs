using Game.Gameplay.Engine;

namespace Game.Online;

/// <summary>Follows the running battle.</summary>
public partial class OnlineHandleManager
{
    /// <summary>This player has won; what happens on the lanes after that costs nothing.</summary>
    public static bool isWinning { get => GamePlayLoseLogic.IsWon; set => GamePlayLoseLogic.IsWon = value; }
}
