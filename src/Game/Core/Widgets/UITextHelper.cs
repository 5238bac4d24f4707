using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>For building a screen: tells in the log how many letters its label shows.</summary>
public sealed class UITextHelper : Component
{
    protected override void Enabled()
    {
        if (Node.Get<Label>() is not { } label)
            return;

        using var layout = new TextLayout { Text = label.Text, Style = label.Style };
        LogV2.LogError(layout.Letters.Length);
    }
}
