using Stage.Nodes;

namespace Game.App;

/// <summary>Reports the scene and goes away, so that the same scene can be asked for again.</summary>
public sealed class SSRootAutoDestroy : SSRoot
{
    protected override void Created()
    {
        base.Created();
        if (SSSceneManager.Instance.IsAlive())
            Node.Destroy();
    }

    /// <summary>Takes the place of every scene that closes when the screen changes.</summary>
    [SceneTemplate("SSEmpty")]
    private static void Build(Node scene) => new Node(scene.Name, scene).Add<SSRootAutoDestroy>();
}
