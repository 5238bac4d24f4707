namespace Stage.Drawing;

/// <summary>A part of a picture in its own pixels, counted from its top left corner.</summary>
public readonly record struct PixelArea(int Left, int Top, int Width, int Height)
{
    public int Right => Left + Width;
    public int Bottom => Top + Height;
}
