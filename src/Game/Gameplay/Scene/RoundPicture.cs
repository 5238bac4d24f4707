using Stage.Drawing;

namespace Game.Gameplay.Scene;

/// <summary>Cuts a portrait to a disc once, so that showing it costs no more than any other picture.</summary>
internal static class RoundPicture
{
    private const int Size = 128;

    public static Sprite Of(Sprite picture)
    {
        var disc = new PictureTarget(Size, Size);
        var area = new Rect(0, 0, Size, Size);
        var painter = disc.Begin(Tint.Clear);
        painter.PushClip(area, Size / 2f);
        painter.Sprite(picture, area, Tint.White);
        painter.PopClip();
        disc.End();
        return disc.Sprite;
    }
}
