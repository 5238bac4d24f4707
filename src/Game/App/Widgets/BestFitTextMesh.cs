using Stage.Nodes;
using Stage.World;

namespace Game.App;

/// <summary>Makes the letters of a text in the world smaller when it has more than a given number of them.</summary>
public sealed class BestFitTextMesh : Component
{
    private float cacheFontSize;

    /// <summary>The most letters at full size; 0 for any number.</summary>
    public int defineLength { get; set; }

    public float ratio { get; set; } = 0.95f;

    public void Refresh()
    {
        var label = Node.GetOrAdd<WorldText>();
        var isLong = defineLength > 0 && label.Text.Length > defineLength;
        label.Style = label.Style with { Size = isLong ? (int)(ratio * cacheFontSize * defineLength / label.Text.Length) : cacheFontSize };
    }

    protected override void Created() => cacheFontSize = Node.GetOrAdd<WorldText>().Style.Size;

    protected override void Enabled() => Refresh();
}
