using Stage.Drawing;
using Stage.Ui;

namespace Game.Core;

/// <summary>Asks where a box of the interface is seen.</summary>
public static class BoxExtensions
{
    /// <summary>Whether its middle lies on the screen, or in a part of it.</summary>
    public static bool IsVisible(this Box box, Rect screenRect = default) =>
        (screenRect == default ? new Rect(0, 0, Screen.Width, Screen.Height) : screenRect).Contains(box.OnScreen.Center);
}
