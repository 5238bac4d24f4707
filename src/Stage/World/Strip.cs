using System.Numerics;
using Stage.Drawing;

namespace Stage.World;

/// <summary>Builds a band along points.</summary>
internal static class Strip
{
    /// <summary>Fills the mesh with a band through <paramref name="points"/>, blended from the first end to the last.</summary>
    /// <param name="tile">Length of the band that one sprite covers, or 0 to stretch one over all of it.</param>
    internal static void Build(Mesh mesh, ReadOnlySpan<Vector2> points, float startWidth, float endWidth, Tint startTint, Tint endTint, float tile)
    {
        mesh.Points.Clear();
        mesh.TextureCoordinates.Clear();
        mesh.Colours.Clear();
        mesh.Triangles.Clear();
        var length = 0f;
        for (var i = 1; i < points.Length; i++) length += Vector2.Distance(points[i - 1], points[i]);
        if (length > 0) Add(mesh, points, length, startWidth, endWidth, startTint, endTint, tile);
        mesh.Changed();
    }

    private static void Add(Mesh mesh, ReadOnlySpan<Vector2> points, float length, float startWidth, float endWidth, Tint startTint, Tint endTint, float tile)
    {
        var passed = 0f;
        for (var i = 0; i < points.Length; i++)
        {
            if (i > 0) passed += Vector2.Distance(points[i - 1], points[i]);
            var part = passed / length;
            var before = Direction(points, i - 1);
            var after = Direction(points, i);
            if (before == default) before = after;
            if (after == default) after = before;
            // At a bend the edge runs through the middle of both sides; sharp bends are cut rather than drawn to a spike.
            var side = Vector2.Normalize(before + after is var sum && sum.LengthSquared() > 1e-6f ? sum : after);
            var stretch = 1 / Math.Max(0.5f, Vector2.Dot(side, after));
            var edge = new Vector2(-side.Y, side.X) * (startWidth + (endWidth - startWidth) * part) * stretch / 2;
            var along = tile > 0 ? passed / tile : part;
            var colour = Tint.Lerp(startTint, endTint, part);
            mesh.Points.Add(points[i] + edge);
            mesh.Points.Add(points[i] - edge);
            mesh.TextureCoordinates.Add(new Vector2(0, along));
            mesh.TextureCoordinates.Add(new Vector2(1, along));
            mesh.Colours.Add(colour);
            mesh.Colours.Add(colour);
            if (i > 0) mesh.AddQuad(2 * i - 2, 2 * i - 1, 2 * i + 1, 2 * i);
        }
    }

    private static Vector2 Direction(ReadOnlySpan<Vector2> points, int from)
    {
        if (from < 0 || from + 1 >= points.Length) return default;
        var way = points[from + 1] - points[from];
        return way.LengthSquared() > 1e-10f ? Vector2.Normalize(way) : default;
    }
}
