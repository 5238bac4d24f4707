using Stage.Nodes;

namespace Game.Gameplay.Scene;

// The revive tile with the next score to beat, and the question of the endless mode.
public static partial class GamePlayScene
{
    private static void BuildRevive(Node root, GamePlaySceneController scene) { }
}
