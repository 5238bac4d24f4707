using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>Asks the layout above for a part of the width that its parent has.</summary>
public sealed class LayoutElementWithPercent : Component
{
    private float parentWidth = -1;

    /// <summary>0.5 for half the parent.</summary>
    public float preferredWidth = 1;

    protected override void LateUpdate()
    {
        var width = Node.Box().Above?.Width ?? 0;
        if (width == parentWidth)
            return;

        parentWidth = width;
        var item = Node.GetOrAdd<LayoutItem>();
        item.Preferred = new Vector2(width * preferredWidth, item.Preferred.Y);
        Node.Box().Width = width * preferredWidth;
    }
}
