using System.Numerics;
using Stage.Drawing;
using Stage.World;

namespace Stage.Ui;

/// <summary>Draws a canvas among the things of the world.</summary>
internal sealed class CanvasInWorld : Drawn
{
    public Canvas? Canvas { get; set; }

    protected internal override void Draw(Painter painter, in Matrix3x2 view)
    {
        if (Canvas is { IsLive: true } canvas)
            canvas.DrawTree(painter, view, new Rect(0, 0, Screen.Width, Screen.Height));
    }

    protected override Rect MeasureBounds() => Node.Box().Area.Through(Node.WorldMatrix);

    protected override int ShapeVersion => Node.Box().ShapeVersion;
}
