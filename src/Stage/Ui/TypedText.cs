using System.Numerics;
using Stage.Drawing;
using Stage.Frame;

namespace Stage.Ui;

/// <summary>Draws the text of a <see cref="TextField"/> with its caret, and keeps the caret in sight.</summary>
internal sealed class TypedText : Graphic
{
    private const double Blink = 0.53;
    private const float CaretWidth = 4;

    private readonly TextLayout layout = new();
    private string? shownFor;
    private Vector2 scrolled;
    private Vector2 roomFor;
    private Vector2 full;
    private double caretMovedAt;
    private TextField? owner;
    private TextStyle? styleFor;
    private TextStyle plainStyle = TextStyle.Default;

    private TextField Field => owner is { IsDestroyed: false } && owner.Node == Node ? owner : owner = Node.Get<TextField>()!;

    /// <summary>It begins to blink anew, so that it is always seen where it goes.</summary>
    public void CaretMoved() => caretMovedAt = Time.RealNow;

    /// <summary>The letter in front of which a press sets the caret.</summary>
    public int LetterAt(Vector2 local)
    {
        var area = Prepare(Box.Area);
        return layout.LetterAt(new Vector2(local.X - area.X, local.Y - area.Top));
    }

    /// <summary>The letter above or below another one.</summary>
    public int LineAway(int letter, int lines)
    {
        Prepare(Box.Area);
        var place = layout.CaretAt(letter);
        return layout.LetterAt(new Vector2(place.X, place.Center.Y - lines * place.Height));
    }

    protected internal override void Draw(Painter painter, in Rect area)
    {
        var inside = Inside(area);
        var written = Prepare(area);
        painter.PushClip(inside.Grown(CaretWidth));
        if (Field.IsFocused)
            DrawSelection(painter, written);
        painter.Text(layout, written, Field.Text.Length == 0 ? Field.PlaceholderColour : Field.Colour);
        if (Field.IsFocused && (Time.RealNow - caretMovedAt) % (2 * Blink) < Blink)
            painter.Box(CaretIn(written), Field.CaretColour);
        painter.PopClip();
    }

    protected override void Destroyed() => layout.Dispose();

    private void DrawSelection(Painter painter, in Rect written)
    {
        var (start, end) = Field.Selection;
        var colour = Field.CaretColour.WithAlpha(0.35f);
        for (var letter = start; letter < end; letter++)
        {
            Rect from = layout.CaretAt(letter), to = layout.CaretAt(letter + 1);
            if (from.Y == to.Y)
                painter.Box(new Rect(written.X + Math.Min(from.X, to.X), written.Top + from.Y, MathF.Abs(to.X - from.X), from.Height), colour);
        }
    }

    private Rect CaretIn(in Rect written)
    {
        var place = layout.CaretAt(Field.Text.Length == 0 ? 0 : Field.Caret);
        return new Rect(written.X + place.X - CaretWidth / 2, written.Top + place.Y, CaretWidth, place.Height);
    }

    private Rect Inside(in Rect area)
    {
        var padding = Field.Padding;
        return new Rect(area.X + padding.Left, area.Y + padding.Bottom,
            Math.Max(1, area.Width - padding.Left - padding.Right), Math.Max(1, area.Height - padding.Bottom - padding.Top));
    }

    /// <summary>Brings the text up to date and gives the area that all of it takes, which may be larger than what is seen.</summary>
    private Rect Prepare(in Rect area)
    {
        if (!ReferenceEquals(styleFor, Field.Style))
        {
            styleFor = Field.Style;
            shownFor = null;
            plainStyle = Field.Style with { Rich = false, Wrap = Field.Input == TextInput.Lines, SmallestSize = 0 };
        }
        var wanted = Field.Text.Length == 0 ? Field.Placeholder : Field.Text;
        var inside = Inside(area);
        if (!ReferenceEquals(shownFor, wanted) || roomFor != inside.Size)
        {
            (shownFor, roomFor) = (wanted, inside.Size);
            layout.Style = plainStyle;
            layout.Text = Field.Input == TextInput.Password && Field.Text.Length > 0 ? new string('•', wanted.Length) : wanted;
            layout.Area = inside.Size;
            // A longer line gets all the room it needs, and is moved behind the window of the field.
            full = Vector2.Max(inside.Size, layout.Size);
            layout.Area = full;
        }
        if (!Field.IsFocused)
        {
            scrolled = Vector2.Zero;
        }
        else
        {
            var caret = layout.CaretAt(Field.Text.Length == 0 ? 0 : Field.Caret);
            scrolled.X = Math.Clamp(Math.Clamp(scrolled.X, caret.X - inside.Width, caret.X), 0, full.X - inside.Width);
            scrolled.Y = Math.Clamp(Math.Clamp(scrolled.Y, -caret.Y - inside.Height, -caret.Top), 0, full.Y - inside.Height);
        }
        return new Rect(inside.X - scrolled.X, inside.Top + scrolled.Y - full.Y, full.X, full.Y);
    }
}
