using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The frame around what the keyboard has chosen.</summary>
internal sealed class ChosenRing
{
    private Image? frame;

    /// <param name="around">None to hide it.</param>
    /// <param name="beyond">How far it stands off.</param>
    public void Show(Node? around, float beyond = 4)
    {
        if (around == null)
        {
            if (frame is { IsDestroyed: false }) frame.Node.IsOn = false;
            return;
        }
        // It goes with the row that had it.
        if (frame is not { IsDestroyed: false }) frame = around.AddBox("Chosen").AddArt("ui/round-line", Palette.Aqua);
        frame.Node.IsOn = true;
        frame.Node.SetParent(around);
        frame.Box.Fill(-beyond);
    }
}
