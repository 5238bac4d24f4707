using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class SkipTileEffect
{
    [Template(nameof(SkipTileEffect))]
    private static void Build(Node node)
    {
        var effect = node.Add<SkipTileEffect>();
        effect.tilesParent = new Node("Stream", node);
        effect.startPosition = new Node("Start", node);
        effect.particleEffect = new Node("Streaks", node) { LocalPosition = new Vector3(0, 12, 0), IsOn = false };
        effect.particleEffect.Add<Particles>(static it =>
        {
            it.Sprite = Art.Sprite("fx/streak");
            it.Blend = Blend.Additive;
            it.Order = LaneOrder.Tiles + 9;
            it.IsLocal = true;
            it.Loops = true;
            it.Rate = 60;
            it.Limit = 60;
            it.Shape = ParticleShape.Box(10.8f, 2) with { Direction = -90 };
            it.Speed = new Between(30, 55);
            it.Size = new Between(0.2f, 0.5f);
            it.Lifetime = 0.8f;
            it.Colour = Tint.Parse("#B9A6FF");
            it.OtherColour = Tint.Parse("#62E0FF");
            it.AlphaOverLife = new Curve((0, 0), (0.2f, 0.9f), (1, 0.4f));
        });
    }
}
