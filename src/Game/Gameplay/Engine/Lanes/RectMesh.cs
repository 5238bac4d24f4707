using System.Numerics;
using Stage.Drawing;

namespace Game.Gameplay.Engine;

/// <summary>A plain rectangle around its origin.</summary>
public sealed class RectMesh : SimpleMeshBuilder
{
    public float width = 10, height = 10;

    public void Build()
    {
        Clear();
        var (x, y) = (width / 2, height / 2);
        vertices.AddRange([new(-x, y), new(x, y), new(x, -y), new(-x, -y)]);
        for (var i = 0; i < 4; i++)
        {
            colors.Add(Tint.White);
            uvs.Add(Vector2.Zero);
        }
        triangles.AddRange([0, 1, 3, 1, 2, 3]);
        Internal_Build();
    }
}
