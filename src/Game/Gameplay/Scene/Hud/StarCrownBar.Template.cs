using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

public sealed partial class StarCrownBar
{
    private const float Width = 6.2f, Height = 0.28f;
    private const int Order = LaneOrder.Veil + 1;

    internal const float MarkScale = 0.667f;

    public static StarCrownBar Build(Node view, Vector2 place)
    {
        var node = new Node("StarBar", view) { LocalPosition = new Vector3(place, 0) };
        var slider = BuildSlider(node);
        return node.Add<StarCrownBar>(bar =>
        {
            bar.progressBar = slider;
            Furnish(bar, node);
        });
    }

    /// <summary>The bar alone; the marks of the three stars have their places on it.</summary>
    internal static SpriteSlider BuildSlider(Node node)
    {
        Sliced(node, "stars/bar", Order);
        var slider = node.Add<SpriteSlider>();
        slider.width = Width;
        slider.leastWidth = Height;
        slider.fill = Sliced(node, "stars/bar-fill", Order + 1);
        slider.head = new Node("Head", node);
        new Node("Light", slider.head).Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("stars/bar-head");
            it.Blend = Blend.Additive;
            it.Order = Order + 2;
        });
        return slider;
    }

    /// <summary>Where a star or a crown lies on the bar.</summary>
    internal static Vector3 PlaceOf(int mark) => new(Width * ((mark % 3 + 1) / 3f - 0.5f), 0, 0);

    private static void Furnish(StarCrownBar bar, Node node)
    {
        (bar.NormalStar, bar.ActiveStar) = (Art.Sprite("stars/star-off"), Art.Sprite("stars/star"));
        (bar.NormalCrown, bar.ActiveCrown) = (Art.Sprite("stars/crown-off"), Art.Sprite("stars/crown"));
        for (var i = 0; i < 6; i++)
        {
            bar.StarPoints.Add(new Node($"Mark{i + 1}", node) { LocalPosition = PlaceOf(i), LocalScale = new Vector2(MarkScale) }.Add<SpriteRenderer>(it =>
            {
                it.Sprite = i < 3 ? bar.NormalStar : bar.NormalCrown;
                it.Order = Order + 3;
            }));
        }
        bar.checkpointGO = new Node("Checkpoint", node) { LocalPosition = new Vector3(Width / 2 + 0.02f, 0.2f, 0), LocalScale = new Vector2(0.45f) };
        bar.checkpoints.Add(Templates.Create(nameof(CheckpointUI), bar.checkpointGO).Get<CheckpointUI>()!);
        bar.ReachStarEffect = Burst(node);
        bar.ReachCrownEffect = Burst(node);
    }

    private static SpriteRenderer Sliced(Node parent, string art, int order) => new Node(art, parent).Add<SpriteRenderer>(it =>
    {
        it.Sprite = Art.Sprite(art);
        it.Mode = SpriteMode.Sliced;
        it.Size = new Vector2(Width, Height);
        it.Order = order;
    });

    private static Particles Burst(Node parent) => new Node("Reached", parent) { IsOn = false }.Add<Particles>(static it =>
    {
        it.Sprites = [Art.Sprite("fx/spark"), Art.Sprite("fx/dot")];
        it.Blend = Blend.Additive;
        it.Order = Order + 4;
        it.IsLocal = true;
        it.PlaysOnShow = false;
        it.Bursts = [new ParticleBurst(0, 18)];
        it.Limit = 20;
        it.Shape = ParticleShape.Circle(0.15f);
        it.Speed = new Between(1, 3.4f);
        it.Size = new Between(0.14f, 0.4f);
        it.Lifetime = new Between(0.4f, 0.9f);
        it.Colour = Palette.Gold;
        it.OtherColour = Tint.FromRgb(0xFFF0BF);
        it.SpeedOverLife = new Curve((0, 1), (0.4f, 0.4f), (1, 0.1f));
        it.SizeOverLife = new Curve((0, 1), (1, 0));
    });
}
