using System.Numerics;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public partial class TileShort
{
    [Template(nameof(TileShort))]
    private static void Build(Node node)
    {
        var tile = node.Add<TileShort>();
        tile.sprite = node.Picture("Sprite", "tiles/short", LaneOrder.Tiles);
        tile.sprite.Add<BoxCollider>();
        tile.feverSprite = node.Picture("Fever", "tiles/short-fever", LaneOrder.Tiles);
        tile.feverSprite.IsOn = false;

        // Carries the portrait of a friend whose score is near.
        tile.avtRer = new Node("Mark", node) { LocalPosition = new Vector3(0, 2.4f, 0) }.Add<SpriteRenderer>();
        tile.avtRer.Order = LaneOrder.Tiles + 1;
        tile.avtRer.IsOn = false;
    }
}
