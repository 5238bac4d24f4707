using System.Numerics;
using Stage.Drawing;

namespace Stage.Ui;

/// <summary>A text in the interface. Rich tags, best fit, wrapping and alignment are part of its <see cref="TextStyle"/>.</summary>
/// <remarks>What happens to a text that does not fit is in Label.Overflow.cs.</remarks>
public sealed partial class Label : Graphic
{
    private readonly TextLayout layout = new();
    private readonly TextLayout measure = new();
    private string text = "";
    private Vector2 preferred;
    private float measuredWidth = float.NaN;
    private float measuredHeight;
    private bool isMeasured;

    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value)
                return;
            text = value;
            layout.Text = value;
            Remeasure();
        }
    }

    /// <summary>Share one for all labels of a kind.</summary>
    public TextStyle Style
    {
        get => layout.Style;
        set
        {
            if (layout.Style == value)
                return;
            layout.Style = value;
            Remeasure();
        }
    }

    /// <summary>Drawn around the letters where its width is above 0.</summary>
    public Tint OutlineColour { get; set; } = Tint.Black;

    public float OutlineWidth { get; set; }

    /// <summary>Takes the place of the colour, whose opacity still counts.</summary>
    public TextGradient? Gradient { get; set; }

    /// <summary>Drawn below the letters, moved by <see cref="ShadowOffset"/>.</summary>
    public Tint ShadowColour { get; set; } = Tint.Clear;

    public Vector2 ShadowOffset { get; set; } = new(0, -3);

    /// <summary>The size at which nothing wraps or shrinks.</summary>
    public override Vector2 PreferredSize
    {
        get
        {
            if (!isMeasured)
            {
                preferred = Measuring().PreferredSize;
                isMeasured = true;
            }
            return preferred;
        }
    }

    /// <summary>The font size in use, smaller than the style's where the text had to shrink.</summary>
    public float FittedSize
    {
        get
        {
            layout.Area = Box.Size;
            return layout.FittedSize;
        }
    }

    public int LineCount
    {
        get
        {
            layout.Area = Box.Size;
            return layout.LineCount;
        }
    }

    public override float PreferredHeight(float width)
    {
        if (!Style.Wrap)
            return PreferredSize.Y;
        if (measuredWidth != width)
        {
            measuredWidth = width;
            measuredHeight = Measuring().Measure(width).Y;
        }
        return measuredHeight;
    }

    protected internal override void Draw(Painter painter, in Rect area)
    {
        if (text.Length == 0)
            return;
        switch (Overflow)
        {
            case TextOverflow.Cut:
                painter.PushClip(area);
                DrawText(painter, area);
                painter.PopClip();
                break;
            case TextOverflow.Scroll when PreferredSize.X > area.Width:
                DrawScrolling(painter, area);
                break;
            case TextOverflow.Shorten:
                Shorten(area.Size);
                DrawText(painter, area);
                break;
            default:
                DrawText(painter, area);
                break;
        }
    }

    protected override void Destroyed() => layout.Dispose();

    private void DrawText(Painter painter, in Rect area)
    {
        if (ShadowColour.A > 0)
            painter.TextEdge(layout, area.Moved(ShadowOffset), ShadowColour with { A = ShadowColour.A * Colour.A }, OutlineWidth);
        if (OutlineWidth > 0)
            painter.TextEdge(layout, area, OutlineColour with { A = OutlineColour.A * Colour.A }, OutlineWidth);
        if (Gradient != null)
            painter.Text(layout, area, Gradient, Colour.A);
        else
            painter.Text(layout, area, Colour);
    }

    /// <summary>Measuring has a layout of its own, so that it never disturbs the one that is drawn.</summary>
    private TextLayout Measuring()
    {
        measure.Text = text;
        measure.Style = Style;
        return measure;
    }

    private void Remeasure()
    {
        isMeasured = false;
        measuredWidth = float.NaN;
        shortenedFor = default;
        shownSince = double.NaN;
        ContentChanged();
    }
}
