using System.Numerics;

namespace Stage.Drawing;

/// <summary>
/// Fits the virtual phone, 1080 x 1920 pixels with y growing upwards, into a window of any size and density.
/// Game code knows only the phone.
/// </summary>
public readonly record struct Letterbox
{
    public const int PhoneWidth = 1080;
    public const int PhoneHeight = 1920;

    /// <summary>Pixels of the play field in one unit of the world.</summary>
    public const float PixelsPerUnit = 100;

    public Letterbox(int windowWidth, int windowHeight)
    {
        Scale = Math.Max(0.01f, Math.Min(windowWidth / (float)PhoneWidth, windowHeight / (float)PhoneHeight));
        Left = MathF.Round((windowWidth - PhoneWidth * Scale) / 2);
        Top = MathF.Round((windowHeight - PhoneHeight * Scale) / 2);
    }

    /// <summary>Window pixels in one pixel of the phone.</summary>
    public float Scale { get; }

    /// <summary>The width of the bar on the left, in window pixels.</summary>
    public float Left { get; }

    /// <summary>The height of the bar at the top, in window pixels.</summary>
    public float Top { get; }

    /// <summary>From the phone's pixels to the window's, whose y grows downwards.</summary>
    public Matrix3x2 ToWindow => new(Scale, 0, 0, -Scale, Left, Top + PhoneHeight * Scale);

    /// <summary>Where a window pixel (y downwards) lies on the phone. On the bars it lies outside the phone.</summary>
    public Vector2 ToPhone(Vector2 windowPixel) =>
        new((windowPixel.X - Left) / Scale, PhoneHeight - (windowPixel.Y - Top) / Scale);
}
