using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// Draws at once what it is told to, in the order of the calls, for the world and the interface alike.
/// Coordinates are those of <see cref="Transform"/>, with y growing upwards. Nothing here allocates.
/// </summary>
public sealed unsafe partial class Painter : IDisposable
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly SKSamplingOptions Shrunk = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    readonly SKPaint _paint = new() { IsAntialias = false };
    SKCanvas? _canvas;
    Matrix3x2 _toDevice = Matrix3x2.Identity;
    Matrix3x2 _transform = Matrix3x2.Identity;
    Matrix3x2 _total = Matrix3x2.Identity;
    float _totalScale = 1;
    CanvasMatrix _set;
    Blend _blend;
    uint _filter = NoFilter;

    const uint NoFilter = 0xffffffff;

    /// <summary>Which of the two matrices the canvas holds: pictures and text are stored with y downwards, points are not.</summary>
    enum CanvasMatrix { None, Upright, Points }

    /// <summary>From the coordinates that are drawn in to pixels of the phone.</summary>
    public Matrix3x2 Transform
    {
        get => _transform;
        set
        {
            _transform = value;
            _total = value * _toDevice;
            _totalScale = MathF.Sqrt(MathF.Abs(_total.GetDeterminant()));
            _set = CanvasMatrix.None;
        }
    }

    /// <summary>How many pixels of the display one unit of <see cref="Transform"/> covers.</summary>
    public float PixelScale => _totalScale;

    /// <summary>Multiplies the opacity of all that is drawn. Set it for a group, then set it back.</summary>
    public float Alpha { get; set; } = 1;

    public Blend Blend
    {
        get => _blend;
        set
        {
            if (_blend == value) return;
            _blend = value;
            _paint.BlendMode = value == Blend.Additive ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        }
    }

    /// <summary>Fills a rectangle with one colour.</summary>
    public void Box(in Rect area, Tint colour)
    {
        if (!Plain(colour)) return;
        Hold(CanvasMatrix.Upright);
        _paint.IsAntialias = IsTurned;
        _canvas!.DrawRect(Flipped(area), _paint);
        _paint.IsAntialias = false;
    }

    /// <summary>Fills a rectangle with round corners.</summary>
    public void RoundBox(in Rect area, float radius, Tint colour)
    {
        if (!Plain(colour)) return;
        Hold(CanvasMatrix.Upright);
        _paint.IsAntialias = true;
        radius = Math.Min(radius, Math.Min(area.Width, area.Height) / 2);
        _canvas!.DrawRoundRect(Flipped(area), radius, radius, _paint);
        _paint.IsAntialias = false;
    }

    /// <summary>Fills everything inside the clip.</summary>
    public void Wash(Tint colour)
    {
        if (Plain(colour)) _canvas!.DrawPaint(_paint);
    }

    /// <summary>Draws a straight line with round ends.</summary>
    public void Line(Vector2 from, Vector2 to, float width, Tint colour)
    {
        if (!Plain(colour)) return;
        Hold(CanvasMatrix.Points);
        _paint.IsAntialias = true;
        _paint.StrokeWidth = width;
        _paint.StrokeCap = SKStrokeCap.Round;
        _canvas!.DrawLine(from.X, from.Y, to.X, to.Y, _paint);
        _paint.IsAntialias = false;
    }

    public void Dispose() => _paint.Dispose();

    /// <summary>Starts drawing on a canvas; <paramref name="toDevice"/> leads from the phone's pixels to the canvas's.</summary>
    internal void Begin(SKCanvas canvas, in Matrix3x2 toDevice)
    {
        _canvas = canvas;
        _toDevice = toDevice;
        _depth = 0;
        Alpha = 1;
        Blend = Blend.Normal;
        Transform = Matrix3x2.Identity;
    }

    internal void End()
    {
        if (_depth != 0) throw new InvalidOperationException($"{_depth} clips or layers were pushed and never popped.");
        _canvas = null;
    }

    internal SKCanvas Canvas => _canvas ?? throw new InvalidOperationException("Draw between Display.Begin and Display.End.");

    internal Matrix3x2 ToDevice => _toDevice;

    bool IsTurned => _total.M12 != 0 || _total.M21 != 0;

    static SKRect Flipped(in Rect area) => new(area.X, -(area.Y + area.Height), area.X + area.Width, -area.Y);

    void Hold(CanvasMatrix wanted)
    {
        if (_set == wanted) return;
        _set = wanted;
        var sign = wanted == CanvasMatrix.Upright ? -1 : 1;
        Set(_total, 1, sign);
    }

    /// <summary>Gives the canvas a matrix whose unit is <paramref name="scale"/> units of ours.</summary>
    void Set(in Matrix3x2 total, float scale, float sign)
    {
        var matrix = new SKMatrix
        {
            ScaleX = total.M11 * scale, SkewY = total.M12 * scale,
            SkewX = total.M21 * scale * sign, ScaleY = total.M22 * scale * sign,
            TransX = total.M31, TransY = total.M32, Persp2 = 1,
        };
        Canvas.SetMatrix(in matrix);
    }

    /// <summary>Readies the paint for shapes of one colour; false when nothing would be seen.</summary>
    bool Plain(Tint colour)
    {
        colour = colour with { A = colour.A * Alpha };
        if (colour.A <= 0.002f) return false;
        Filter(NoFilter);
        _paint.Color = colour.Sk;
        return true;
    }

    /// <summary>Readies the paint for pictures: opacity goes with the paint, a colour needs a filter, which costs more.</summary>
    bool Picture(Tint tint)
    {
        var alpha = tint.A * Alpha;
        if (alpha <= 0.002f) return false;
        Filter(tint.Packed | 0xff000000);
        _paint.Color = new SKColor(255, 255, 255, (byte)(Math.Min(alpha, 1) * 255 + 0.5f));
        return true;
    }

    void Filter(uint colour)
    {
        if (_filter == colour) return;
        _filter = colour;
        if (colour == NoFilter)
        {
            Native.sk_paint_set_colorfilter(_paint.Handle, 0);
            return;
        }
        var filter = Native.sk_colorfilter_new_mode(colour, SKBlendMode.Modulate);
        Native.sk_paint_set_colorfilter(_paint.Handle, filter);
        Native.sk_colorfilter_unref(filter);
    }
}
