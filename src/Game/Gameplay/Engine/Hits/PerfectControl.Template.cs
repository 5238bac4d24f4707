using System.Numerics;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

public sealed partial class PerfectControl
{
    private static readonly string[] words = ["words/cool", "words/good", "words/great", "words/perfect"];

    /// <summary>The words over the lanes, and the line that lights up with them.</summary>
    /// <param name="view">Travels with the camera.</param>
    public static PerfectControl Build(Node view)
    {
        var node = new Node("Precision", view) { LocalPosition = new Vector3(0, 2.3f, 0) };
        var control = node.Add<PerfectControl>();
        Sprite[] sprites = [.. words.Select(Art.Sprite)];
        for (var i = 0; i < 4; i++) control.lstPerfect.Add(Label(new Node("Word", node), sprites));

        var line = new Node("Line", view) { LocalPosition = new Vector3(0, -4.8f, 0) };
        var centre = line.Add<LineCenterEffectOp2>();
        centre.perfectCtr = control;
        centre.animator = Shimmer(line);
        return control;
    }

    private static PerfectEffect Label(Node node, Sprite[] sprites)
    {
        var label = node.Add<PerfectEffect>();
        label.lstSprite = sprites;
        var picture = label.spriteImage = node.Add<SpriteRenderer>(static it =>
        {
            it.Order = LaneOrder.Tiles - 20;
            it.Alpha = 0;
        });
        // Each label stands in a node that the motion may move without losing the place.
        label.animator = node.Add<MotionPlayer>().AddMotion(new Motion("Show")
            .Track(static (it, size) => it.LocalScale = new Vector2(size), (0, 0.92f), (0.07f, 1.06f), (0.16f, 1), (0.46f, 1), (0.7f, 1))
            .Track(static (it, y) => it.LocalPosition = new Vector3(0, y, 0), (0, 0), (0.46f, 0), (0.7f, 0.4f))
            .Track((_, alpha) => picture.Alpha = alpha, (0, 1), (0.46f, 1), (0.7f, 0)));
        return label;
    }

    private static MotionPlayer Shimmer(Node line)
    {
        var light = line.Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("lanes/perfect-line");
            it.Blend = Blend.Additive;
            it.Order = LaneOrder.Line + 1;
            it.Alpha = 0;
        });
        return line.Add<MotionPlayer>().AddMotion(new Motion("Show")
            .Track((_, alpha) => light.Alpha = alpha, (0, 0.9f), (0.3f, 0))
            .Track(static (it, size) => it.LocalScale = new Vector2(1, size), (0, 2.2f), (0.3f, 1)));
    }
}
