using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.App;

/// <summary>A picture that keeps its proportions: all of it in the box, or the box full of it.</summary>
public sealed class VImage : Graphic
{
    public enum FillType
    {
        Strecth = 0,
        Fill = 1,
        Fit = 2,
    }

    public Sprite? Sprite { get; set; }

    public FillType fillType { get; set; }

    /// <summary>Where the picture lies when there is room, or what of it is seen when there is not: 0 left or bottom, 1 right or top.</summary>
    public float alignX { get; set; }

    public float alignY { get; set; }

    public override Vector2 PreferredSize => Sprite?.Size ?? Vector2.Zero;

    /// <summary>Where the whole picture lies for a box.</summary>
    public Rect PlaceIn(in Rect area)
    {
        if (fillType == FillType.Strecth || Sprite == null)
            return area;
        var scale = area.Size / Sprite.Size;
        var size = Sprite.Size * (fillType == FillType.Fit ? Math.Min(scale.X, scale.Y) : Math.Max(scale.X, scale.Y));
        var start = area.Min + (area.Size - size) * new Vector2(alignX, alignY);
        return new Rect(start.X, start.Y, size.X, size.Y);
    }

    protected override void Draw(Painter painter, in Rect area)
    {
        if (Sprite == null)
            return;
        var isCut = fillType == FillType.Fill;
        if (isCut)
            painter.PushClip(area);
        painter.Sprite(Sprite, PlaceIn(area), Colour);
        if (isCut)
            painter.PopClip();
    }
}
