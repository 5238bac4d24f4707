using System.Numerics;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class BonusTileManager
{
    /// <param name="field">The boxes stand on its lanes.</param>
    /// <param name="view">Travels with the camera.</param>
    public static BonusTileManager Build(Node field, Node view)
    {
        var node = new Node("Boxes", field);
        var manager = node.Add<BonusTileManager>();
        manager.tileBonus = [.. Enumerable.Range(0, Most).Select(_ => Box(node))];
        manager.tileEffect = [.. Enumerable.Range(0, Most).Select(_ => Icon(new Node("Flying", view), LaneOrder.Veil + 15).Node)];

        manager.topAddBonus = new Node("BoxCount", view) { LocalPosition = new Vector3(3.7f, 6, 0) };
        manager.topMove = new Node("Arrival", manager.topAddBonus);
        manager.uiCounter = new Node("Counter", manager.topAddBonus) { IsOn = false };
        new Node("Plate", manager.uiCounter) { LocalPosition = new Vector3(0.34f, 0, 0) }.Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("ui/round");
            it.Mode = SpriteMode.Sliced;
            it.Size = new Vector2(1.46f, 0.72f);
            it.Colour = Tint.FromRgb(0x0E1338, 0.55f);
            it.Order = LaneOrder.Veil + 15;
        });
        Icon(new Node("Icon", manager.uiCounter) { LocalScale = new Vector2(0.4f) }, LaneOrder.Veil + 16);
        manager.counterSpr = new Node("Number", manager.uiCounter) { LocalPosition = new Vector3(0.68f, 0, 0), LocalScale = new Vector2(0.45f) }
            .Add<SpriteRenderer>(static it => it.Order = LaneOrder.Veil + 17);
        manager.numbers = [Art.Sprite("digits/1"), Art.Sprite("digits/2"), Art.Sprite("digits/3")];
        manager.anim = manager.uiCounter.Add<MotionPlayer>().AddMotion(new Motion("Bounce")
            .Track(static (it, size) => it.LocalScale = new Vector2(size), (0, 0.8f), (0.12f, 1.25f), (0.24f, 0.95f), (0.34f, 1)));
        return manager;
    }

    private static TileBonus Box(Node parent)
    {
        var node = new Node("Box", parent);
        var box = node.Add<TileBonus>();
        box.sprite = new Node("Glass", node).Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("tiles/box");
            it.Order = LaneOrder.Tiles;
        });
        box.sprite.Node.Add<BoxCollider>(static it =>
        {
            it.Size = new Vector2(2.45f, 4.8f);
            it.Offset = new Vector2(0, 2.4f);
            // An early or late finger on a tile of the same lane means that tile, though the box lies over the line just then.
            it.Priority = TileBase.Behind + 1;
        });
        box.bonusSprite = Icon(new Node("Icon", node) { LocalPosition = new Vector3(0, 2.4f, 0) }, LaneOrder.Tiles + 1);
        return box;
    }

    private static SpriteRenderer Icon(Node node, int order) => node.Add<SpriteRenderer>(it =>
    {
        it.Sprite = Art.Sprite("tiles/box-icon");
        it.Order = order;
    });
}
