using System.Numerics;
using Stage.Drawing;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>
/// Lets a new picture of the stage spread from the line over the old one, like light over water. It lies on a grid whose
/// slices clear one after the other, the farther from the line the later.
/// </summary>
/// <remarks>Each run of slices that are equally clear is copied as it is; blended from corner to corner, they would take many times as long.</remarks>
internal sealed class StageWave : Drawn
{
    private const int Columns = 18, Rows = 32;

    /// <summary>Of the whole time: how long one slice takes, after the wave has reached it.</summary>
    private const float OneSlice = 0.4f;

    /// <summary>Steps from hidden to clear.</summary>
    private const int Steps = 16;

    private static readonly Vector2 size = new Vector2(StageView.Width, StageView.Height) / Letterbox.PixelsPerUnit;
    private static readonly Rect whole = Rect.Around(Vector2.Zero, size);

    private readonly float[] distances = new float[Columns * Rows];
    private readonly int[] clear = new int[Columns * Rows];
    private Sprite? picture;

    /// <param name="line">Where it starts, in units from the middle of the stage.</param>
    public void Begin(Sprite picture, float line)
    {
        this.picture = picture;
        var farthest = 0f;
        for (var i = 0; i < distances.Length; i++)
            farthest = Math.Max(farthest, distances[i] = Vector2.Distance(Slice(i / Columns, i % Columns, i % Columns + 1).Center, new Vector2(0, line)));
        for (var i = 0; i < distances.Length; i++) distances[i] /= farthest;
        Spread(0);
        IsOn = true;
    }

    /// <param name="part">From 0 to 1, when all of it is clear.</param>
    public void Spread(float part)
    {
        for (var i = 0; i < distances.Length; i++)
        {
            var now = Math.Clamp((part - distances[i] * (1 - OneSlice)) / OneSlice, 0, 1);
            clear[i] = (int)MathF.Round(now * now * (3 - 2 * now) * Steps);
        }
    }

    protected override void Draw(Painter painter, in Matrix3x2 view)
    {
        if (picture == null) return;
        painter.Transform = Node.WorldMatrix * view;
        for (var row = 0; row < Rows; row++)
            for (int from = 0, to; from < Columns; from = to)
            {
                var step = clear[row * Columns + from];
                for (to = from + 1; to < Columns && clear[row * Columns + to] == step;) to++;
                if (step == 0) continue;
                painter.PushClip(Slice(row, from, to));
                painter.Sprite(picture, whole, Tint.White.WithAlpha((float)step / Steps));
                painter.PopClip();
            }
    }

    protected override Rect MeasureBounds() => whole.Through(Node.WorldMatrix);

    private static Rect Slice(int row, int from, int to) => Rect.Between(
        new Vector2(Edge(whole.X, size.X, from, Columns), Edge(whole.Y, size.Y, row, Rows)),
        new Vector2(Edge(whole.X, size.X, to, Columns), Edge(whole.Y, size.Y, row + 1, Rows)));

    /// <summary>
    /// A hair off the even parts: in many windows those end in the middle of a pixel, which two neighbours may then each leave to the other.
    /// </summary>
    private static float Edge(float start, float length, int at, int count) =>
        start + length * at / count + (at == 0 || at == count ? 0 : 0.0037f);
}
