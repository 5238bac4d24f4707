using SkiaSharp;

namespace Stage.Drawing;

// Clips and layers: each is pushed and popped, and each costs, layers most.
public sealed partial class Painter
{
    readonly SKPaint _layerPaint = new();
    readonly SKRoundRect _rounded = new();
    int _depth;

    /// <summary>Draws only inside <paramref name="area"/> until <see cref="PopClip"/>.</summary>
    public void PushClip(in Rect area)
    {
        Save();
        Canvas.ClipRect(Flipped(area), SKClipOperation.Intersect, IsTurned);
    }

    /// <summary>Draws only inside a rectangle with round corners until <see cref="PopClip"/>.</summary>
    public void PushClip(in Rect area, float radius)
    {
        Save();
        _rounded.SetRect(Flipped(area), radius, radius);
        Canvas.ClipRoundRect(_rounded, SKClipOperation.Intersect, true);
    }

    /// <summary>Draws only outside a rectangle with round corners until <see cref="PopClip"/>: the hole in a dimmed layer.</summary>
    public void PushHole(in Rect area, float radius)
    {
        Save();
        _rounded.SetRect(Flipped(area), radius, radius);
        Canvas.ClipRoundRect(_rounded, SKClipOperation.Difference, true);
    }

    public void PopClip() => Restore();

    /// <summary>
    /// Gathers what follows and lays it down as one picture with the given opacity, so that what overlaps within
    /// does not shine through. Where nothing overlaps, <see cref="Alpha"/> does the same for free.
    /// </summary>
    public void PushLayer(in Rect bounds, float alpha = 1)
    {
        Hold(CanvasMatrix.Upright);
        _layerPaint.BlendMode = SKBlendMode.SrcOver;
        _layerPaint.Color = new SKColor(255, 255, 255, (byte)(Math.Clamp(alpha, 0, 1) * 255 + 0.5f));
        Canvas.SaveLayer(Flipped(bounds), _layerPaint);
        _depth++;
    }

    /// <summary>
    /// What is drawn next, until <see cref="PopLayer"/>, is not seen itself: it cuts the layer around it,
    /// which keeps only what lies under it, or with <paramref name="outside"/> only the rest.
    /// </summary>
    public void PushMask(bool outside = false)
    {
        _layerPaint.BlendMode = outside ? SKBlendMode.DstOut : SKBlendMode.DstIn;
        _layerPaint.Color = SKColors.White;
        Canvas.SaveLayer(_layerPaint);
        _depth++;
    }

    public void PopLayer() => Restore();

    void Save()
    {
        Hold(CanvasMatrix.Upright);
        Canvas.Save();
        _depth++;
    }

    void Restore()
    {
        if (_depth == 0) throw new InvalidOperationException("More clips or layers were popped than pushed.");
        _depth--;
        Canvas.Restore();
        _set = CanvasMatrix.None;
    }
}
