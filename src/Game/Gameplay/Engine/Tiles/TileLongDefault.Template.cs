using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class TileLongDefault
{
    [Template(nameof(TileLongDefault))]
    private static void Build(Node node)
    {
        var tile = node.Add<TileLongDefault>();
        tile.sprite = Part(node, "Head", "tiles/long-body", 0);
        tile.sprite.Add<BoxCollider>();
        tile.spriteLong = Part(node, "Body", "tiles/long-body", 0);
        tile.spriteLong.Add<BoxCollider>().Size = new Vector2(2.34f, 4.8f);
        tile.spriteGradient = tile.spriteLong.Add<SpriteGradient>();
        tile.spriteGradient.colorInfos =
        [
            new() { name = SpriteGradient.DEFAULT, colors = [Tint.Parse("#8CC4FF"), Tint.Parse("#8E7BFF")], holdColor = Tint.Clear },
        ];
        tile.spriteLongSkin = Part(node, "Skin", "tiles/long-skin", 0);
        tile.spriteHold = Part(node, "Hold", "tiles/long-hold", 1);
        tile.spriteHold.Add<AlphaGradient>();
        tile.feverSprite = Part(node, "Fever", "tiles/long-fever", 1);
        tile.feverSprite.Add<AlphaGradient>();
        tile.feverSprite.IsOn = false;
        tile.spriteEffect = Part(node, "Fill", "tiles/long-fill", 3);
        tile.spriteLine = Part(node, "Line", "tiles/long-line", 2);
        tile.spriteLine.Size = new Vector2(0.12f, 1.2f);
        tile.spriteCircle = Part(node, "Circle", "tiles/long-circle", 2);

        tile.blinkEffect = new Node("Glow", node);
        var glow = Light(tile.blinkEffect, "tiles/long-glow", 0.5f);
        tile.blinks = [glow];
        tile.effectTouch = new Node("Touch", node);
        Light(tile.effectTouch, "tiles/long-touch", 1 / MarkerSize);

        tile.perfectColor = Tint.Parse("#E6F4FF");
        tile.nonPerfectColor = Tint.Parse("#C9BCFF");
        tile.scoreBonus = BonusScoreInLongTile.Build(node);
    }

    private static SpriteRenderer Part(Node tile, string name, string art, int order)
    {
        var part = tile.Picture(name, art, LaneOrder.Tiles + order);
        if (part.Sprite!.Border != default) part.Mode = SpriteMode.Sliced;
        return part;
    }

    private static SpriteRenderer Light(Node node, string art, float size) => new Node("Light", node) { LocalScale = new Vector2(size) }.Add<SpriteRenderer>(it =>
    {
        it.Sprite = Art.Sprite(art);
        it.Blend = Blend.Additive;
        it.Alpha = 0.65f;
        it.Order = LaneOrder.Line + 1;
    });
}
