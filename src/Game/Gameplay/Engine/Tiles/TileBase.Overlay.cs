using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

// What developers see of a tile: its hit box, the point of a perfect hit and where it was hit.
public abstract partial class TileBase
{
    private const int OverAll = 20;

    protected bool showDebugLine;

    private Ribbon? line;
    private SpriteRenderer? hitDot, pointPerfect;

    /// <summary>Outlines the hit box, while the developers' switch is on.</summary>
    public void DrawDebugLine()
    {
        if (!showDebugLine || hit_box == null) return;
        if (line == null)
        {
            line = new Node("DebugLine", hit_box.Node).Add<Ribbon>(static it => it.Order = OverAll);
            pointPerfect = Mark("PointPerfect", "flag-quib/us");
            pointPerfect.Node.LocalPosition = new Vector3(0, 2.4f, 0);
            hitDot = Mark("HitDot", "flag-quib/vn");
        }
        hitDot!.IsOn = false;
        var box = hit_box.LocalBounds;
        line.SetPoints([new(box.Right, box.Y), new(box.Right, box.Top), new(box.X, box.Top), new(box.X, box.Y), new(box.Right, box.Y)]);
    }

    private SpriteRenderer Mark(string name, string picture) => new Node(name, Node).Add<SpriteRenderer>(it =>
    {
        it.Sprite = Art.Has(picture) ? Art.Sprite(picture) : null;
        it.Order = OverAll;
    });

    private void ShowHitDot(Vector2 position)
    {
        if (!showDebugLine || hitDot is not { IsOn: false }) return;
        hitDot.Node.Position = new Vector3(position, 0);
        hitDot.IsOn = true;
    }
}
