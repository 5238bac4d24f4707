using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A held note of three parts, whose middle is stretched between a foot and a head.</summary>
public class BLUESKY_multi_note : NoteMultiSyncOp3
{
    private const int Ends = 180;
    private const float HeldShorter = 10, EffectAbove = 110;

    private static readonly Sprite plain = new(Picture.FromPixels(1, 1, [255, 255, 255, 255])) { PixelsPerUnit = 1, Pivot = new Vector2(0.5f, 0) };

    public float sizeMidtile = 3, sizeTopBot = 90;

    // The middle is drawn three pixels high, the ends ninety.
    public Node? middle, top, heldMiddle, heldTop;

    [Template(nameof(BLUESKY_multi_note))]
    private static void Build(Node node)
    {
        var note = node.Add<BLUESKY_multi_note>();
        NoteLook.Hold(note, "tiles/long-skin-aqua");
        // Its own parts take the place of the body and of the light.
        note.spriteRenderer.Size = note.tail!.Size = Vector2.Zero;
        (note.middle, note.top) = note.AddParts(node, Tint.FromRgb(0x6CC4F4), LaneOrder.Tiles);
        note.active!.SetParent(node);
        (note.heldMiddle, note.heldTop) = note.AddParts(note.active, Palette.Ice, LaneOrder.Tiles + 1);
        note.touchKeepEffect = new Node("Glow", note.active);
    }

    public override void SetUpTileUI(float scale) => Stretch(middle, top, (height * scale - Ends) / sizeMidtile);

    public override void ActiveTouchUI(float heightActive)
    {
        Stretch(heldMiddle, heldTop, Math.Max(0, (heightActive - Ends) / sizeMidtile - HeldShorter / Field.Scale));
        if (touchKeepEffect != null && heldTop != null) touchKeepEffect.LocalPosition = heldTop.LocalPosition + new Vector3(0, EffectAbove, 0);
    }

    /// <summary>A foot, a middle and a head. The ends reach below the middle, so that their corners do not show there.</summary>
    private (Node Middle, Node Top) AddParts(Node parent, Tint colour, int order)
    {
        var foot = new Node("Foot", parent);
        var top = new Node("Top", parent);
        foreach (var (end, down) in ((Node, float)[])[(foot, 0), (top, -sizeTopBot)])
            new Node("Art", end) { LocalPosition = new Vector3(NoteLook.LanePixels / 2, down, 0), LocalScale = Vector2.One / NoteLook.PixelScale }.Add<SpriteRenderer>(it =>
                (it.Sprite, it.Mode, it.Size, it.Colour, it.Order) = (Art.Sprite("tiles/long-body"), SpriteMode.Sliced, new Vector2(2.34f, 2 * sizeTopBot / 100), colour, order));
        var middle = new Node("Middle", parent) { LocalPosition = new Vector3(NoteLook.LanePixels / 2, sizeTopBot, 0) };
        new Node("Art", middle) { LocalScale = new Vector2(2.28f / NoteLook.PixelScale.X, sizeMidtile) }.Add<SpriteRenderer>(it => (it.Sprite, it.Colour, it.Order) = (plain, colour, order));
        return (middle, top);
    }

    private void Stretch(Node? middle, Node? top, float scale)
    {
        if (middle != null) middle.LocalScale = middle.LocalScale with { Y = scale };
        if (top != null) top.LocalPosition = top.LocalPosition with { Y = scale * sizeMidtile + sizeTopBot };
    }
}
