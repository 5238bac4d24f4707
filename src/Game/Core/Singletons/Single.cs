using Stage.Nodes;

namespace Game.Core;

/// <summary>Finds or makes the one component of a type, for the singleton bases.</summary>
internal static class Single
{
    /// <summary>The visible one of the open scenes.</summary>
    public static T? Find<T>() where T : Component => SceneTree.Find<T>(hidden: false);

    /// <summary>Makes one on a node of its own. Unless it is kept, it ends with the scene that is open now.</summary>
    public static T Make<T>(string nodeName, bool isKept) where T : Component, new()
    {
        var scene = isKept ? SceneTree.KeptScene : SceneTree.ActiveScene ?? SceneTree.KeptScene;
        return scene.Add(nodeName).Add<T>();
    }
}
