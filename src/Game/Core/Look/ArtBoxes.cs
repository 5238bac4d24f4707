using Stage.Drawing;
using Stage.Ui;

namespace Game.Core;

/// <summary>Puts drawings into boxes of the interface.</summary>
public static class ArtBoxes
{
    /// <summary>Shows a drawing, sliced where it has borders. Presses fall through it.</summary>
    public static Image AddArt(this Box box, string art, Tint? colour = null) => box.Node.Add<Image>(image =>
        (image.Sprite, image.Colour, image.IsTarget) = (Art.Sprite(art), colour ?? Tint.White, false));
}
