using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class StarCrown3DController
{
    private static readonly Tint gold = Tint.FromRgb(0xFFC84A), pale = Tint.FromRgb(0xFFF0BF);

    /// <param name="view">Travels with the camera.</param>
    public static StarCrown3DController Build(Node view)
    {
        var node = new Node("StarFlight", view) { LocalPosition = new Vector3(0, 4.4f, 0) };
        var flight = node.Add<StarCrown3DController>();
        flight.star = Flying(node, "stars/star-large");
        flight.crown = Flying(node, "stars/crown-large");
        // It comes fast and settles; it leaves slowly and arrives with speed.
        flight.rotate = new Curve((0, 0), (0.35f, 0.75f), (0.7f, 1.03f), (1, 1));
        flight.jump = new Curve((0, 0), (0.5f, 0.22f), (1, 1));
        flight.TIME_DELAY_JUMP1 = 0.2f;
        flight.TIME_ANIM = 0.5f;
        // The marks of the bar at the top of the screen; an interface with a bar of its own puts its marks here.
        for (var i = 0; i < 6; i++)
            flight.listTargetSprite.Add(new Node($"Place{i + 1}", view) { LocalPosition = new Vector3(-3.1f + 6.2f * (i % 3 + 1) / 3, 8.6f, 0) });

        flight.effect = new Node("Burst", node) { IsOn = false }.Add<Particles>(static it =>
        {
            it.Sprites = [Art.Sprite("fx/spark"), Art.Sprite("fx/dot")];
            it.Blend = Blend.Additive;
            it.Order = LaneOrder.Veil + 12;
            it.IsLocal = true;
            it.PlaysOnShow = false;
            it.Bursts = [new ParticleBurst(0, 44), new ParticleBurst(0.08f, 20)];
            it.Limit = 80;
            it.Shape = ParticleShape.Circle(1.2f);
            it.Speed = new Between(3, 11);
            it.Size = new Between(0.25f, 0.85f);
            it.Lifetime = new Between(0.6f, 1.25f);
            it.Spin = new Between(-180, 180);
            it.Gravity = new Vector2(0, -3);
            it.Colour = gold;
            it.OtherColour = pale;
            it.SpeedOverLife = new Curve((0, 1), (0.3f, 0.4f), (1, 0.12f));
            it.SizeOverLife = new Curve((0, 0.6f), (0.2f, 1), (1, 0));
        });
        return flight;
    }

    /// <summary>The picture turns; the rays behind it stay.</summary>
    private static SpinningPicture Flying(Node parent, string art)
    {
        var node = new Node(art, parent) { IsOn = false };
        var picture = node.Add<SpinningPicture>();
        // So large a light covers in place of adding up: in a paler gold it looks the same and takes a fraction of the time.
        Picture("fx/glow", node, 1.6f, LaneOrder.Veil + 10, pale.WithAlpha(0.5f), Blend.Normal);
        var rays = Picture("fx/burst", node, 1.05f, LaneOrder.Veil + 11, gold.WithAlpha(0.5f), Blend.Additive);
        rays.Add<TurningRays>();
        picture.face = new Node("Face", node);
        new Node("Picture", picture.face) { LocalScale = new Vector2(0.8f) }.Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Order = LaneOrder.Veil + 13;
        });
        return picture;
    }

    private static SpriteRenderer Picture(string art, Node parent, float scale, int order, Tint colour, Blend blend) =>
        new Node(art, parent) { LocalScale = new Vector2(scale) }.Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Blend = blend;
            it.Colour = colour;
            it.Order = order;
        });
}
