using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>Marks the empty place that was tapped, as high as the note that should have been.</summary>
public sealed class NoteDieOp4 : NoteDie
{
    private const int SIZE_IMG_TOP_BOT = 150, Short = 480;
    private const float Fitted = 1.01f, End = SIZE_IMG_TOP_BOT / 200f;

    /// <summary>The ends of a high mark.</summary>
    public Node? top, bot;

    /// <summary>Where the upper end goes.</summary>
    public Node? posTop;

    /// <summary>The whole of a short one.</summary>
    public SpriteRenderer? noteSimple;

    [Template(nameof(NoteDieOp4))]
    private static void Build(Node node)
    {
        var mark = node.Add<NoteDieOp4>();
        var look = new Node("Look", node) { LocalPosition = new Vector3(NoteLook.LanePixels / 2, 0, 0), LocalScale = Vector2.One / NoteLook.PixelScale };
        mark.noteSimple = look.Picture("Short", "tiles/lose", LaneOrder.Tiles + 5);

        // A hundred steps of scale are one tile's height.
        var middle = new Node("High", look) { LocalPosition = new Vector3(0, End, 0), LocalScale = new Vector2(1, 0.01f) };
        mark.sprite = middle.Picture("Middle", "tiles/lose", LaneOrder.Tiles + 5);
        mark.posTop = new Node("Top", mark.sprite.Node) { LocalPosition = new Vector3(0, Short / 100f, 0) };
        (mark.top, mark.bot) = (EndOf(look), EndOf(look));
    }

    private static Node EndOf(Node look)
    {
        var end = look.Picture("End", "tiles/lose", LaneOrder.Tiles + 5).Node;
        end.LocalScale = new Vector2(1, End * 100 / Short);
        return end;
    }

    public override void Setup(float height)
    {
        LogV2.Log($"Setup die: {height}");
        var isHigh = height > Short;
        if (noteSimple != null) noteSimple.Node.IsOn = !isHigh;
        if (top != null) top.IsOn = isHigh;
        if (bot != null) bot.IsOn = isHigh;
        if (sprite == null) return;
        sprite.Node.IsOn = isHigh;
        if (!isHigh) return;
        sprite.Node.LocalScale = sprite.Node.LocalScale with { Y = (int)((height - SIZE_IMG_TOP_BOT) / Short * 100 / Fitted) };
        if (top != null && posTop != null) top.Position = posTop.Position;
    }

    public override void FadeOut(float wait, float duration)
    {
        base.FadeOut(wait, duration);
        noteSimple?.FadeTo(0, duration).Delay(wait);
    }
}
