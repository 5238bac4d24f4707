using Stage.Drawing;

namespace Game.Gameplay.Scene;

/// <summary>Pictures that are changed once while loading, so that showing them costs no more than copying their pixels.</summary>
internal static class PreparedPicture
{
    private const int Portrait = 128;

    /// <summary>A portrait cut to a disc.</summary>
    public static Sprite Round(Sprite picture)
    {
        var disc = new PictureTarget(Portrait, Portrait);
        var area = new Rect(0, 0, Portrait, Portrait);
        var painter = disc.Begin(Tint.Clear);
        painter.PushClip(area, Portrait / 2f);
        painter.Sprite(picture, area, Tint.White);
        painter.PopClip();
        disc.End();
        return disc.Sprite;
    }

    public static Sprite Tinted(Sprite picture, Tint colour)
    {
        var tinted = new PictureTarget((int)picture.Size.X, (int)picture.Size.Y);
        tinted.Begin(Tint.Clear).Sprite(picture, new Rect(0, 0, tinted.Width, tinted.Height), colour);
        tinted.End();
        return tinted.Sprite;
    }
}
