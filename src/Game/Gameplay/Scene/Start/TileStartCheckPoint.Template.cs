using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

public partial class TileStartCheckPoint
{
    private const int MostDigits = 4;

    /// <summary>The gold over the tile set's own picture.</summary>
    public SpriteRenderer gold = null!;
    public Image badge = null!;
    public Node price = null!;

    [Template(nameof(TileStartCheckPoint))]
    private static void Build(Node node)
    {
        var tile = BuildTile<TileStartCheckPoint>(node);
        tile.gold = new Node("Gold", node).Add<SpriteRenderer>();
        (tile.gold.Sprite, tile.gold.Order) = (Art.Sprite("tiles/start-checkpoint"), LaneOrder.Tiles);

        var canvas = tile.UI!.Box;
        tile.textStart = AddCaption(canvas, "Start.Continue");
        tile.textStart.Colour = Palette.TextOnGold;
        tile.textStart.Box.Position += new System.Numerics.Vector2(0, 16);
        tile.badge = canvas.AddBox("Badge").PlaceMiddle(Anchor.Bottom, 0, 48, 196, 76).AddArt("tiles/checkpoint-3");

        tile.price = new Node("Price", node) { IsOn = false };
        tile.numbersSource = DigitRow.Digits();
        tile.numberViews = new SpriteRenderer[MostDigits];
        for (var i = 0; i < MostDigits; i++)
        {
            var digit = new Node($"Digit{i}", tile.price) { LocalPosition = new(0.42f * i - 0.42f, 2, 0), LocalScale = new(0.5f) };
            tile.numberViews[i] = digit.Add<SpriteRenderer>(view => view.Order = LaneOrder.Tiles + 2);
        }
        node.Add<VisualState>();
        tile.starState = tile.badge.Node.Add<VisualState>();
    }

    /// <summary>Looks belong to the tile that shows them, so every copy makes its own.</summary>
    protected override void Created()
    {
        visualState = Get<VisualState>();
        visualState?.States(STATE_FREE, "diamond1", "diamond2", "diamond3", "diamond4").Show(price, false, true, true, true, true);
        starState?.States("3", "5", "6").Set(art => badge.Sprite = Art.Sprite(art), "tiles/checkpoint-3", "tiles/checkpoint-5", "tiles/checkpoint-6");
    }
}
