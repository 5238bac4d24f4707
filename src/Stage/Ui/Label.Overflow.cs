using System.Numerics;
using Stage.Drawing;
using Stage.Frame;

namespace Stage.Ui;

// Texts that are larger than their box.
public sealed partial class Label
{
    private const double RestBeforeScrolling = 1.5;
    private const float ScrollSpeed = 90;
    private const float ScrollGap = 90;

    private static readonly Markup tags = new();
    private TextOverflow overflow;
    private Vector2 shortenedFor;
    private double shownSince = double.NaN;

    /// <summary>What happens to a text that the box has no room for.</summary>
    public TextOverflow Overflow
    {
        get => overflow;
        set
        {
            if (overflow == value)
                return;
            overflow = value;
            layout.Text = text;
            shortenedFor = default;
        }
    }

    /// <summary>Measuring a text that hangs over would cost more than drawing it in vain.</summary>
    protected internal override float Overhang => overflow == TextOverflow.Show ? Screen.Width : OutlineWidth + ShadowOffset.Length();

    /// <summary>Rests, runs out to the left while it comes in again from the right, and rests.</summary>
    private void DrawScrolling(Painter painter, in Rect area)
    {
        if (double.IsNaN(shownSince))
            shownSince = Time.RealNow;
        var length = PreferredSize.X;
        var round = RestBeforeScrolling + (length + ScrollGap) / ScrollSpeed;
        var moved = (float)Math.Max((Time.RealNow - shownSince) % round - RestBeforeScrolling, 0) * ScrollSpeed;

        painter.PushClip(area);
        var line = new Rect(area.X - moved, area.Y, length, area.Height);
        DrawText(painter, line);
        if (length + ScrollGap - moved < area.Width)
            DrawText(painter, line.Moved(new Vector2(length + ScrollGap, 0)));
        painter.PopClip();
    }

    /// <summary>Finds the longest beginning of the text that fits with "…" behind it.</summary>
    private void Shorten(Vector2 room)
    {
        if (shortenedFor == room)
            return;
        shortenedFor = room;
        if (Fits(text, room))
            return;
        int fits = 0, tooLong = Measuring().Letters.Length;
        while (tooLong - fits > 1)
        {
            var middle = (fits + tooLong) / 2;
            if (Fits(Beginning(middle), room))
                fits = middle;
            else
                tooLong = middle;
        }
        layout.Text = Beginning(fits);
    }

    private bool Fits(string candidate, Vector2 room)
    {
        layout.Text = candidate;
        layout.Area = room;
        var size = layout.Size;
        return size.X <= room.X + 0.01f && size.Y <= room.Y + 0.01f;
    }

    /// <summary>So many letters with the tags among them.</summary>
    private string Beginning(int letters)
    {
        tags.Read("", true, Style.Size);
        var end = 0;
        while (end < text.Length && letters > 0)
        {
            var close = Style.Rich && text[end] == '<' ? text.IndexOf('>', end) : -1;
            if (close > 0 && tags.Apply(text.AsSpan(end + 1, close - end - 1)))
            {
                end = close + 1;
                continue;
            }
            end += char.IsSurrogatePair(text, end) ? 2 : 1;
            letters--;
        }
        return string.Concat(text.AsSpan(0, end).TrimEnd(), "…");
    }
}
