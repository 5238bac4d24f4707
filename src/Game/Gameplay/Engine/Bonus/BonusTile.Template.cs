using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class BonusTile
{
    [Template(nameof(BonusTile))]
    private static void Build(Node node)
    {
        var tile = node.Add<BonusTile>();
        var glass = tile.sprite = new Node("Glass", node).Add<SpriteRenderer>(static it => it.Order = LaneOrder.Tiles);
        glass.Add<BoxCollider>();
        var icon = tile.iconSprite = new Node("Icon", node) { LocalPosition = new Vector3(0, 2.4f, 0) }
            .Add<SpriteRenderer>(static it => it.Order = LaneOrder.Tiles + 1);
        tile.typeState = node.Add<VisualState>().States("coin", "diamond")
            .Set<Sprite>(it => glass.Sprite = it, Art.Sprite("tiles/coin"), Art.Sprite("tiles/diamond"))
            .Set<Sprite>(it => icon.Sprite = it, Art.Sprite("tiles/coin-icon"), Art.Sprite("tiles/diamond-icon"));
        glass.Sprite = Art.Sprite("tiles/coin");
    }
}
