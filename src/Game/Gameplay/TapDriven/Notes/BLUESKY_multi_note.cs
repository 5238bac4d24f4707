using System.Numerics;
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>A held note of three parts, whose middle is stretched between a foot and a head.</summary>
public class BLUESKY_multi_note : NoteMultiSyncOp3
{
    private const int Ends = 180;
    private const float HeldShorter = 10, EffectAbove = 110;

    public float sizeMidtile = 3, sizeTopBot = 90;

    // The middle is drawn three pixels high, the ends ninety.
    public Node? middle, top, heldMiddle, heldTop;

    public override void SetUpTileUI(float scale) => Stretch(middle, top, (height * scale - Ends) / sizeMidtile);

    public override void ActiveTouchUI(float heightActive)
    {
        Stretch(heldMiddle, heldTop, Math.Max(0, (heightActive - Ends) / sizeMidtile - HeldShorter / Field.Scale));
        if (touchKeepEffect != null && heldTop != null) touchKeepEffect.LocalPosition = heldTop.LocalPosition + new Vector3(0, EffectAbove, 0);
    }

    private void Stretch(Node? middle, Node? top, float scale)
    {
        if (middle != null) middle.LocalScale = middle.LocalScale with { Y = scale };
        if (top != null) top.LocalPosition = top.LocalPosition with { Y = scale * sizeMidtile + sizeTopBot };
    }
}
