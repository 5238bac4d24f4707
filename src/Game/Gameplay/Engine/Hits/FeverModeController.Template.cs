using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class FeverModeController
{
    /// <summary>Light that streams up along the lanes, and slow sparks between.</summary>
    /// <param name="view">Travels with the camera.</param>
    public static FeverModeController Build(Node node, Node view)
    {
        var fever = node.Add<FeverModeController>();
        fever.bgParticles = [Stream(new Node("FeverStreaks", view)), Embers(new Node("FeverEmbers", view))];
        FeverGlow.Build(view);
        return fever;
    }

    private static Particles Stream(Node node)
    {
        node.LocalPosition = new Vector3(0, -10, 0);
        return node.Add<Particles>(static it =>
        {
            it.Sprite = Art.Sprite("fx/streak");
            it.Rate = 40;
            it.Limit = 70;
            it.Shape = ParticleShape.Box(10.4f, 1) with { Direction = 90 };
            it.Speed = new Between(9, 18);
            it.Size = new Between(0.14f, 0.42f);
            it.Lifetime = new Between(1.1f, 1.7f);
            it.AlphaOverLife = new Curve((0, 0), (0.15f, 0.85f), (0.6f, 0.55f), (1, 0));
            Shine(it);
        });
    }

    private static Particles Embers(Node node) => node.Add<Particles>(static it =>
    {
        it.Sprites = [Art.Sprite("fx/bokeh"), Art.Sprite("fx/spark")];
        it.Rate = 16;
        it.Limit = 50;
        it.Shape = ParticleShape.Box(10.4f, 17) with { Direction = 90, Spread = 50 };
        it.Speed = new Between(0.4f, 1.6f);
        it.Size = new Between(0.25f, 0.8f);
        it.Spin = new Between(-40, 40);
        it.Lifetime = new Between(1.6f, 3);
        it.SizeOverLife = new Curve((0, 0.4f), (0.3f, 1), (1, 0.7f));
        it.AlphaOverLife = new Curve((0, 0), (0.25f, 0.8f), (1, 0));
        Shine(it);
    });

    private static void Shine(Particles it)
    {
        it.Blend = Blend.Additive;
        it.Order = LaneOrder.Flash + 10;
        it.IsLocal = it.Loops = true;
        it.PlaysOnShow = false;
        it.Colour = Tint.FromRgb(0xFF7AD9);
        it.OtherColour = Tint.FromRgb(0xB9A6FF);
    }
}
