using System.Numerics;
using System.Runtime.InteropServices;
using Stage.Drawing;

namespace Stage.World;

/// <summary>A band through points, given in the node's coordinates.</summary>
public sealed class Ribbon : MeshRenderer
{
    private readonly List<Vector2> points = [];
    private bool changed;

    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    public Tint StartColour { get; set; } = Tint.White;

    public Tint EndColour { get; set; } = Tint.White;

    /// <summary>Length of the band that one sprite covers; 0 stretches one over all of it.</summary>
    public float TileLength { get; set; }

    public void SetPoints(ReadOnlySpan<Vector2> path)
    {
        points.Clear();
        points.AddRange(path);
        Rebuild();
    }

    /// <summary>To be called after changing widths, colours or the tile's length.</summary>
    public void Rebuild() => changed = true;

    protected override int ShapeVersion
    {
        get
        {
            if (changed)
            {
                changed = false;
                Strip.Build(Mesh, CollectionsMarshal.AsSpan(points), StartWidth, EndWidth, StartColour, EndColour, TileLength);
            }
            return base.ShapeVersion;
        }
    }
}
