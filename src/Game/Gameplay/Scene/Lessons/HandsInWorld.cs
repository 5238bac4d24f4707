using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Helping hands that stand on the lanes.</summary>
internal static class HandsInWorld
{
    private const int Order = LaneOrder.Veil + 50;

    /// <summary>Puts a hand on a node of the world.</summary>
    /// <param name="shift">Where the fingertip lies, seen from the node.</param>
    public static TappingHand Add(Node node, bool isLeft = false, bool isHolding = false, Vector2 shift = default)
    {
        var canvas = new Node("Picture", node) { LocalPosition = new Vector3(shift, 0) }.Add<Canvas>(it =>
            (it.Place, it.Reference, it.Order) = (CanvasPlace.World, new Vector2(20), Order));
        return TappingHand.Build(canvas.Node.AddBox("Hand").PlaceMiddle(Anchor.Middle, 0, 0, 10, 10), isLeft, isHolding);
    }
}
