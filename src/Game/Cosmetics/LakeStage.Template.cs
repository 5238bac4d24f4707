using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Cosmetics;

public sealed partial class LakeStage
{
    /// <summary>Stands below the camera and travels with it; a unit is 100 pixels of the play field.</summary>
    [Template("Themes/DEFAULT")]
    private static void Build(Node node)
    {
        var stage = node.Add<LakeStage>(it =>
        {
            it.moodChangeBgs = [.. StageMood.All.Select(static mood => mood.Sky)];
            it.view = new StageView(node, LaneOrder.Stage + StageView.Lights);
            it.before = new StageView(node, LaneOrder.Stage);
            it.line = new Node("Line", node);
            // One set of tiles ships, and the song's title needs to leave no room for a choice.
            it.canSwitchTileSet = false;
        });
        new Node("Light", stage.line).Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("lanes/perfect-line");
            it.Order = LaneOrder.Line;
        });
        new Node("Fireflies", node) { LocalPosition = new Vector3(0, -1, 0) }.Add<Particles>(Fly);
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
