using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>Builds the words that a hit calls up: they spring open, stay a moment and rise away.</summary>
internal static class HitWords
{
    public const string Show = "Show";

    /// <summary>Words lie behind the tiles: what is to be played is never covered.</summary>
    private const int Behind = LaneOrder.Tiles - 20;

    /// <summary>Small enough to leave the tiles around it in sight.</summary>
    private const float Size = 0.86f;

    /// <summary>Above the middle of the screen, where the eye is while it reads the coming tiles.</summary>
    private static readonly Vector3 place = new(0, 2.3f, 0);

    /// <param name="hold">Seconds that it stays.</param>
    public static T Build<T>(Node parent, string art, bool withStreak = false, float hold = 0.3f) where T : EffectWord, new()
    {
        var node = new Node(art, parent) { LocalPosition = place, IsOn = false };
        var body = new Node("Body", node);
        var word = new Node("Word", body).Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Order = Behind;
        });
        var effect = node.Add<T>();
        var drawn = new List<SpriteRenderer> { word };
        if (withStreak)
        {
            effect.perShow = PerfectContinuity.Build(body, Behind + 2, -1.28f);
            drawn.AddRange(effect.perShow.mainRendr);
        }
        effect.anm = node.Add<MotionPlayer>().AddMotion(Spring(body, drawn, hold, effect.perShow?.plate));
        return effect;
    }

    /// <summary>Springs open at full strength, so that quick hits don't make it flicker, holds and rises away.</summary>
    /// <param name="plate">Stays half transparent.</param>
    public static Motion Spring(Node body, List<SpriteRenderer> drawn, float hold, SpriteRenderer? plate = null)
    {
        const float open = 0.16f, leave = 0.22f;
        var end = open + hold + leave;
        return new Motion(Show)
            .Track((_, size) => body.LocalScale = new Vector2(Size * size), (0, 0.92f), (0.07f, 1.06f), (open, 1), (open + hold, 1), (end, 0.96f))
            .Track((_, rise) => body.LocalPosition = new Vector3(0, rise, 0), (0, 0), (open + hold, 0), (end, 0.4f))
            .Track((_, alpha) =>
            {
                foreach (var picture in drawn) picture.Alpha = alpha;
                if (plate != null) plate.Alpha = 0.5f * alpha;
            }, (0, 1), (open + hold, 1), (end, 0));
    }
}
