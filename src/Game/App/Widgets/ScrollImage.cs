using System.Collections;
using Stage.Drawing;
using Stage.Frame;
using Stage.Routines;
using Stage.Ui;

namespace Game.App;

/// <summary>A picture that slides sideways through its box, again and again, with a pause between.</summary>
public sealed class ScrollImage : Graphic
{
    public Sprite? Sprite { get; set; }

    /// <summary>Widths of the box a second.</summary>
    public float speed { get; set; }

    public float min { get; set; } = -1;

    public float max { get; set; } = 1;

    /// <summary>Seconds that it waits after each round.</summary>
    public float delayTime { get; set; }

    /// <summary>How far it is to the right of the box's left edge, in widths of the box.</summary>
    public float offsetPercent { get; set; }

    protected override void Enabled() => Run(Slide());

    protected override void Draw(Painter painter, in Rect area)
    {
        if (Sprite == null)
            return;
        var width = area.Height / Sprite.Size.Y * Sprite.Size.X;
        var shown = new Rect(area.X + area.Width * offsetPercent, area.Y, width, area.Height);
        if (!shown.Overlaps(area))
            return;
        painter.PushClip(area);
        painter.Sprite(Sprite, shown, Colour);
        painter.PopClip();
    }

    private IEnumerator Slide()
    {
        while (true)
        {
            offsetPercent += speed * Time.Delta;
            if (offsetPercent > max || offsetPercent < min)
            {
                offsetPercent = offsetPercent > max ? min : max;
                yield return Wait.Seconds(delayTime);
            }
            yield return null;
        }
    }
}
