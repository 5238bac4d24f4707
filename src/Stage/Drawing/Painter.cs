using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Draws at once what it is told to, in the order of the calls, for the world and the interface alike.
/// Coordinates are those of <see cref="Transform"/>, with y growing upwards. Nothing here allocates.
/// </summary>
public sealed unsafe partial class Painter : IDisposable
{
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>One smaller copy in place of a blend of two, which takes the processor four times as long.</summary>
    private static readonly SKSamplingOptions shrunkInMemory = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly SKPaint paint = new() { IsAntialias = false };
    private SKCanvas? canvas;
    private Matrix3x2 toDevice = Matrix3x2.Identity;
    private Matrix3x2 transform = Matrix3x2.Identity;
    private Matrix3x2 total = Matrix3x2.Identity;
    /// <summary>How many pixels of the display one unit of <see cref="Transform"/> covers.</summary>
    private float totalScale = 1;
    private CanvasMatrix held;
    private SKBlendMode mode = SKBlendMode.SrcOver;
    private uint filter = NoFilter;
    private SKColor ink = SKColors.Black;

    /// <summary>The picture at hand as light, when it stands ready so.</summary>
    private Light? light;

    private const uint NoFilter = 0xffffffff;

    /// <summary>Which of the two matrices the canvas holds: pictures and text are stored with y downwards, points are not.</summary>
    enum CanvasMatrix { None, Upright, Points }

    /// <summary>From the coordinates that are drawn in to pixels of the phone.</summary>
    public Matrix3x2 Transform
    {
        get => transform;
        set
        {
            transform = value;
            total = value * toDevice;
            totalScale = MathF.Sqrt(MathF.Abs(total.GetDeterminant()));
            held = CanvasMatrix.None;
        }
    }

    /// <summary>Multiplies the opacity of all that is drawn. Set it for a group, then set it back.</summary>
    public float Alpha { get; set; } = 1;

    public Blend Blend { get; set; }

    /// <summary>Fills a rectangle with one colour.</summary>
    public void Box(in Rect area, Tint colour)
    {
        if (!Plain(colour) || !Mark(area, 0)) return;
        Hold(CanvasMatrix.Upright);
        paint.IsAntialias = IsTurned;
        canvas!.DrawRect(Flipped(area), paint);
        paint.IsAntialias = false;
    }

    /// <summary>Fills a rectangle with round corners.</summary>
    public void RoundBox(in Rect area, float radius, Tint colour)
    {
        if (!Plain(colour) || !Mark(area, radius)) return;
        Hold(CanvasMatrix.Upright);
        paint.IsAntialias = true;
        radius = Math.Min(radius, Math.Min(area.Width, area.Height) / 2);
        canvas!.DrawRoundRect(Flipped(area), radius, radius, paint);
        paint.IsAntialias = false;
    }

    /// <summary>Fills everything inside the clip.</summary>
    public void Wash(Tint colour)
    {
        if (!Plain(colour)) return;
        NoteInk();
        if (MarkAll(0)) Canvas.DrawPaint(paint);
    }

    /// <summary>Replaces everything inside the clip by one colour: the cheapest way to start a picture.</summary>
    public void Clear(Tint colour)
    {
        if (MarkAll((uint)colour.Sk)) Canvas.Clear(colour.Sk);
    }

    /// <summary>Draws a straight line with round ends.</summary>
    public void Line(Vector2 from, Vector2 to, float width, Tint colour)
    {
        var around = Rect.Between(Vector2.Min(from, to), Vector2.Max(from, to)).Grown(width);
        if (!Plain(colour) || !Mark(around, [from.X, from.Y, to.X, to.Y, width])) return;
        Hold(CanvasMatrix.Points);
        paint.IsAntialias = true;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas!.DrawLine(from.X, from.Y, to.X, to.Y, paint);
        paint.IsAntialias = false;
    }

    public void Dispose()
    {
        blind.Dispose();
        paint.Dispose();
        layerPaint.Dispose();
        rounded.Dispose();
        pie.Dispose();
    }

    /// <summary>Starts drawing on a canvas; <paramref name="toDevice"/> leads from the phone's pixels to the canvas's.</summary>
    internal void Begin(SKCanvas canvas, in Matrix3x2 toDevice) => Begin(canvas, toDevice, default, null, null);

    /// <summary>Starts drawing a frame of a display.</summary>
    /// <param name="marks">Where it notes what it draws.</param>
    internal void Begin(SKCanvas canvas, in Matrix3x2 toDevice, Marks marks) => Begin(canvas, toDevice, marks.Whole, marks, null);

    /// <summary>Starts a frame of which it only notes what it would draw.</summary>
    internal void Look(in Matrix3x2 toDevice, Marks marks)
    {
        Begin(blind, toDevice, marks.Whole, marks, null);
        isLooking = true;
    }

    /// <summary>Starts drawing what touches some parts of a frame.</summary>
    /// <param name="whole">All of the frame.</param>
    internal void Begin(SKCanvas canvas, in Matrix3x2 toDevice, in PixelArea whole, Patches parts) => Begin(canvas, toDevice, whole, null, parts);

    private void Begin(SKCanvas canvas, in Matrix3x2 toDevice, in PixelArea whole, Marks? marks, Patches? parts)
    {
        this.canvas = canvas;
        this.toDevice = toDevice;
        this.marks = marks;
        this.parts = parts;
        isLooking = false;
        depth = 0;
        look = 0;
        scope = new Scope(0, whole, false, !whole.IsEmpty);
        Alpha = 1;
        Blend = Blend.Normal;
        Transform = Matrix3x2.Identity;
    }

    internal void End()
    {
        if (depth != 0) throw new InvalidOperationException($"{depth} clips or layers were pushed and never popped.");
        canvas = null;
    }

    internal SKCanvas Canvas => canvas ?? throw new InvalidOperationException("Draw between Display.Begin and Display.End.");

    private bool IsTurned => total.M12 != 0 || total.M21 != 0;

    private static SKRect Flipped(in Rect area) => new(area.X, -(area.Y + area.Height), area.X + area.Width, -area.Y);

    private void Hold(CanvasMatrix wanted)
    {
        if (held == wanted) return;
        held = wanted;
        var sign = wanted == CanvasMatrix.Upright ? -1 : 1;
        Set(total, 1, sign);
    }

    /// <summary>Gives the canvas a matrix whose unit is <paramref name="scale"/> units of ours.</summary>
    private void Set(in Matrix3x2 matrix, float scale, float sign)
    {
        var values = new SKMatrix
        {
            ScaleX = matrix.M11 * scale, SkewY = matrix.M12 * scale,
            SkewX = matrix.M21 * scale * sign, ScaleY = matrix.M22 * scale * sign,
            TransX = matrix.M31, TransY = matrix.M32, Persp2 = 1,
        };
        Canvas.SetMatrix(in values);
    }

    /// <summary>Readies the paint for shapes of one colour; false when nothing would be seen.</summary>
    private bool Plain(Tint colour)
    {
        colour = colour with { A = colour.A * Alpha };
        if (colour.A <= 0.002f) return false;
        Filter(NoFilter);
        Mix(Blend == Blend.Additive);
        Ink(colour.Sk);
        return true;
    }

    /// <summary>Readies the paint for pictures: opacity goes with the paint, a colour needs a filter, which costs more.</summary>
    private bool Picture(Tint tint)
    {
        var alpha = tint.A * Alpha;
        if (alpha <= 0.002f) return false;
        Filter(tint.Packed | 0xff000000);
        Mix(Blend == Blend.Additive);
        Ink(White(alpha));
        return true;
    }

    /// <summary>As <see cref="Picture(Tint)"/>, for one that may stand ready in its colour, or as light.</summary>
    /// <param name="hasSoftEdge">Its edge needs no smoothing.</param>
    private bool Picture(Sprite sprite, ref SKImage image, Tint tint, bool hasSoftEdge = false)
    {
        var colour = tint.Packed | 0xff000000;
        var isLight = TakesLight && (hasSoftEdge || !IsTurned);
        light = isLight ? sprite.Picture.LightIn(colour) : null;
        var ready = isLight || colour == NoFilter ? null : sprite.Picture.In(colour);
        if (light != null || ready != null) tint = Tint.White.WithAlpha(tint.A);
        if (!Picture(tint)) return false;
        if (light != null) Mix(false);
        image = ready ?? image;
        Note(sprite);
        Note(colour);
        return true;
    }

    private static SKColor White(float alpha) => new(255, 255, 255, (byte)(Math.Min(alpha, 1) * 255 + 0.5f));

    private void Ink(SKColor colour)
    {
        if (ink != colour) paint.Color = ink = colour;
    }

    private void Mix(bool adds)
    {
        var wanted = adds ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        if (mode != wanted) paint.BlendMode = mode = wanted;
    }

    private void Filter(uint colour)
    {
        if (filter == colour) return;
        filter = colour;
        if (colour == NoFilter)
        {
            Native.sk_paint_set_colorfilter(paint.Handle, 0);
            return;
        }
        var multiply = Native.sk_colorfilter_new_mode(colour, SKBlendMode.Modulate);
        Native.sk_paint_set_colorfilter(paint.Handle, multiply);
        Native.sk_colorfilter_unref(multiply);
    }
}
