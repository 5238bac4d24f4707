using Game.App;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Builds the scene in which songs are played. Each region has a builder in a file of its own.</summary>
/// <remarks>
/// Pictures in front of the lanes take presses unless their <c>IsTarget</c> is off. A canvas gets its order from the list
/// below; the scene stack keeps these orders among the cameras and canvases of other scenes.
/// </remarks>
public static partial class GamePlayScene
{
    // The canvases, from back to front.
    public const int StartOrder = 20, ReviveOrder = 30, EndlessOrder = 40, LoadingOrder = 50;

    /// <summary>Raised with each new scene, for what later parts of the game lay over it.</summary>
    public static event Action<GamePlaySceneController>? Built;

    [SceneTemplate("GamePlay")]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<GamePlaySceneController>(scene, static it => it.IsCache = false);
        var controller = root.Get<GamePlaySceneController>()!;
        BuildField(root, controller);
        controller.hud = BuildHud(controller.coreGamePlay);
        BuildStart(root, controller);
        BuildRevive(root, controller);
        BuildLoading(root, controller);
        Built?.Invoke(controller);
    }
}
