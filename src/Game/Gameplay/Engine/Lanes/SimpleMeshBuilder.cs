using System.Numerics;
using Stage.Drawing;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Builds a mesh anew whenever its shape changes, in lists that it keeps.</summary>
public partial class SimpleMeshBuilder : ICloneable
{
    public Mesh mesh = new();

    public List<Vector2> vertices => mesh.Points;

    public List<Vector2> uvs => mesh.TextureCoordinates;

    public List<Tint> colors => mesh.Colours;

    public List<ushort> triangles => mesh.Triangles;

    public void Clear() => mesh.Clear();

    /// <summary>Shows what the lists hold.</summary>
    public void Internal_Build() => mesh.Changed();

    /// <summary>The same settings on a mesh of its own.</summary>
    public virtual object Clone()
    {
        var copy = (SimpleMeshBuilder)MemberwiseClone();
        copy.mesh = new Mesh();
        return copy;
    }
}
