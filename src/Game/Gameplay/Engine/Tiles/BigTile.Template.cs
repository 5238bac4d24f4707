using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class BigTile
{
    private const float Middle = 3.6f;

    [Template(nameof(BigTile))]
    private static void Build(Node node)
    {
        var tile = node.Add<BigTile>();
        tile.content = new Node("Content", node);
        tile.sprite = tile.content.Picture("Sprite", "tiles/big", LaneOrder.Tiles);
        tile.sprite.Add<BoxCollider>();
        tile.feverSprite = tile.content.Picture("Fever", "tiles/big-fever", LaneOrder.Tiles);
        tile.feverSprite.IsOn = false;
        tile.feverBase = tile.content.Picture("FeverBase", "tiles/big-fever", LaneOrder.Tiles - 1);
        tile.feverBase.IsOn = false;
        tile.fillSprite = tile.content.Picture("Fill", "tiles/big-fill", LaneOrder.Tiles + 1);
        tile.fillSprite.Mode = SpriteMode.Sliced;
        tile.countdownSprite = tile.content.Picture("Arc", "tiles/big-arc", LaneOrder.Tiles + 2);
        tile.countdownSprite.Node.LocalPosition = new Vector3(0, Middle, 0);
        // The line would cut through the number.
        tile.textTapCount = TapCount.Build(tile.content, LaneOrder.Line + 3);
        tile.textTapCount.Node.LocalPosition = new Vector3(0, Middle, 0);
        tile.textTapCount.Node.LocalScale = new Vector2(150 / 92f);
        tile.particle = new Node("Sparks", node) { LocalPosition = new Vector3(0, Middle, 0) }.Add<Particles>(static it =>
        {
            it.Sprite = Art.Sprite("fx/spark");
            it.Blend = Blend.Additive;
            it.Order = LaneOrder.Hits;
            it.PlaysOnShow = false;
            it.Duration = 0.1f;
            it.Limit = 64;
            it.Bursts = [new ParticleBurst(0, 18)];
            it.Shape = ParticleShape.Ring(1.2f);
            it.Speed = new Between(3, 8);
            it.SpeedOverLife = new((0, 1), (1, 0.1f));
            it.Size = new Between(0.25f, 0.6f);
            it.Lifetime = new Between(0.3f, 0.6f);
            it.Colour = Tint.Parse("#FFF0BF");
            it.OtherColour = Tint.Parse("#62E0FF");
            it.SizeOverLife = new((0, 1), (1, 0));
        });
    }
}
