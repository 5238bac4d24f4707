using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>Lets colours run through the text of its label; fewer than two leave it as it is.</summary>
public sealed class GradientTextEffect : Component
{
    public GradientType gradientType;
    public Tint[] colors = [Tint.White, Tint.White];

    protected override void Enabled()
    {
        if (Node.Get<Label>() is { } label)
            label.Gradient = colors.Length < 2 ? null : new TextGradient(colors, gradientType == GradientType.Horizontal);
    }

    protected override void Disabled()
    {
        if (Node.Get<Label>() is { } label)
            label.Gradient = null;
    }
}
