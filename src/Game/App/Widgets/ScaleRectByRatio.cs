using System.Numerics;
using Stage.Nodes;

namespace Game.App;

/// <summary>Knows by how much a drawing made for one width has to shrink on this screen.</summary>
public sealed class ScaleRectByRatio : Component
{
    private const float NORMAL_WIDTH = 588;
    private Vector2 scaleV = Vector2.One;

    /// <summary>Never above 1.</summary>
    public Vector2 GetScaleVector() => scaleV;

    protected override void Created()
    {
        var width = SV_Root.Instance.canvas.Box.Width;
        scaleV = new Vector2(MathF.Min(NORMAL_WIDTH / width, width / NORMAL_WIDTH));
    }
}
