namespace Stage.Drawing;

public sealed partial class Painter
{
    /// <summary>
    /// Draws a text within <paramref name="area"/>, which decides where it breaks, how it is aligned and whether it shrinks.
    /// Letters with a colour of their own keep it, but fade with <paramref name="colour"/>.
    /// </summary>
    public void Text(TextLayout text, in Rect area, Tint colour)
    {
        if (colour.A * Alpha <= 0.002f) return;
        text.Area = area.Size;
        var pieces = text.Pieces;
        var top = area.Top - text.Drop;
        foreach (var piece in pieces)
        {
            if (!Plain(piece.Colour is { } own ? own with { A = own.A * colour.A } : colour) || !Mark(piece, area.X, top, 0)) continue;
            Hold(CanvasMatrix.Upright);
            paint.IsAntialias = true;
            Canvas.DrawText(piece.Glyphs, area.X, -top, paint);
            paint.IsAntialias = false;
        }
        foreach (var inset in text.Insets)
            Sprite(inset.Sprite, inset.Area.Moved(new(area.X, top)), Tint.White.WithAlpha(colour.A));
    }
}
