using System.Numerics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Cosmetics;

public sealed partial class PaintedStage
{
    /// <summary>Where the line is, unless an engine moves it.</summary>
    private const float UsualLine = -4.8f;

    /// <summary>Stands below the camera and travels with it; a unit is 100 pixels of the play field.</summary>
    [Template("Themes/DEFAULT")]
    private static void BuildLake(Node node)
    {
        Build(node, LakeMood.All);
        new Node("Fireflies", node) { LocalPosition = new Vector3(0, -1, 0) }.Add<Particles>(Fly);
    }

    internal static void Build(Node node, StageMood[] moods)
    {
        var stage = node.Add<PaintedStage>(it =>
        {
            (it.moods, it.mood) = (moods, moods[0]);
            // The wave has the place between the two.
            it.view = new StageView(node, LaneOrder.Stage + StageView.Lights + 1);
            it.before = new StageView(node, LaneOrder.Stage);
            it.wave = new Node("Wave", node).Add<StageWave>(static wave => (wave.Order, wave.IsOn) = (LaneOrder.Stage + StageView.Lights, false));
            it.line = new Node("Line", node) { LocalPosition = new Vector3(0, UsualLine, 0) };
            // Tiles are chosen in the shop, and the song's title needs to leave no room for a choice.
            it.canSwitchTileSet = false;
        });
        stage.LineLight = new Node("Light", stage.line).Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("lanes/perfect-line");
            it.Order = LaneOrder.Line;
        });
        node.Add<SliceAnim>(phases => phases.theme = stage);
    }

    /// <summary>Slow, small and few, so that nobody takes them for something to play.</summary>
    private static void Fly(Particles it)
    {
        it.Sprite = Art.Sprite("fx/dot");
        (it.Blend, it.Order, it.IsLocal) = (Blend.Additive, LaneOrder.Lanes, true);
        (it.Loops, it.Rate, it.Limit) = (true, 2.2f, 16);
        it.Shape = ParticleShape.Box(10.4f, 12) with { Direction = 90, Spread = 140 };
        (it.Speed, it.Lifetime, it.Size) = (new Between(0.1f, 0.45f), new Between(4, 7), new Between(0.05f, 0.13f));
        it.Colour = Palette.Lilac;
        it.OtherColour = Palette.Ice;
        it.AlphaOverLife = new Curve((0, 0), (0.3f, 0.7f), (0.5f, 0.35f), (0.7f, 0.7f), (1, 0));
    }
}
