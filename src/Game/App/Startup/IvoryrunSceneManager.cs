using Stage.Nodes;

namespace Game.App;

/// <summary>The game's own stack of scenes, which opens with the splash.</summary>
public sealed class IvoryrunSceneManager : SSSceneManager
{
    protected override void OnFirstSceneLoad()
    {
        base.OnFirstSceneLoad();
        SceneManager.Instance.OpenScene(Scenes.SplashScreen);
    }

    /// <summary>The main scene: it brings the stack, which then opens the first screen.</summary>
    [SceneTemplate(nameof(Scenes.ScenesManager))]
    private static void Build(Node scene) =>
        new Node(nameof(SSSceneManager), scene).Add<IvoryrunSceneManager>(stack => stack.m_LoadingSceneName = LoadingOverlay.SceneName);
}
