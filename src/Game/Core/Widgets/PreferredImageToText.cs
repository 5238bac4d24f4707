using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>Keeps its box as wide as a text, with a little room beside it.</summary>
public sealed class PreferredImageToText : Component
{
    private const float room = 10;

    public Label? textFolow;

    protected override void LateUpdate()
    {
        if (textFolow is not null)
            Node.Box().Width = textFolow.PreferredSize.X + room;
    }
}
