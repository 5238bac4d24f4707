using Stage.Nodes;

namespace Game.Core;

/// <summary>Keeps its node across scenes. A later node of the same name, as when a scene opens again, destroys itself.</summary>
public sealed class GlobalData : Component
{
    private static readonly Dictionary<string, Node> kept = [];

    protected override void Started()
    {
        if (kept.GetValueOrDefault(Node.Name) is { IsDestroyed: false } first && first != Node)
        {
            Node.Destroy();
            return;
        }

        kept[Node.Name] = Node;
        Node.KeepAcrossScenes();
    }
}
