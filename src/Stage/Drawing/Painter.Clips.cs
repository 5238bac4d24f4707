using SkiaSharp;

namespace Stage.Drawing;

// Clips and layers: each is pushed and popped, and each costs, layers most.
public sealed partial class Painter
{
    private readonly SKPaint layerPaint = new();
    private readonly SKRoundRect rounded = new();
    private int depth;

    /// <summary>Draws only inside <paramref name="area"/> until <see cref="PopClip"/>.</summary>
    public void PushClip(in Rect area)
    {
        Save();
        Enter(area, 0, true, IsTurned);
        Canvas.ClipRect(Flipped(area), SKClipOperation.Intersect, IsTurned);
    }

    /// <summary>Draws only inside a rectangle with round corners until <see cref="PopClip"/>.</summary>
    public void PushClip(in Rect area, float radius)
    {
        Save();
        Enter(area, radius, true, true);
        rounded.SetRect(Flipped(area), radius, radius);
        Canvas.ClipRoundRect(rounded, SKClipOperation.Intersect, true);
    }

    /// <summary>Draws only outside a rectangle with round corners until <see cref="PopClip"/>: the hole in a dimmed layer.</summary>
    public void PushHole(in Rect area, float radius)
    {
        Save();
        Enter(area, radius, false, true);
        rounded.SetRect(Flipped(area), radius, radius);
        Canvas.ClipRoundRect(rounded, SKClipOperation.Difference, true);
    }

    public void PopClip() => Restore();

    /// <summary>
    /// Gathers what follows and lays it down as one picture with the given opacity, so that what overlaps within
    /// does not shine through. Where nothing overlaps, <see cref="Alpha"/> does the same for free.
    /// </summary>
    public void PushLayer(in Rect bounds, float alpha = 1)
    {
        Hold(CanvasMatrix.Upright);
        layerPaint.BlendMode = SKBlendMode.SrcOver;
        layerPaint.Color = new SKColor(255, 255, 255, (byte)(Math.Clamp(alpha, 0, 1) * 255 + 0.5f));
        EnterLayer(PixelsOf(bounds), (uint)layerPaint.Color);
        Canvas.SaveLayer(Flipped(bounds), layerPaint);
    }

    /// <summary>
    /// What is drawn next, until <see cref="PopLayer"/>, is not seen itself: it cuts the layer around it,
    /// which keeps only what lies under it, or with <paramref name="outside"/> only the rest.
    /// </summary>
    public void PushMask(bool outside = false)
    {
        layerPaint.BlendMode = outside ? SKBlendMode.DstOut : SKBlendMode.DstIn;
        layerPaint.Color = SKColors.White;
        EnterLayer(scope.Room, outside);
        Canvas.SaveLayer(layerPaint);
    }

    public void PopLayer() => Restore();

    internal int PushCount => depth;

    /// <summary>Undoes what a view left behind, above all one that failed half-way.</summary>
    internal void PopTo(int count)
    {
        while (depth > count) Restore();
        Alpha = 1;
        Blend = Blend.Normal;
        Transform = System.Numerics.Matrix3x2.Identity;
    }

    private void Save()
    {
        Hold(CanvasMatrix.Upright);
        Canvas.Save();
    }

    private void Restore()
    {
        if (depth == 0) throw new InvalidOperationException("More clips or layers were popped than pushed.");
        Leave();
        Canvas.Restore();
        held = CanvasMatrix.None;
    }
}
