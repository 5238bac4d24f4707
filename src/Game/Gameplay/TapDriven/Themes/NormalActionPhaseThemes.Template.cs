/*
 * Builds the DEFAULT theme under the given node: its painted place, the line's picture and four
 * particle drifts. Drift gives them a common setup and leaves their nodes off, so building the
 * theme shows none of them yet.
 */
using System.Numerics;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.TapDriven;

public sealed partial class NormalActionPhaseThemes
{
    private const float ScreenWidth = 10.8f, ScreenHeight = 19.2f;

    [Template("ThemesActionPhase/DEFAULT")]
    private static void Build(Node node)
    {
        var theme = node.Add<NormalActionPhaseThemes>();
        theme.place = Templates.Create("Themes/DEFAULT", node).Get<PaintedStage>();
        theme.perfectImg = node.Picture("PerfectLine", "lanes/perfect-line", LaneOrder.Line);
        // Heights count from the middle: bubbles rise from -9.6, the lower edge, and the others
        // fall from 9.6.
        theme.bubbles = Drift(node, "Bubbles", "fx/bokeh", from: -ScreenHeight / 2, direction: 90, rate: 3, Palette.Aqua);
        theme.winter = Drift(node, "Flakes", "fx/dot", from: ScreenHeight / 2, direction: -90, rate: 6, Palette.Ice);
        // The densest drift: 9 a second, living up to 10 seconds, makes about 90 at once, just
        // under the limit of 100 set in Drift.
        theme.snow = Drift(node, "Snow", "fx/dot", from: ScreenHeight / 2, direction: -90, rate: 9, Tint.White);
        theme.starFly = Drift(node, "Stars", "fx/spark", from: ScreenHeight / 2, direction: -120, rate: 2.5f, Palette.Gold);
        // Has to come after Drift, which sets the slower 1.2 to 2.4.
        theme.starFly.Speed = new Between(5, 8);
    }

    /// <summary>Few and pale, so that nobody takes them for something to play.</summary>
    private static Particles Drift(Node theme, string name, string art, float from, float direction, float rate, Tint colour) =>
        new Node(name, theme) { LocalPosition = new Vector3(0, from, 0), IsOn = false }.Add<Particles>(it =>
        {
            it.Sprite = Art.Sprite(art);
            (it.Blend, it.Order, it.IsLocal) = (Blend.Additive, LaneOrder.Lanes, true);
            (it.Loops, it.Rate, it.Limit) = (true, rate, 100);
            it.Shape = ParticleShape.Box(ScreenWidth, 0.5f) with { Direction = direction, Spread = 20 };
            (it.Speed, it.Lifetime, it.Size) = (new Between(1.2f, 2.4f), new Between(7, 10), new Between(0.1f, 0.3f));
            it.Colour = colour;
            // A particle living 10 seconds fades in during the first and out during the last two,
            // and is never more than half opaque.
            it.AlphaOverLife = new Curve((0, 0), (0.1f, 0.5f), (0.8f, 0.35f), (1, 0));
        });
}
