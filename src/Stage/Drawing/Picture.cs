using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Pixels to draw. Made on any thread; its copy on the graphics card is made on the drawing thread, by
/// <see cref="Upload"/> while loading or else when it is first drawn. Dispose of large ones once they are not shown.
/// </summary>
public sealed class Picture : IDisposable
{
    private static int made;

    private SKImage? image;
    private SKImage? texture;
    private TintedCopies? tinted;

    /// <summary>Until Skia has looked what the processor can do, it draws as on the oldest. While it looks, nobody may draw: all pixels start here.</summary>
    static Picture() => SKGraphics.Init();

    internal Picture(SKImage pixels)
    {
        // What was drawn on the card stays there until someone asks for its pixels.
        if (pixels.IsTextureBacked) texture = Gpu.Hold(pixels);
        else image = pixels;
        Width = pixels.Width;
        Height = pixels.Height;
    }

    /// <summary>No other picture has or had the same.</summary>
    internal int Number { get; } = Interlocked.Increment(ref made);

    public int Width { get; }

    public int Height { get; }

    public bool IsDisposed { get; private set; }

    /// <summary>Reads a PNG, JPEG or WebP file held in memory; null when it is none or broken.</summary>
    public static Picture? TryDecode(ReadOnlySpan<byte> file)
    {
        if (file.IsEmpty) return null;
        using var data = SKData.CreateCopy(file);
        using var bitmap = SKBitmap.Decode(data);
        if (bitmap == null) return null;
        bitmap.SetImmutable();
        // Decoded here and now, so that the first frame that shows it has nothing left to do.
        return SKImage.FromBitmap(bitmap) is { } image ? new Picture(image) : null;
    }

    public static Picture Decode(ReadOnlySpan<byte> file) =>
        TryDecode(file) ?? throw new InvalidDataException("Not a picture that can be read (PNG, JPEG or WebP).");

    /// <summary>From pixels of four bytes each (red, green, blue, alpha, not multiplied), the top row first.</summary>
    public static Picture FromPixels(int width, int height, ReadOnlySpan<byte> rgba)
    {
        if (width <= 0 || height <= 0 || rgba.Length != width * height * 4)
            throw new ArgumentException($"{width} x {height} pixels need {width * height * 4} bytes, not {rgba.Length}.");
        using var given = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), rgba);
        return new Picture(Redrawn(given, new SKRectI(0, 0, width, height)));
    }

    /// <summary>A copy of a part, which lives on when this picture is gone.</summary>
    public Picture Cut(PixelArea area)
    {
        if (area.Left < 0 || area.Top < 0 || area.Width <= 0 || area.Height <= 0 || area.Right > Width || area.Bottom > Height)
            throw new ArgumentOutOfRangeException(nameof(area), $"{area} is not inside {Width} x {Height}.");
        return new Picture(Redrawn(Pixels, new SKRectI(area.Left, area.Top, area.Right, area.Bottom)));
    }

    /// <summary>A copy of a part that nothing shines through, which the processor lays over others in half the time; null when something does.</summary>
    internal Picture? WithoutOpacity(PixelArea area)
    {
        using var pixels = Pixels.PeekPixels();
        var all = pixels.GetPixelSpan<uint>();
        for (var row = area.Top; row < area.Bottom; row++)
            foreach (var pixel in all.Slice(row * Width + area.Left, area.Width))
                if (pixel < 0xff000000) return null;
        var info = Info(area.Width, area.Height).WithAlphaType(SKAlphaType.Opaque);
        return new Picture(SKImage.FromPixelCopy(info, pixels.GetPixels(area.Left, area.Top), pixels.RowBytes));
    }

    public byte[] EncodePng()
    {
        using var data = Pixels.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>The colour of one pixel, counted from the top left.</summary>
    public Tint PixelAt(int x, int y)
    {
        if (x < 0 || y < 0 || x >= Width || y >= Height) throw new ArgumentOutOfRangeException(nameof(x), $"({x}, {y}) is not inside {Width} x {Height}.");
        Span<byte> pixel = stackalloc byte[4];
        unsafe
        {
            fixed (byte* target = pixel)
                Pixels.ReadPixels(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)target, 4, x, y);
        }
        return new Tint(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f, pixel[3] / 255f);
    }

    /// <summary>Copies the pixels out: red, green, blue, alpha, not multiplied, the top row first.</summary>
    public byte[] ReadPixels()
    {
        var pixels = new byte[Width * Height * 4];
        unsafe
        {
            fixed (byte* target = pixels)
                Pixels.ReadPixels(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)target, Width * 4);
        }
        return pixels;
    }

    /// <summary>Copies the picture to the graphics card, so that the first frame that shows it is no slower than the next.</summary>
    public void Upload()
    {
        if (texture == null && Gpu.CanUpload) texture = Gpu.Hold(Pixels.ToTextureImage(Gpu.Context, true));
    }

    public void Dispose()
    {
        // A frame may be drawing it on its own thread, so the texture goes there to be released.
        Gpu.Release(texture);
        texture = null;
        tinted?.Dispose();
        image?.Dispose();
        image = null;
        IsDisposed = true;
        GC.SuppressFinalize(this);
    }

    ~Picture() => Gpu.Release(texture);

    /// <summary>What Skia draws; null once disposed of, and then nothing is drawn.</summary>
    internal SKImage? Drawable
    {
        get
        {
            if (IsDisposed) return null;
            if (texture == null) Upload();
            return texture ?? image;
        }
    }

    /// <summary>Its copy in a colour that it is always shown in, which takes the processor a third of the time; null while it has none.</summary>
    internal SKImage? In(uint colour) => Copies?.Find(colour, false) as SKImage;

    /// <summary>As <see cref="In"/>, to be added to what lies behind.</summary>
    internal Light? LightIn(uint colour) => Copies?.Find(colour, true) as Light;

    private TintedCopies? Copies => Gpu.Context != null || image == null ? null : tinted ??= new TintedCopies(image);

    private SKImage Pixels
    {
        get
        {
            ObjectDisposedException.ThrowIf(IsDisposed, this);
            return image ??= texture!.ToRasterImage(true);
        }
    }

    internal static SKImageInfo Info(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    private static SKImage Redrawn(SKImage image, SKRectI part)
    {
        using var surface = SKSurface.Create(Info(part.Width, part.Height));
        using var paint = new SKPaint { BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(image, -part.Left, -part.Top, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }
}
