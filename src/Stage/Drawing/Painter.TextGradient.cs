/*
 * Draws a text's letters through one gradient shader on the shared paint, spread over the text's
 * own size instead of the area, and takes the shader off again at the end.
 */
namespace Stage.Drawing;

public sealed partial class Painter
{
    /// <summary>As <see cref="Text(TextLayout, in Rect, Tint)"/>, with colours that run through all letters.</summary>
    public void Text(TextLayout text, in Rect area, TextGradient gradient, float alpha = 1)
    {
        if (!Plain(Tint.White.WithAlpha(alpha))) return;
        text.Area = area.Size;
        var size = text.Size;
        var left = text.Style.Align switch
        {
            TextAlign.Center => area.Center.X - size.X / 2,
            TextAlign.Right => area.Right - size.X,
            _ => area.X,
        };
        var top = area.Top - text.Drop;
        Hold(CanvasMatrix.Upright);
        paint.IsAntialias = true;
        paint.Shader = gradient.ShaderFor(left, -top, left + size.X, size.Y - top);
        foreach (var piece in text.Pieces)
        {
            // The number goes with the mark of each piece, since the white ink alone would not
            // tell two gradients apart.
            Note(gradient.Number);
            if (Mark(piece, area.X, top, 0)) Canvas.DrawText(piece.Glyphs, area.X, -top, paint);
        }
        paint.Shader = null;
        paint.IsAntialias = false;
    }
}
