using System.Collections;
using System.Numerics;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Core;

/// <summary>Makes nodes from templates, and tells of each at the end of its first frame, when it is complete.</summary>
public static class ExtendedGameObject
{
    /// <summary>Raised once for each node made.</summary>
    public static event Action? OnObjectInstantiated;

    /// <summary>Whose routines carry the notices; without it there are none.</summary>
    public static Component? Behaviour { get; set; }

    /// <summary>Copies a node with all below it. It takes the copied place within its new parent, unless it is to stay where it is in the world.</summary>
    public static Node Instantiate(Node template, Node? parent = null, bool worldPositionStays = false)
    {
        var copy = template.Copy();
        Place(copy, parent, worldPositionStays);
        return Tell(copy);
    }

    public static Node Instantiate(Node template, Vector3 position, float angle, Node? parent = null)
    {
        var copy = template.Copy();
        copy.Position = position;
        copy.Angle = angle;
        Place(copy, parent, keepPlace: true);
        return Tell(copy);
    }

    /// <summary>Copies the node of a component and returns the copy's component.</summary>
    public static T Instantiate<T>(T template, Node? parent = null, bool worldPositionStays = false) where T : Component =>
        Instantiate(template.Node, parent, worldPositionStays).Get<T>()!;

    /// <summary>Builds what is registered under the name.</summary>
    public static Node Instantiate(string template, Node? parent = null) => Tell(Templates.Create(template, parent));

    private static void Place(Node copy, Node? parent, bool keepPlace)
    {
        if (parent is not null)
            copy.SetParent(parent, keepPlace);
        else
            (SceneTree.ActiveScene ?? SceneTree.KeptScene).Add(copy);
    }

    private static Node Tell(Node node)
    {
        if (Behaviour is { IsLive: true })
            Behaviour.Run(TellAtEndOfFrame());

        return node;
    }

    private static IEnumerator TellAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        OnObjectInstantiated?.Invoke();
    }
}
