using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>What moves in a place by itself. Some of it comes with the stars of the run.</summary>
public sealed class ThemeDecorations : Component
{
    private const int Order = LaneOrder.Stage + 20;
    private const float AppearSeconds = 1;

    private readonly List<(Node Node, int From)> decorations = [];

    internal static void Build(Node theme, List<DecorData> list, LookArt files) => theme.Add<ThemeDecorations>(it =>
    {
        for (var i = 0; i < list.Count; i++) it.decorations.Add((Make(theme, list[i], files, Order + i), list[i].from));
        it.Show(0);
    });

    protected override void Enabled() => this.Hear(MessageBusType.ActionPhaseBG, OnStars);

    private void OnStars(Message message)
    {
        if (message.data is int stars) Show(stars);
    }

    private void Show(int stars)
    {
        foreach (var (node, from) in decorations)
        {
            if (node.IsOn == stars >= from) continue;
            node.IsOn = stars >= from;
            // A picture comes softly; what lives by itself begins by itself.
            if (node.IsOn && node.Components.Count == 1 && node.Get<SpriteRenderer>() is { } picture)
            {
                var alpha = picture.Alpha;
                picture.Alpha = 0;
                picture.FadeTo(alpha, AppearSeconds);
            }
        }
    }

    /// <exception cref="InvalidDataException">There is no such kind.</exception>
    private static Node Make(Node theme, DecorData data, LookArt files, int order)
    {
        var node = new Node(data.kind, theme) { LocalPosition = new Vector3(ToStage(data.at[0], data.at[1]), 0) };
        switch (data.kind)
        {
            case "firework":
                FireworkShow.Build(node, data, order);
                break;
            case "spectrum":
                node.Add<SpectrumController>(it => it.Lay(data, order));
                break;
            case "riser":
                Picture(node, data, files, order);
                node.Add<RandomPosMove>(it => (it.bottomLeft, it.topRight, it.normalSpeed) = (ToStage(data.area[0], data.area[1]), ToStage(data.area[2], data.area[3]), data.every));
                break;
            case "cloud":
                var cloud = Picture(node, data, files, order);
                node.Add<CloudsMove>(it => (it.rend, it.speed, it.randomDelay) = (cloud, data.every[0], data.every[^1]));
                break;
            case "light":
                var light = Picture(node, data, files, order);
                node.Add<LightFade>(it => (it.rend, it.speedFade, it.delayFade) = (light, data.every[0], data.every[^1]));
                break;
            case "star":
                Picture(node, data, files, order);
                node.Add<starEffect>(it => (it.duration, it.scaleTo) = (data.every[0], node.LocalScale.X));
                break;
            case "wheel":
                Picture(node, data, files, order);
                node.Add<bl_Rotator>(it => it.Speed = 360 / data.every[0]);
                break;
            case "tree":
                Picture(node, data, files, order);
                node.Add<TreeAnimation>();
                break;
            case "picture":
                Picture(node, data, files, order);
                break;
            default:
                throw new InvalidDataException($"There is no decoration of the kind \"{data.kind}\"");
        }
        return node;
    }

    private static SpriteRenderer Picture(Node node, DecorData data, LookArt files, int order) => node.Add<SpriteRenderer>(it =>
    {
        it.Sprite = files.Sprite(data.art);
        (it.Order, it.Blend, it.Colour) = (order, data.add ? Blend.Additive : Blend.Normal, Tint.Parse(data.colour).WithAlpha(data.alpha));
        node.LocalScale = new Vector2(data.size[0], data.size[^1]) / it.Sprite.Size;
    });

    /// <summary>Pixels from the bottom left of the play field, as units from its middle.</summary>
    internal static Vector2 ToStage(float x, float y) => new((x - StageView.Width / 2f) / 100, (y - StageView.Height / 2f) / 100);
}
