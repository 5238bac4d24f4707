using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public partial class TileShort
{
    [Template(nameof(TileShort))]
    private static void Build(Node node)
    {
        var tile = node.Add<TileShort>();
        tile.sprite = new Node("Sprite", node).Add<SpriteRenderer>();
        tile.sprite.Sprite = Art.Sprite("tiles/short");
        tile.sprite.Order = LaneOrder.Tiles;
        tile.sprite.Add<BoxCollider>();
        tile.feverSprite = new Node("Fever", node).Add<SpriteRenderer>();
        tile.feverSprite.Sprite = Art.Sprite("tiles/short-fever");
        tile.feverSprite.Order = LaneOrder.Tiles;
        tile.feverSprite.IsOn = false;

        // Carries the portrait of a friend whose score is near.
        tile.avtRer = new Node("Mark", node) { LocalPosition = new Vector3(0, 2.4f, 0) }.Add<SpriteRenderer>();
        tile.avtRer.Order = LaneOrder.Tiles + 1;
        tile.avtRer.IsOn = false;
    }
}
