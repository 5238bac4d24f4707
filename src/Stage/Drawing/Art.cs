using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Stage.Storage;
using Svg.Skia;

namespace Stage.Drawing;

/// <summary>
/// The program's drawings, by name: <c>Art.Sprite("icons/back")</c> is the file icons/back.svg in <see cref="Folder"/>.
/// Each is turned into pixels at the density of the display and kept; one that is shown enlarged is drawn anew at that size.
/// One that is missing or broken is logged and shown as a pink square.
/// </summary>
/// <remarks>
/// The root element of a drawing may say how it is used: <c>data-border="left bottom right top"</c> for slicing,
/// <c>data-pivot="x y"</c> from 0 to 1, <c>data-pixels-per-unit</c>, <c>data-soft="1"</c> for light without an edge, which looks the
/// same from few pixels however large it is shown.
/// </remarks>
public static partial class Art
{
    /// <summary>Clear pixels around each drawing, see <see cref="Drawing.Sprite.Margin"/>.</summary>
    private const int Margin = 1;

    /// <summary>Size of the largest drawing that is worth its memory: one that fills the screen, pixel for pixel.</summary>
    private const float LargestArt = Letterbox.PhoneWidth * Letterbox.PhoneHeight;

    private const int UploadedAtOnce = 256 * 1024;

    private static readonly ConcurrentDictionary<string, Lazy<Sprite>> sprites = new();
    private static readonly ConcurrentQueue<(Sprite Sprite, DrawnArt? Pixels)> redrawn = new();
    private static readonly ConcurrentQueue<Sprite> fresh = new();
    private static readonly ConcurrentDictionary<string, string> defined = new();
    private static float density = 1;

    /// <summary>Where the drawings lie, among the other files that ship with the program.</summary>
    public static string Folder { get; } = Path.Combine(Resources.Folder ?? AppContext.BaseDirectory, "art");

    /// <summary>Pixels of the display in one pixel of the play field. After a change art is drawn anew when it is next shown.</summary>
    public static float Density
    {
        get => density;
        set
        {
            // Dragging a window's edge must not redraw everything at each step; a twentieth is not seen.
            value = Math.Clamp(value, 0.25f, 4);
            if (MathF.Abs(value / density - 1) < 0.05f) return;
            density = value;
        }
    }

    /// <summary>Set while frames must keep their pace: large pictures and art that was enlarged follow a little later. Tests want the same picture every time.</summary>
    internal static bool IsRedrawnAside { get; set; }

    /// <summary>Art was read that has yet to reach the graphics card.</summary>
    public static bool IsUploading => !fresh.IsEmpty;

    public static bool Has(string name) => defined.ContainsKey(name) || File.Exists(PathOf(name));

    /// <summary>Gives a drawing made in code a name, before anyone asks for it.</summary>
    public static void Define(string name, string svg) => defined[name] = svg;

    /// <summary>The drawing of that name. Ask while loading: the first call reads and draws the file.</summary>
    public static Sprite Sprite(string name) => sprites.GetOrAdd(name, static key => new Lazy<Sprite>(() => Load(key))).Value;

    /// <summary>
    /// Draws all art of a folder and those below it, on all cores and aside, so that a screen opens without a wait.
    /// An empty name takes everything.
    /// </summary>
    public static Task Prepare(string folder)
    {
        var path = Path.Combine(Folder, folder);
        if (!Directory.Exists(path)) return Task.CompletedTask;
        return Task.Run(() => Parallel.ForEach(Directory.EnumerateFiles(path, "*.svg", SearchOption.AllDirectories),
            static file => Sprite(Path.GetRelativePath(Folder, file)[..^4].Replace('\\', '/'))));
    }

    /// <summary>Turns SVG text into a picture of the given size.</summary>
    public static Picture Rasterise(string svg, int width, int height)
    {
        using var drawing = new SKSvg();
        var picture = drawing.FromSvg(svg) ?? throw new InvalidDataException("Not an SVG drawing that can be read.");
        var bounds = picture.CullRect;
        return Draw(picture, bounds, width / bounds.Width, height / bounds.Height, width, height, 0);
    }

    /// <summary>
    /// Copies art that was read since to the graphics card, a little with each frame: whatever is shown for the first time in the
    /// middle of a song would hold it up. On the drawing thread.
    /// </summary>
    internal static void UploadSome()
    {
        for (var pixels = 0; pixels < UploadedAtOnce && fresh.TryDequeue(out var sprite);)
        {
            sprite.Picture.Upload();
            pixels += sprite.Picture.Width * sprite.Picture.Height;
        }
    }

    private static Sprite Load(string name)
    {
        var svg = Read(name);
        var sprite = new Sprite(missing.Value)
        {
            Name = name,
            Border = Numbers(svg, "data-border", 4) is [var left, var bottom, var right, var top] ? new Border(left, bottom, right, top) : default,
            Pivot = Numbers(svg, "data-pivot", 2) is [var x, var y] ? new Vector2(x, y) : new Vector2(0.5f, 0.5f),
            PixelsPerUnit = Numbers(svg, "data-pixels-per-unit", 1) is [var pixels and > 0] ? pixels : 100,
            IsSoft = Numbers(svg, "data-soft", 1) is [> 0],
        };
        Replace(sprite, DrawArt(name, svg, density, 1));
        return sprite;
    }

    /// <summary>Shows the art that was drawn anew since the last frame.</summary>
    internal static void TakeRedrawn()
    {
        while (redrawn.TryDequeue(out var done))
            // What was drawn for a density that has changed once more is followed by another.
            if (done.Pixels is { } pixels && pixels.Density == density && pixels.Growth == done.Sprite.Growth) Replace(done.Sprite, pixels);
            else done.Pixels?.Picture.Dispose();
    }

    /// <summary>Draws a sprite anew that is shown with <paramref name="stretch"/> pixels of the display to one of its own.</summary>
    internal static void Grow(Sprite sprite, float stretch)
    {
        sprite.CanGrow = false;
        // In steps, so that something that swells is not drawn anew in every frame.
        stretch = MathF.Pow(2, MathF.Ceiling(MathF.Log2(stretch) * 2) / 2);
        var growth = Math.Min(sprite.Growth * stretch, MathF.Sqrt(LargestArt / (sprite.Size.X * sprite.Size.Y)));
        if (growth < sprite.Growth * 1.2f) return;
        sprite.Growth = growth;
        Redraw(sprite);
    }

    /// <summary>What was shown enlarged on one screen starts small on the next, so that pictures do not depend on those before them.</summary>
    internal static void ForgetSizes()
    {
        foreach (var art in sprites.Values)
            if (art is { IsValueCreated: true, Value: { Growth: not 1 } sprite }) (sprite.Growth, sprite.DrawnFor) = (1, -1);
    }

    /// <summary>Draws a sprite anew for today's density and its own growth.</summary>
    internal static void Redraw(Sprite sprite)
    {
        sprite.DrawnFor = density;
        if (!IsRedrawnAside) Replace(sprite, DrawArt(sprite.Name, Read(sprite.Name), density, sprite.Growth));
        else RedrawAside(sprite, density, sprite.Growth);
    }

    private static void RedrawAside(Sprite sprite, float density, float growth) =>
        Task.Run(() => redrawn.Enqueue((sprite, DrawArt(sprite.Name, Read(sprite.Name), density, growth))));

    private static void Replace(Sprite sprite, DrawnArt? art)
    {
        if (art == null) return;
        sprite.CanGrow = !sprite.IsSoft;
        sprite.DrawnFor = art.Density;
        var old = sprite.Picture;
        sprite.Replace(art.Picture, art.Area, art.Size, art.Area.Width / art.Size.X, art.Margin);
        if (Gpu.Context != null) fresh.Enqueue(sprite);
        if (old != missing.Value) old.Dispose();
    }

    private sealed record DrawnArt(Picture Picture, PixelArea Area, Vector2 Size, int Margin, float Density, float Growth);

    private static DrawnArt? DrawArt(string name, string? svg, float density, float growth)
    {
        if (svg == null) return null;
        try
        {
            using var drawing = new SKSvg();
            var picture = drawing.FromSvg(svg) ?? throw new InvalidDataException("not an SVG drawing");
            var bounds = picture.CullRect;
            var scale = density * growth;
            int width = Math.Max(1, (int)MathF.Round(bounds.Width * scale)), height = Math.Max(1, (int)MathF.Round(bounds.Height * scale));
            var pixels = Draw(picture, bounds, width / bounds.Width, height / bounds.Height, width + 2 * Margin, height + 2 * Margin, Margin, covers.GetValueOrDefault(name));
            var size = new Vector2(bounds.Width, bounds.Height);
            if (width >= (int)(Letterbox.PhoneWidth * density) && pixels.WithoutOpacity(new PixelArea(Margin, Margin, width, height)) is { } solid)
            {
                pixels.Dispose();
                return new DrawnArt(solid, new PixelArea(0, 0, width, height), size, 0, density, growth);
            }
            return new DrawnArt(pixels, new PixelArea(Margin, Margin, width, height), size, Margin, density, growth);
        }
        catch (Exception error)
        {
            Log.Error("art", $"The drawing \"{name}\" cannot be shown: {error.Message}");
            return null;
        }
    }

    private static Picture Draw(SKPicture picture, SKRect bounds, float scaleX, float scaleY, int width, int height, int margin, Cover? cover = null)
    {
        using var surface = SKSurface.Create(Picture.Info(width, height));
        surface.Canvas.Translate(margin, margin);
        surface.Canvas.ClipRect(new SKRect(0, 0, width - 2 * margin, height - 2 * margin));
        surface.Canvas.Scale(scaleX, scaleY);
        surface.Canvas.Translate(-bounds.Left, -bounds.Top);
        surface.Canvas.DrawPicture(picture);
        cover?.DrawOn(surface.Canvas, bounds);
        return new Picture(surface.Snapshot());
    }

    private static string? Read(string name)
    {
        if (defined.TryGetValue(name, out var svg)) return svg;
        try
        {
            return File.ReadAllText(PathOf(name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("art", $"The drawing \"{name}\" is missing: {error.Message}");
            return null;
        }
    }

    private static string PathOf(string name) => Path.Combine(Folder, name + ".svg");

    /// <summary>The numbers of an attribute of the root element.</summary>
    private static float[]? Numbers(string? svg, string attribute, int count)
    {
        if (svg == null) return null;
        var root = svg.IndexOf("<svg", StringComparison.Ordinal);
        var end = root < 0 ? -1 : svg.IndexOf('>', root);
        var at = end < 0 ? -1 : svg.IndexOf(attribute + "=\"", root, end - root, StringComparison.Ordinal);
        if (at < 0) return null;
        at += attribute.Length + 2;
        var parts = svg[at..svg.IndexOf('"', at)].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return parts.Length == count ? parts.Select(part => float.Parse(part, CultureInfo.InvariantCulture)).ToArray() : null;
    }

    private static readonly Lazy<Picture> missing = new(() =>
        Picture.FromPixels(16, 16, Enumerable.Repeat(new byte[] { 255, 64, 192, 255 }, 256).SelectMany(pixel => pixel).ToArray()));
}
