using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class SlideTile
{
    /// <summary>As many as the longest paths of the shipped songs need.</summary>
    private const int Arrows = 9;

    [Template(nameof(SlideTile))]
    private static void Build(Node node)
    {
        var tile = node.Add<SlideTile>();
        tile.tileRenderer = Path("Path", "tiles/slide-body", 0, Tint.Parse("#62B0FF"), Tint.Parse("#A98BFF"));
        tile.feverColours = [Tint.Parse("#FF8AD0"), Tint.Parse("#C05CFF")];
        tile.tileRenderer.lineMesh.limitBottomY = 2.4f;
        tile.tileRenderer.lineMesh.limitTopY = 0.5f;
        tile.holdRenderer = Path("Fill", "tiles/slide-fill", 1, Tint.Parse("#E6F4FF"));

        tile.guide = new Node("Guide", node).Add<Ribbon>(static it =>
        {
            it.Sprite = Art.Sprite("tiles/slide-guide");
            it.StartWidth = it.EndWidth = 0.16f;
            it.TileLength = 0.64f;
            it.Order = LaneOrder.Tiles + 2;
        });
        tile.firstArrow = Hidden(node, "Head", "tiles/slide-head", 3);
        for (var i = 0; i < Arrows; i++)
        {
            var arrow = Hidden(node, "Arrow", "tiles/slide-arrow", 3);
            tile.arrows.Add(arrow);
            tile.particles.Add(new Node("Lit", arrow.Node).Add<Particles>(static it =>
            {
                it.Sprite = Art.Sprite("tiles/slide-arrow-lit");
                it.Order = LaneOrder.Tiles + 4;
                it.IsLocal = true;
                it.PlaysOnShow = false;
                it.Duration = 0.1f;
                it.Limit = 1;
                it.Bursts = [new ParticleBurst(0, 1)];
                it.Speed = 0;
                it.Size = 0.96f;
                it.Lifetime = 0.45f;
                it.SizeOverLife = new((0, 1), (1, 1.8f));
                it.AlphaOverLife = new((0, 1), (0.3f, 0.9f), (1, 0));
            }));
        }

        tile.holdEffect = new Node("Hold", node).Add<Particles>(static it =>
        {
            it.Sprite = Art.Sprite("fx/spark");
            it.Blend = Blend.Additive;
            it.Order = LaneOrder.Hits;
            it.PlaysOnShow = false;
            it.Loops = true;
            it.Rate = 36;
            it.Limit = 32;
            it.Shape = ParticleShape.Circle(0.6f);
            it.Speed = new Between(0.5f, 3);
            it.Size = new Between(0.15f, 0.45f);
            it.Lifetime = new Between(0.25f, 0.55f);
            it.SizeOverLife = new((0, 1), (1, 0));
            it.Colour = Tint.Parse("#E6F4FF");
            it.OtherColour = Tint.Parse("#62E0FF");
        });
        // Not added to what lies below it: on the white fill that would not be seen.
        tile.holdLight = Hidden(tile.holdEffect.Node, "Light", "tiles/slide-touch", 5);
        tile.scoreBonus = BonusScoreInLongTile.Build(node);

        SlideTileRenderer Path(string name, string art, int order, params Tint[] colours) => new Node(name, node).Add<SlideTileRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Order = LaneOrder.Tiles + order;
            it.lineMesh.pointColors = [.. colours];
            it.corner = 0.28f;
        });

        static SpriteRenderer Hidden(Node parent, string name, string art, int order)
        {
            var picture = parent.Picture(name, art, LaneOrder.Tiles + order);
            picture.IsOn = false;
            return picture;
        }
    }
}
