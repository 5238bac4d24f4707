using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>The way from song to song over a page of the map: gold where the player has been, faint beyond.</summary>
public sealed class MapTrail : Graphic
{
    private const float Gap = 30, DotSize = 15;

    private readonly List<Placement> dots = [];
    private readonly Sprite dot = Art.Sprite("fx/dot");

    public MapTrail() => IsTarget = false;

    /// <param name="places">In the node's own coordinates, in the order of travel.</param>
    /// <param name="travelled">The number of places the player has reached.</param>
    public void Show(ReadOnlySpan<Vector2> places, int travelled)
    {
        dots.Clear();
        var (been, ahead) = (Palette.Gold.WithAlpha(0.95f).Packed, Palette.Ice.WithAlpha(0.4f).Packed);
        for (var i = 1; i < places.Length; i++)
        {
            var (from, to) = (places[i - 1], places[i]);
            var count = (int)(Vector2.Distance(from, to) * 1.08f / Gap);
            for (var k = 0; k < count; k++)
            {
                var t = (k + 0.5f) / count;
                // Swings out to the side first and comes in from it.
                var x = float.Lerp(from.X, to.X, t * t * (3 - 2 * t));
                dots.Add(new Placement(new Vector2(x, float.Lerp(from.Y, to.Y, t)), DotSize * dot.PixelsPerUnit / dot.Size.X, 0, i < travelled ? been : ahead));
            }
        }
    }

    protected override void Draw(Painter painter, in Rect area) => painter.Sprites(dot, System.Runtime.InteropServices.CollectionsMarshal.AsSpan(dots));
}
