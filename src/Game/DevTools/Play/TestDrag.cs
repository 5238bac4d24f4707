/*
 * Helps to see in which order pointer events arrive. Toggle builds a canvas with a coloured plate
 * and puts this component on the plate, whose pointer handlers each write one line with the node's
 * name. A flag kept between events tells the first movement of a touch from those that follow.
 */
using Game.Kit;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>A plate over the game that writes to the log what fingers do with it.</summary>
public sealed class TestDrag : Component, IPointerDown, IPointerDrag, IPointerUp, IPointerEnter, IPointerExit
{
    private const int Order = 860;

    private bool isDragged;

    /// <summary>Shows the plate, or takes it away.</summary>
    public static void Toggle()
    {
        if (SceneTree.Find<TestDrag>() is { } shown)
        {
            // The parent is the canvas made below. Destroying the plate alone would leave an empty
            // canvas in the kept scene.
            shown.Node.Parent!.Destroy();
            return;
        }
        var canvas = SceneTree.KeptScene.Add("TouchTest").Add<Canvas>(static it => it.Order = Order);
        var plate = canvas.Node.AddBox("Plate").PlaceMiddle(Anchor.Middle, 0, 0, 500, 500);
        plate.AddPlain(Palette.Violet.WithAlpha(0.6f), Palette.Radius).IsTarget = true;
        // The label is no target, so touches on the words reach the plate under it.
        plate.AddBox("Text").Fill(20).AddLabel("Touch me and read the log", TypeScale.Text.Centred()).IsTarget = false;
        plate.With<TestDrag>();
    }

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        // Cleared at each press, so the next movement counts as a beginning again.
        isDragged = false;
        Write("itouch: ");
    }

    void IPointerDrag.PointerDrag(in Pointer pointer)
    {
        // A press and two movements write "itouch: Plate", "begin drag: Plate" and "idrag: Plate".
        Write(isDragged ? "idrag: " : "begin drag: ");
        isDragged = true;
    }

    void IPointerUp.PointerUp(in Pointer pointer) => Write("OnPointerUp: ");

    void IPointerEnter.PointerEnter(in Pointer pointer) => Write("ipointterEnter: ");

    void IPointerExit.PointerExit(in Pointer pointer) => Write("OnPointerExit: ");

    protected override void Started() => Write("start: ");

    private void Write(string happened) => LogV2.Log(happened + Node.Name);
}
