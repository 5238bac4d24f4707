namespace Stage.Drawing;

/// <summary>A part of a picture in its own pixels, counted from its top left corner.</summary>
public readonly record struct PixelArea(int Left, int Top, int Width, int Height)
{
    public int Right => Left + Width;
    public int Bottom => Top + Height;
    public bool IsEmpty => Width <= 0 || Height <= 0;
    public int Size => Width * Height;

    public static PixelArea Between(int left, int top, int right, int bottom) => new(left, top, right - left, bottom - top);

    /// <summary>The smallest area that holds both.</summary>
    public PixelArea Joined(in PixelArea other) =>
        Between(Math.Min(Left, other.Left), Math.Min(Top, other.Top), Math.Max(Right, other.Right), Math.Max(Bottom, other.Bottom));

    public bool Contains(int x, int y) => x >= Left && x < Right && y >= Top && y < Bottom;
}
