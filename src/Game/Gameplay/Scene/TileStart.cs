using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>The tile that is tapped to start a song.</summary>
public partial class TileStart : Component
{
    /// <summary>The song starts from a saved checkpoint, with its stars and its score.</summary>
    public static event Action<int, int>? onStartInCheckPoint;

    public static void StartInCheckPoint(int star, int score) => onStartInCheckPoint?.Invoke(star, score);
}
