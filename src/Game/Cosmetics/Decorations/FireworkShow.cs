using System.Collections;
using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>One firework after another, each at another place and of another size.</summary>
public sealed class FireworkShow : Component
{
    private const float minScale = 0.6f, maxScale = 1.3f;

    private static readonly Tint[] colours = [Tint.FromRgb(0xFFC84A), Tint.FromRgb(0xFF7AD9), Tint.FromRgb(0x62E0FF), Tint.FromRgb(0x54EBB5), Tint.FromRgb(0xB9A6FF)];

    private Vector2 bottomLeft, topRight;
    private Particles pars = null!;
    private float shortest, longest;

    internal static void Build(Node node, DecorData data, int order) => node.Add<FireworkShow>(show =>
    {
        node.LocalPosition = default;
        (show.bottomLeft, show.topRight) = (ThemeDecorations.ToStage(data.area[0], data.area[1]), ThemeDecorations.ToStage(data.area[2], data.area[3]));
        (show.shortest, show.longest) = (data.every[0], data.every[^1]);
        show.pars = new Node("Sparks", node).Add<Particles>(sparks =>
        {
            sparks.Sprite = Art.Sprite("fx/dot");
            (sparks.Blend, sparks.Order, sparks.IsLocal, sparks.PlaysOnShow) = (Blend.Additive, order, true, false);
            (sparks.Limit, sparks.Duration, sparks.Bursts) = (56, 0.3f, [new ParticleBurst(0, 52)]);
            (sparks.Speed, sparks.Lifetime, sparks.Size, sparks.Gravity) = (new Between(0.7f, 4.2f), new Between(1, 1.9f), new Between(0.12f, 0.26f), new Vector2(0, -1.2f));
            sparks.SpeedOverLife = new Curve((0, 1), (1, 0.25f));
            sparks.AlphaOverLife = new Curve((0, 0.9f), (0.6f, 0.7f), (1, 0));
        });
    });

    protected override void Enabled() => ActiveEffect(shortest, longest);

    /// <param name="min">Seconds between two, at least.</param>
    /// <param name="max">Seconds between two, at most.</param>
    public void ActiveEffect(float min, float max) => Run(Cycle(min, max));

    private IEnumerator Cycle(float min, float max)
    {
        while (true)
        {
            yield return Wait.Seconds(Random.Shared.Between(min, max));
            pars.Node.LocalPosition = new Vector3(Random.Shared.Between(bottomLeft.X, topRight.X), Random.Shared.Between(bottomLeft.Y, topRight.Y), 0);
            pars.Node.LocalScale = new Vector2(Random.Shared.Between(minScale, maxScale));
            pars.Colour = colours[Random.Shared.Next(colours.Length)];
            pars.Play();
        }
    }
}
