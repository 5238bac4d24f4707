/*
 * Draws a short mark on a transparent strip and turns drags on it into a new height for the
 * console.
 */
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>The lower edge of the console, which a finger pulls.</summary>
public sealed class ConsoleGrip : Component, IPointerDown, IPointerDrag
{
    public const float Height = 36;

    protected override void Created()
    {
        Node.Box().With<Image>(static area => area.Colour = Tint.Clear);
        Node.AddBox("Mark").PlaceMiddle(Anchor.Middle, 0, 0, 120, 8).AddPlain(Palette.QuietText, 4);
    }

    void IPointerDown.PointerDown(in Pointer pointer)
    {
    }

    /// <summary>
    /// The sign is turned because the window hangs from the top: a movement of -20 asks for 20 more
    /// height.
    /// </summary>
    void IPointerDrag.PointerDrag(in Pointer pointer) => ConsoleWindow.Instance.Resize(-pointer.Moved.Y);
}
