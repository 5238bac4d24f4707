using SkiaSharp;

namespace Stage.Drawing;

public sealed partial class Painter
{
    /// <summary>Draws a text's letters in a single colour, grown by <paramref name="width"/> on all sides: its outline or its shadow.</summary>
    public void TextEdge(TextLayout text, in Rect area, Tint colour, float width)
    {
        if (!Plain(colour)) return;
        text.Area = area.Size;
        Hold(CanvasMatrix.Upright);
        paint.IsAntialias = true;
        if (width > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = width * 2;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }
        var top = area.Top - text.Drop;
        foreach (var piece in text.Pieces)
        {
            if (Mark(piece, area.X, top, width)) Canvas.DrawText(piece.Glyphs, area.X, -top, paint);
        }
        paint.Style = SKPaintStyle.Fill;
        paint.IsAntialias = false;
    }
}
