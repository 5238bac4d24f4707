using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

public sealed partial class EffectCoin
{
    private const float Apart = 0.36f, Size = 0.4f;

    /// <summary>A coin with its number to the left: "+25".</summary>
    [Template(nameof(EffectCoin))]
    private static void Build(Node node)
    {
        var effect = node.Add<EffectCoin>();
        var body = new Node("Body", node);
        var coin = Picture("Coin", 0, 0.4f);
        coin.Sprite = Art.Sprite("tiles/coin-icon");
        effect.phase_1 = DigitRow.Sprites();
        effect.addSprite = Art.Sprite("digits/plus");
        for (var i = 0; i <= effect.numSplit.Count; i++) effect.mainRendr.Add(Picture($"Cell{i}", -0.55f - i * Apart, Size));
        effect.anm = node.Add<MotionPlayer>().AddMotion(HitWords.Spring(body, [coin, .. effect.mainRendr], 0.8f));

        SpriteRenderer Picture(string name, float x, float size) =>
            new Node(name, body) { LocalPosition = new Vector3(x, 0, 0), LocalScale = new Vector2(size) }.Add<SpriteRenderer>(static it =>
            {
                it.Order = LaneOrder.Veil + 20;
                it.Alpha = 0;
            });
    }
}
