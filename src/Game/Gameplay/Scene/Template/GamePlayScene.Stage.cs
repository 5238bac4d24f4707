using Stage.Nodes;

namespace Game.Gameplay.Scene;

// What lies behind the lanes.
public static partial class GamePlayScene
{
    private static void BuildStage(Node root, GamePlaySceneController scene) { }
}
