using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>What all kinds of tile do with their pictures.</summary>
public static class TileSprites
{
    /// <summary>A new node with a picture on it.</summary>
    public static SpriteRenderer Picture(this Node parent, string name, string art, int order) => new Node(name, parent).Add<SpriteRenderer>(it =>
    {
        it.Sprite = Art.Sprite(art);
        it.Order = order;
    });

    /// <summary>
    /// Makes a picture this large in the world. One that may be stretched at its middle gets a new size, any other a new scale.
    /// </summary>
    /// <param name="keepsShape">The picture is as wide as asked and as high as it then has to be.</param>
    public static void Fit(this SpriteRenderer renderer, float width, float height, bool keepsShape = false)
    {
        var node = renderer.Node;
        var above = node.Parent?.WorldScale ?? Vector2.One;
        if (renderer.Mode != SpriteMode.Simple)
        {
            var scale = node.WorldScale;
            if (scale.X != 0 && scale.Y != 0) renderer.Size = new Vector2(width / scale.X, height / scale.Y);
            return;
        }
        var own = renderer.Size * above;
        if (own.X == 0 || own.Y == 0) return;
        var wide = width / own.X;
        node.LocalScale = new Vector2(wide, keepsShape ? wide : height / own.Y);
    }

    /// <summary>Three short blinks.</summary>
    public static void Blink(this SpriteRenderer renderer)
    {
        Tween.Number(1, 0.1f, 0.2f, alpha => renderer.Alpha = alpha, renderer).Loop(3).OnDone(() => renderer.Alpha = 1);
    }
}
