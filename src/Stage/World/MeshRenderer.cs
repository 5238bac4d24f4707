using System.Numerics;
using System.Runtime.InteropServices;
using Stage.Drawing;

namespace Stage.World;

/// <summary>Shows a mesh in the world.</summary>
public class MeshRenderer : Drawn, IColoured
{
    private static uint[] packed = new uint[256];

    public Mesh Mesh { get; set; } = new();

    /// <summary>The picture on the mesh; none for plain colours.</summary>
    public Sprite? Sprite { get; set; }

    public Tint Colour { get; set; } = Tint.White;

    public Blend Blend { get; set; }

    protected override int ShapeVersion => Mesh.Version;

    protected override Rect MeasureBounds() => Mesh.Bounds.Through(Node.WorldMatrix);

    protected internal override void Draw(Painter painter, in Matrix3x2 view)
    {
        painter.Transform = Node.WorldMatrix * view;
        DrawMesh(painter);
    }

    protected void DrawMesh(Painter painter)
    {
        var colours = CollectionsMarshal.AsSpan(Mesh.Colours);
        if (packed.Length < colours.Length) packed = new uint[colours.Length * 2];
        for (var i = 0; i < colours.Length; i++) packed[i] = colours[i].Packed;
        painter.Blend = Blend;
        painter.Triangles(Sprite, CollectionsMarshal.AsSpan(Mesh.Points), CollectionsMarshal.AsSpan(Mesh.TextureCoordinates),
            packed.AsSpan(0, colours.Length), CollectionsMarshal.AsSpan(Mesh.Triangles), Colour);
        painter.Blend = Blend.Normal;
    }
}
