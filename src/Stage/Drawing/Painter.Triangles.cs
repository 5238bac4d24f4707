/*
 * Draws triangle meshes, sprites with a colour blended between their corners, and the sector of a
 * sprite that a clock's hand has passed. Meshes and most blends fill the scratch arrays and end in
 * Draw, which hands them to Skia as vertices; a vertical blend on the processor may go to Blended
 * instead, and Pie draws a path. Each way first readies the paint, then notes what it will draw,
 * asks Mark whether to draw at all, and only then sets the matrix. Paint, path builder and scratch
 * arrays are shared by all calls, so a shader put on the paint must come off again.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

// Free shapes and gradients: triangles with a colour and a place in the picture at each corner.
public sealed unsafe partial class Painter
{
    /// <summary>
    /// Points, pixels and colours run in parallel and grow together in Reserve. Beyond the count of
    /// the current call they hold leftovers, so they are read only up to that count.
    /// </summary>
    private Vector2[] scratchPoints = new Vector2[256];
    private Vector2[] scratchPixels = new Vector2[256];
    private uint[] scratchColours = new uint[256];
    private ushort[] scratchCorners = new ushort[768];
    private readonly SKPathBuilder pie = new();

    /// <summary>Draws triangles, three indices each.</summary>
    /// <param name="sprite">The picture on them, or null for plain colours.</param>
    /// <param name="textureCoordinates">For each point its place in the sprite, from (0, 0) at the bottom left to (1, 1); beyond that the sprite repeats.</param>
    /// <param name="colours">For each point its colour (<see cref="Tint.Packed"/>), or none for white.</param>
    public void Triangles(
        Sprite? sprite, ReadOnlySpan<Vector2> points, ReadOnlySpan<Vector2> textureCoordinates,
        ReadOnlySpan<uint> colours, ReadOnlySpan<ushort> indices, Tint tint)
    {
        if (points.IsEmpty || indices.IsEmpty) return;
        if (sprite != null && textureCoordinates.Length != points.Length)
            throw new ArgumentException($"{points.Length} points need as many texture coordinates, not {textureCoordinates.Length}.");
        if (!colours.IsEmpty && colours.Length != points.Length)
            throw new ArgumentException($"{points.Length} points need as many colours, not {colours.Length}.");

        var shader = sprite?.Whole;
        // Only the tint's opacity goes to the paint. Its colour is multiplied into the corners
        // below, which spares the colour filter.
        if (sprite != null && shader == null || !Picture(Tint.White.WithAlpha(tint.A))) return;
        if (sprite != null) Note(sprite);
        Reserve(points.Length, 0);
        if (sprite != null)
        {
            var area = sprite.Area;
            var corner = new Vector2(area.Left, area.Top);
            if (Repeats(textureCoordinates))
            {
                // The pattern has the sprite's own corner as its origin, while the whole picture
                // needs the sprite's place added.
                shader = sprite.Pattern;
                corner = Vector2.Zero;
            }
            // Texture coordinates grow upwards, pixels downwards. In a sprite of 64 x 32 pixels at
            // (10, 20), the coordinate (0.5, 0.25) becomes the pixel (10 + 32, 20 + 24) = (42,
            // 44).
            for (var i = 0; i < points.Length; i++)
                scratchPixels[i] = corner + new Vector2(textureCoordinates[i].X * area.Width, (1 - textureCoordinates[i].Y) * area.Height);
        }
        var white = tint with { A = 1 } == Tint.White;
        if (!colours.IsEmpty && !white)
            for (var i = 0; i < points.Length; i++) scratchColours[i] = Multiplied(colours[i], tint);
        else if (!colours.IsEmpty) colours.CopyTo(scratchColours);
        else if (!white || sprite == null) scratchColours.AsSpan(0, points.Length).Fill((tint with { A = 1 }).Packed);
        // Colours are left out only for a sprite in plain white; without a sprite they are all
        // there is to see, so even white is filled in.
        var coloured = !colours.IsEmpty || !white || sprite == null;

        fixed (Vector2* place = points)
        fixed (ushort* order = indices)
            Draw(shader, place, points.Length, order, indices.Length, coloured, Rect.Around(points));
    }

    /// <summary>Draws the sprite, sliced where it has borders, with a colour blended from corner to corner.</summary>
    public void Gradient(Sprite sprite, in Rect area, float unitsPerPixel, in Corners colours, float alpha = 1)
    {
        var shader = sprite.Whole;
        if (shader == null || area.IsEmpty || !Picture(Tint.White.WithAlpha(alpha))) return;
        Note(sprite);
        var from = sprite.Area;
        var border = sprite.Border;
        var pixel = unitsPerPixel / sprite.Density;
        // Without borders the picture is stretched to the area, separately in each direction. With
        // borders this scale holds for them alone, and the middle takes up the rest.
        if (border.IsNone) pixel = area.Width / from.Width;
        var pixelY = border.IsNone ? area.Height / from.Height : pixel;
        float margin = MarginOf(sprite, Math.Max(pixel, pixelY));

        // Straight blends need a row only where the picture bends; a blend of four corners needs steps in between.
        var steps = colours.IsVertical ? 1 : 6;
        Span<float> x = stackalloc float[24], u = stackalloc float[24], y = stackalloc float[24], v = stackalloc float[24];
        var columns = Cuts(x, u, area.X, area.Width, from.Width, border.Left * sprite.Density, border.Right * sprite.Density, pixel, margin, steps);
        // Rows are counted from the bottom, as y grows upwards, so the bottom border comes first.
        var rows = Cuts(y, v, area.Y, area.Height, from.Height, border.Bottom * sprite.Density, border.Top * sprite.Density, pixelY, margin, steps);

        // Pieces that are reduced would each choose a smaller copy of the picture for themselves.
        var isReduced = Math.Min(pixel, pixelY) * totalScale < 0.6f || area.Width < 0.99f * from.Width * pixel || area.Height < 0.99f * from.Height * pixelY;
        // The cuts become pixels of the whole picture here, as Blended expects; the mesh below
        // adds the sprite's place itself.
        if (colours.IsVertical && !isReduced && !IsTurned && Gpu.Context == null)
        {
            for (var i = 0; i < columns; i++) u[i] += from.Left;
            // Turned round because pixels count from the top: v now falls while y rises.
            for (var i = 0; i < rows; i++) v[i] = from.Bottom - v[i];
            Blended(shader, area, colours, x[..columns], u, y[..rows], v);
            return;
        }
        // Cuts gives at most 9 places each way, so this asks for no more than 81 points and 384
        // corners.
        Reserve(columns * rows, (columns - 1) * (rows - 1) * 6);
        int point = 0, corner = 0;
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
        {
            // Each point that has neighbours to the left and below closes a cell of two triangles.
            // With 4 columns, point 5 closes the cell of 5, 4, 1 and 0.
            if (row > 0 && column > 0)
            {
                int a = point, b = point - 1, c = point - columns, d = c - 1;
                scratchCorners[corner++] = (ushort)a;
                scratchCorners[corner++] = (ushort)b;
                scratchCorners[corner++] = (ushort)c;
                scratchCorners[corner++] = (ushort)b;
                scratchCorners[corner++] = (ushort)c;
                scratchCorners[corner++] = (ushort)d;
            }
            scratchPoints[point] = new Vector2(x[column], y[row]);
            scratchPixels[point] = new Vector2(from.Left + u[column], from.Bottom - v[row]);
            // Cuts in the margin lie outside the area; clamped, they keep the colour of the edge.
            scratchColours[point] = colours.At(
                Math.Clamp((x[column] - area.X) / area.Width, 0, 1), Math.Clamp((y[row] - area.Y) / area.Height, 0, 1)).Packed;
            point++;
        }

        fixed (Vector2* place = scratchPoints)
        fixed (ushort* order = scratchCorners)
            Draw(shader, place, point, order, corner, true, area);
    }

    /// <summary>As <see cref="Gradient"/>, piece by piece. Colours mixed between corners would take the processor three times as long.</summary>
    /// <param name="u">Where in the picture the cuts at <paramref name="x"/> are; likewise <paramref name="v"/>.</param>
    private void Blended(SKShader picture, in Rect area, in Corners colours,
        ReadOnlySpan<float> x, ReadOnlySpan<float> u, ReadOnlySpan<float> y, ReadOnlySpan<float> v)
    {
        Note(x);
        Note(y);
        Note(colours);
        if (!Mark(area, 0)) return;
        Hold(CanvasMatrix.Points);
        // The blend runs from the bottom edge to the top one and is the same for all pieces. Clamp
        // continues the end colours into the margin, and the left corners suffice because the
        // blend is vertical.
        var ends = stackalloc SKPoint[2] { new(0, area.Y), new(0, area.Top) };
        var packed = stackalloc uint[2] { colours.BottomLeft.Packed, colours.TopLeft.Packed };
        var blend = Native.sk_shader_new_linear_gradient(ends, packed, null, 2, SKShaderTileMode.Clamp, null);
        for (var row = 1; row < y.Length; row++)
        for (var column = 1; column < x.Length; column++)
        {
            var piece = new SKRect(x[column - 1], y[row - 1], x[column], y[row]);
            // As v falls from row to row, the height scale is negative, which sets the picture
            // upright while y grows upwards. The matrix puts the pixel of the previous cut exactly
            // on the piece's near corner.
            float wide = piece.Width / (u[column] - u[column - 1]), high = piece.Height / (v[row] - v[row - 1]);
            var place = new SKMatrix(wide, 0, piece.Left - u[column - 1] * wide, 0, high, piece.Top - v[row - 1] * high, 0, 0, 1);
            var placed = Native.sk_shader_with_local_matrix(picture.Handle, &place);
            var shader = Native.sk_shader_new_blend(SKBlendMode.Modulate, placed, blend);
            Native.sk_paint_set_shader(paint.Handle, shader);
            Canvas.DrawRect(piece, paint);
            // The paint and the blended shader hold references of their own, so ours can go at
            // once; the paint lets go of its last one after the loop.
            Native.sk_shader_unref(shader);
            Native.sk_shader_unref(placed);
        }
        Native.sk_paint_set_shader(paint.Handle, 0);
        Native.sk_shader_unref(blend);
    }

    /// <summary>Where a side is cut: at its ends with their margin, at the borders, and evenly in the middle.</summary>
    private static int Cuts(Span<float> at, Span<float> pixelAt, float start, float length, float pixels,
        float first, float last, float unit, float margin, int steps)
    {
        // Borders wider than the area shrink together.
        var fixedLength = (first + last) * unit;
        // Two borders of 10 units on a length of 10 are halved to 5 each, and nothing is left for
        // the middle.
        var squeeze = fixedLength > length ? length / fixedLength : 1;
        var count = 0;
        Cut(at, pixelAt, ref count, start - margin * unit, -margin);
        float from = start + first * unit * squeeze, to = start + length - last * unit * squeeze;
        // A side without a border gets no cut at its own end, as the margin's cut stands for it.
        // One step gives 2 cuts without borders and 4 with both; six steps with both give 9.
        for (var step = first > 0 ? 0 : 1; step <= (last > 0 ? steps : steps - 1); step++)
        {
            var part = step / (float)steps;
            // For 30 pixels with borders of 10, on a length of 100 from 0 at unit 1, one step cuts
            // at 10 and 90, which show the pixels 10 and 20.
            Cut(at, pixelAt, ref count, from + (to - from) * part, first + (pixels - first - last) * part);
        }
        Cut(at, pixelAt, ref count, start + length + margin * unit, pixels + margin);
        return count;
    }

    private static void Cut(Span<float> at, Span<float> pixelAt, ref int count, float place, float pixel)
    {
        at[count] = place;
        pixelAt[count++] = pixel;
    }

    /// <summary>The part of a sprite that a clock's hand has passed.</summary>
    private void Pie(Sprite sprite, in Rect area, float degrees, Fill fill, Tint tint)
    {
        var shader = sprite.Whole;
        if (shader == null || area.IsEmpty || !Picture(tint)) return;
        Note(sprite);
        // The angles and the direction are part of the mark, so that a hand that moved counts as a
        // change.
        if (!Mark(area, [degrees, fill.StartAngle, fill.Reversed ? 1 : 0])) return;
        var from = sprite.Area;
        var half = new Vector2(from.Width, from.Height) / 2;
        var center = new Vector2(from.Left, from.Top) + half;

        pie.Reset();
        pie.MoveTo(center.X, center.Y);
        float start = fill.StartAngle, end = start + degrees;
        Hand(start);
        // The outline must bend at each corner of the picture that the hand has passed, or a
        // straight edge would cut it off. From 0 to 200 degrees these are 45 and 135; from 60 on,
        // 45 is skipped as it lies before the start.
        for (var corner = MathF.Floor(start / 90) * 90 + 45; corner < end; corner += 90)
            if (corner > start) Hand(corner);
        Hand(end);
        pie.Close();

        // The path is in the picture's pixels, like the shader, so the matrix has to lead from
        // there to the area.
        HoldPixels(from, area);
        paint.IsAntialias = true;
        Native.sk_paint_set_shader(paint.Handle, shader.Handle);
        // The detached path belongs to us and is deleted once drawn.
        var path = Native.sk_pathbuilder_detach_path(pie.Handle);
        Native.sk_canvas_draw_path(Canvas.Handle, path, paint.Handle);
        Native.sk_path_delete(path);
        Native.sk_paint_set_shader(paint.Handle, 0);
        paint.IsAntialias = false;

        void Hand(float angle)
        {
            // Zero degrees points up and angles grow clockwise, unless reversed. The reach
            // stretches the hand from the circle to the edge of the square: at 45 degrees it is
            // 1.41, which lands exactly in the corner.
            var (sin, cos) = MathF.SinCos((fill.Reversed ? -angle : angle) * MathF.PI / 180);
            var reach = 1 / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
            pie.LineTo(center.X + sin * reach * half.X, center.Y - cos * reach * half.Y);
        }
    }

    /// <param name="shader">What is seen on the triangles, in pixels as <see cref="scratchPixels"/> has them; null for colours alone.</param>
    private void Draw(SKShader? shader, Vector2* points, int count, ushort* indices, int indexCount, bool coloured, in Rect area)
    {
        // Notes come before Mark and cover only what this call uses, as leftovers in the arrays
        // would make equal frames look different.
        Note(new ReadOnlySpan<Vector2>(points, count));
        Note(new ReadOnlySpan<ushort>(indices, indexCount));
        if (shader != null) Note<Vector2>(scratchPixels.AsSpan(0, count));
        if (coloured) Note<uint>(scratchColours.AsSpan(0, count));
        if (!Mark(area, 0)) return;
        Hold(CanvasMatrix.Points);
        fixed (Vector2* pixels = scratchPixels)
        fixed (uint* colours = scratchColours)
        {
            // Skia copies the arrays, so they may be overwritten as soon as this call returns.
            var vertices = Native.sk_vertices_make_copy(SKVertexMode.Triangles, count, points,
                shader == null ? null : pixels, coloured ? colours : null, indexCount, indices);
            if (shader != null) Native.sk_paint_set_shader(paint.Handle, shader.Handle);
            Native.sk_canvas_draw_vertices(Canvas.Handle, vertices, SKBlendMode.Modulate, paint.Handle);
            if (shader != null) Native.sk_paint_set_shader(paint.Handle, 0);
            Native.sk_vertices_unref(vertices);
        }
    }

    /// <summary>
    /// Growing drops what the arrays held, so call this before filling them. The length of the
    /// points stands for all three arrays: 300 points make room for 512.
    /// </summary>
    private void Reserve(int points, int corners)
    {
        if (scratchPoints.Length < points)
        {
            var room = (int)BitOperations.RoundUpToPowerOf2((uint)points);
            scratchPoints = new Vector2[room];
            scratchPixels = new Vector2[room];
            scratchColours = new uint[room];
        }
        if (scratchCorners.Length < corners) scratchCorners = new ushort[BitOperations.RoundUpToPowerOf2((uint)corners)];
    }

    /// <summary>
    /// The small tolerance keeps coordinates that rounding pushed just past an edge from counting
    /// as repeats.
    /// </summary>
    private static bool Repeats(ReadOnlySpan<Vector2> textureCoordinates)
    {
        foreach (var place in textureCoordinates)
            if (place.X is < -0.001f or > 1.001f || place.Y is < -0.001f or > 1.001f) return true;
        return false;
    }

    /// <summary>
    /// Keeps the colour's own opacity, as the tint's is already in the paint. The clamp keeps each
    /// product within its byte; fractions are dropped, so 255 times 0.5 gives 127.
    /// </summary>
    private static uint Multiplied(uint colour, Tint by)
    {
        var r = (uint)((colour >> 16 & 255) * Math.Clamp(by.R, 0, 1));
        var g = (uint)((colour >> 8 & 255) * Math.Clamp(by.G, 0, 1));
        var b = (uint)((colour & 255) * Math.Clamp(by.B, 0, 1));
        return colour & 0xff000000 | r << 16 | g << 8 | b;
    }
}
