using System.Numerics;
using Stage.Drawing;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>
/// Lets a new picture of the stage spread from the line over the old one, like light over water. It lies on a grid whose
/// corners clear one after the other, the farther from the line the later; in one drawing, however many there are.
/// </summary>
internal sealed class StageWave : MeshRenderer
{
    private const int Columns = 9, Rows = 16;

    /// <summary>Of the whole time: how long one corner takes, after the wave has reached it.</summary>
    private const float OneCorner = 0.4f;

    private readonly float[] distances = new float[(Columns + 1) * (Rows + 1)];

    public StageWave()
    {
        for (var row = 0; row <= Rows; row++)
            for (var column = 0; column <= Columns; column++)
            {
                var at = new Vector2((float)column / Columns, (float)row / Rows);
                Mesh.Points.Add((at - new Vector2(0.5f)) * new Vector2(StageView.Width, StageView.Height) / 100);
                Mesh.TextureCoordinates.Add(at);
                Mesh.Colours.Add(Tint.Clear);
                if (row == Rows || column == Columns) continue;
                var corner = row * (Columns + 1) + column;
                Mesh.AddQuad(corner, corner + 1, corner + Columns + 2, corner + Columns + 1);
            }
        Mesh.Changed();
    }

    /// <param name="line">Where it starts, in units from the middle of the stage.</param>
    public void Begin(Sprite picture, float line)
    {
        Sprite = picture;
        var farthest = 0f;
        for (var i = 0; i < distances.Length; i++) farthest = Math.Max(farthest, distances[i] = Vector2.Distance(Mesh.Points[i], new Vector2(0, line)));
        for (var i = 0; i < distances.Length; i++) distances[i] /= farthest;
        Spread(0);
        IsOn = true;
    }

    /// <param name="part">From 0 to 1, when all of it is clear.</param>
    public void Spread(float part)
    {
        for (var i = 0; i < distances.Length; i++)
        {
            var clear = Math.Clamp((part - distances[i] * (1 - OneCorner)) / OneCorner, 0, 1);
            Mesh.Colours[i] = Tint.White.WithAlpha(clear * clear * (3 - 2 * clear));
        }
    }
}
