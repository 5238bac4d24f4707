using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.App;

/// <summary>Sits on the top node of a scene, which has the scene's name, and reports it to whoever asked for the scene.</summary>
public class SSRoot : Component
{
    /// <summary>Set on a scene that opens by itself and is not to be taken by the stack.</summary>
    public bool PreventLoadCallBack { get; set; }

    /// <summary>The scene's cameras.</summary>
    public IReadOnlyList<Camera2D> cameras => m_Cameras ??= Node.GetAllBelow<Camera2D>();

    /// <summary>What each camera cleared with before the stack took over.</summary>
    public Dictionary<Camera2D, Tint?> AllCameraClearFlags { get; } = [];

    private List<Camera2D>? m_Cameras;

    /// <summary>Makes the top node of a scene with its controller: the first line of every scene's builder.</summary>
    /// <returns>The node to build the scene below.</returns>
    public static Node Build<T>(Node scene, Action<T>? setup = null) where T : SSController, new()
    {
        var root = new Node(scene.Name, scene);
        root.Add<SSRoot>();
        root.Add(setup);
        return root;
    }

    protected override void Created()
    {
        if (PreventLoadCallBack || !SSSceneManager.Instance.IsAlive())
            return;
        foreach (var camera in cameras)
        {
            AllCameraClearFlags[camera] = camera.ClearColour;
            camera.ClearColour = null;
        }
        SSApplication.OnLoaded(Node);
    }
}
