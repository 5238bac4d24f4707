using Stage.Nodes;

namespace Game.Gameplay.Scene;

// The loading screen.
public static partial class GamePlayScene
{
    private static void BuildLoading(Node root, GamePlaySceneController scene) { }
}
