using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Cosmetics;

public sealed partial class LakeStage
{
    private const float LaneWidth = 2.45f;

    /// <summary>Stands below the camera and travels with it; a unit is 100 pixels of the play field.</summary>
    [Template("Themes/DEFAULT")]
    private static void Build(Node node)
    {
        var stage = node.Add<LakeStage>();
        stage.moodChangeBgs = [.. StageMood.All.Select(static mood => mood.Sky)];
        for (var i = 0; i < 2; i++)
        {
            // The newer one lies over the older and fades in.
            stage.skies[i] = Picture(node, null, LaneOrder.Stage + 1 - i);
            stage.lands[i] = Picture(node, null, LaneOrder.Stage + 11 - i);
        }
        stage.stars = Light(node, "stage/stars", LaneOrder.Stage + 4);
        stage.far = Light(node, "stage/aurora-2", LaneOrder.Stage + 5);
        stage.near = Light(node, "stage/aurora-1", LaneOrder.Stage + 6);
        stage.beams = Light(node, "stage/beams", LaneOrder.Stage + 12);
        stage.deeps.Add(Picture(node, "stage/shade", LaneOrder.Stage + 13));
        stage.streaks = Streaks(node);
        BuildLanes(node, stage);
        node.Add<SliceAnim>(phases => phases.theme = stage);
    }

    private static void BuildLanes(Node node, LakeStage stage)
    {
        var board = Picture(node, "lanes/board", LaneOrder.Lanes);
        (board.Mode, board.Size) = (SpriteMode.Sliced, new Vector2(9.8f, 19.2f));
        stage.deeps.Add(board);
        stage.line = new Node("Line", node);
        for (var lane = 0; lane < GamePlayCore.MAX_LANE; lane++)
            Picture(stage.line, "lanes/pad", LaneOrder.Lanes + 1, (lane - 1.5f) * LaneWidth);
        for (var i = -1; i <= 1; i++) Picture(node, "lanes/divider", LaneOrder.Lanes + 2, i * LaneWidth);
        Picture(node, "lanes/edge", LaneOrder.Lanes + 3, -2 * LaneWidth);
        Picture(node, "lanes/edge", LaneOrder.Lanes + 3, 2 * LaneWidth);
        Picture(stage.line, "lanes/perfect-line", LaneOrder.Line);
        stage.deeps.Add(Picture(node, "lanes/veil", LaneOrder.Veil, 0, 9.6f));
    }

    private static SpriteRenderer Picture(Node parent, string? art, int order, float x = 0, float y = 0)
    {
        var picture = new Node(art ?? "Mood", parent) { LocalPosition = new Vector3(x, y, 0) }.Add<SpriteRenderer>();
        picture.Sprite = art == null ? null : Art.Sprite(art);
        picture.Order = order;
        return picture;
    }

    private static SpriteRenderer Light(Node parent, string art, int order)
    {
        var light = Picture(parent, art, order);
        light.Blend = Blend.Additive;
        return light;
    }

    /// <summary>Rains upwards while fever lasts.</summary>
    private static Particles Streaks(Node parent)
    {
        var rain = new Node("Streaks", parent) { LocalPosition = new Vector3(0, -9, 0), IsOn = false }.Add<Particles>();
        rain.Sprite = Art.Sprite("fx/streak");
        (rain.Blend, rain.Order, rain.IsLocal) = (Blend.Additive, LaneOrder.Lanes + 10, true);
        (rain.Loops, rain.Rate, rain.Limit) = (true, 26, 60);
        rain.Shape = ParticleShape.Box(10, 1) with { Direction = 90 };
        (rain.Speed, rain.Lifetime, rain.Size) = (new Between(9, 16), new Between(0.9f, 1.6f), new Between(0.12f, 0.24f));
        rain.Colour = feverLight.WithAlpha(0.7f);
        rain.AlphaOverLife = new Curve((0, 0), (0.2f, 1), (1, 0));
        return rain;
    }
}
