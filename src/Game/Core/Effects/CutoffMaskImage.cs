using Stage.Drawing;
using Stage.Ui;

namespace Game.Core;

/// <summary>A picture, or a plain area, that shows only where the mask above it is not.</summary>
public sealed class CutoffMaskImage : Graphic
{
    public CutoffMaskImage() => IgnoresMasks = true;

    public Sprite? Sprite { get; set; }

    protected override void Draw(Painter painter, in Rect area)
    {
        var mask = Node.GetAbove<Mask>();
        if (mask is not null)
        {
            var hole = mask.Box();
            painter.PushHole(Rect.Between(hole.PointTo(Box, hole.Area.Min), hole.PointTo(Box, hole.Area.Max)), mask.Radius);
        }

        if (Sprite is null)
            painter.Box(area, Colour);
        else
            painter.Sprite(Sprite, area, Colour);

        if (mask is not null)
            painter.PopClip();
    }
}
