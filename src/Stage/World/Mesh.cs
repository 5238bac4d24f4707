using System.Numerics;
using System.Runtime.InteropServices;
using Stage.Drawing;

namespace Stage.World;

/// <summary>Triangles whose corners, colours and texture coordinates may change at any time. Call <see cref="Changed"/> after moving corners.</summary>
public sealed class Mesh : ICloneable
{
    public List<Vector2> Points { get; } = [];

    /// <summary>For each point its place in the sprite, from (0, 0) at the bottom left to (1, 1).</summary>
    public List<Vector2> TextureCoordinates { get; } = [];

    /// <summary>For each point its colour, or none at all for white.</summary>
    public List<Tint> Colours { get; } = [];

    /// <summary>Three indices of points for each triangle.</summary>
    public List<ushort> Triangles { get; } = [];

    public Rect Bounds { get; private set; }

    /// <summary>Counts the calls of <see cref="Changed"/>.</summary>
    public int Version { get; private set; }

    public void Clear()
    {
        Points.Clear();
        TextureCoordinates.Clear();
        Colours.Clear();
        Triangles.Clear();
        Changed();
    }

    public void Changed()
    {
        Version++;
        Bounds = Rect.Around(CollectionsMarshal.AsSpan(Points));
    }

    public object Clone()
    {
        var copy = new Mesh();
        copy.Points.AddRange(Points);
        copy.TextureCoordinates.AddRange(TextureCoordinates);
        copy.Colours.AddRange(Colours);
        copy.Triangles.AddRange(Triangles);
        copy.Changed();
        return copy;
    }

    /// <summary>Adds the two triangles of a four-cornered piece, its corners given around it.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        Triangles.Add((ushort)a);
        Triangles.Add((ushort)b);
        Triangles.Add((ushort)c);
        Triangles.Add((ushort)a);
        Triangles.Add((ushort)c);
        Triangles.Add((ushort)d);
    }
}
