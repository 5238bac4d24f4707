using System.Numerics;
using Stage.Nodes;

namespace Game.Core;

/// <summary>Gives nodes the size that suits the class of the screen, each time it is shown.</summary>
public sealed class ScaleForIPad : Component
{
    public List<Node> listScaleObjects = [];

    protected override void Enabled()
    {
        var scale = DetectScreenSize.Instance.scaleScreenType switch
        {
            ScaleScreenType.FullHD => 1.27f,
            ScaleScreenType.Ipad => 1.7f,
            _ => 1.05f,
        };
        foreach (var node in listScaleObjects)
        {
            if (node.IsAlive())
                node.LocalScale = new Vector2(scale);
        }
    }
}
