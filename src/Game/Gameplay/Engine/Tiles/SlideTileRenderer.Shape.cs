using System.Numerics;
using System.Runtime.InteropServices;
using Stage.Drawing;
using Stage.World;

namespace Game.Gameplay.Engine;

// The ribbon as it is seen: what the line mesh lays down straight is round at its ends and bends.
public sealed partial class SlideTileRenderer
{
    private const int Steps = 6;

    /// <summary>Radius of its corners; 0 draws the line mesh as it is, for sprites that bring their own ends.</summary>
    public float corner;

    /// <summary>How far before a bend the ribbon begins to turn.</summary>
    public float bend = 1;

    private readonly Mesh rounded = new();
    private float foot, top;

    private void Round()
    {
        var edges = CollectionsMarshal.AsSpan(lineMesh.vertices);
        Mesh = rounded;
        Mesh.Clear();
        if (edges.Length < 4) return;
        (foot, top) = (edges[0].Y, edges[^1].Y);
        var last = edges.Length / 2 - 1;
        AddEnd(Middle(edges, 0), Middle(edges, 1), lineMesh.colors[0], false);
        for (var i = 1; i < last; i++) AddBend(Middle(edges, i - 1), Middle(edges, i), Middle(edges, i + 1), lineMesh.colors[2 * i]);
        AddEnd(Middle(edges, last), Middle(edges, last - 1), lineMesh.colors[^1], true);
        for (var i = 0; i + 3 < Mesh.Points.Count; i += 2) Mesh.AddQuad(i, i + 1, i + 3, i + 2);
        Mesh.Changed();
    }

    private void AddEnd(Vector2 end, Vector2 inner, Tint colour, bool isTop)
    {
        var way = inner - end;
        var reach = Math.Min(corner / Math.Max(0.01f, Math.Abs(way.Y)), 0.5f);
        for (var i = 0; i <= Steps; i++)
        {
            // Closer together where the corner turns fastest.
            var part = (isTop ? Steps - i : i) / (float)Steps;
            Add(end + way * (reach * part * part), colour);
        }
    }

    private void AddBend(Vector2 before, Vector2 point, Vector2 after, Tint colour)
    {
        var from = Towards(point, before);
        var to = Towards(point, after);
        for (var i = 0; i <= Steps; i++)
        {
            var part = i / (float)Steps;
            Add(Vector2.Lerp(Vector2.Lerp(from, point, part), Vector2.Lerp(point, to, part), part), colour);
        }
    }

    private Vector2 Towards(Vector2 point, Vector2 other) => Vector2.Lerp(point, other, Math.Min(0.45f, bend / Math.Max(0.01f, Math.Abs(other.Y - point.Y))));

    private void Add(Vector2 middle, Tint colour)
    {
        var inside = corner - Math.Min(corner, Math.Min(middle.Y - foot, top - middle.Y));
        var half = lineMesh.width * 0.5f * lineMesh.scaleWidth - (corner - MathF.Sqrt(Math.Max(0, corner * corner - inside * inside)));
        Mesh.Points.Add(middle with { X = middle.X - half });
        Mesh.Points.Add(middle with { X = middle.X + half });
        // The sprite is the same all along; its ends are soft and would show.
        Mesh.TextureCoordinates.Add(new Vector2(0, 0.5f));
        Mesh.TextureCoordinates.Add(new Vector2(1, 0.5f));
        Mesh.Colours.Add(colour);
        Mesh.Colours.Add(colour);
    }

    private static Vector2 Middle(ReadOnlySpan<Vector2> edges, int index) => (edges[2 * index] + edges[2 * index + 1]) / 2;
}
