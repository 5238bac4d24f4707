using System.Globalization;
using Stage.Drawing;
using Stage.Pointers;

namespace Stage.Ui;

/// <summary>A text that the player can write. Put a picture on the same node for its background.</summary>
/// <remarks>What keys do is in TextField.Keys.cs, drawing in <see cref="TypedText"/>.</remarks>
public sealed partial class TextField : Control, IPointerDown, IPointerDrag, IPointerClick
{
    private string text = "";
    private int caret;
    private int anchor;

    public TextField() => GivesWay = false;

    /// <summary>The field that is written in.</summary>
    public static TextField? Focused { get; private set; }

    public event Action<string>? Changed;

    /// <summary>The player pressed Enter.</summary>
    public event Action<string>? Submitted;

    /// <summary>The player began to write.</summary>
    public event Action? Entered;

    /// <summary>The player is done, with or without Enter.</summary>
    public event Action<string>? Left;

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;
            SetQuietly(value);
            Changed?.Invoke(text);
        }
    }

    /// <summary>Seen while the field is empty.</summary>
    public string Placeholder { get; set; } = "";

    public TextInput Input { get; set; }

    /// <summary>The most letters it takes; 0 sets no limit.</summary>
    public int MaxLength { get; set; }

    public TextStyle Style { get; set; } = new() { Size = 40, Rise = TextRise.Middle };

    public Tint Colour { get; set; } = Tint.White;

    public Tint PlaceholderColour { get; set; } = Tint.White.WithAlpha(0.45f);

    /// <summary>The caret and, fainter, what is selected.</summary>
    public Tint CaretColour { get; set; } = Tint.FromRgb(0x7eb6ff);

    /// <summary>Room between the edge and the text.</summary>
    public Border Padding { get; set; } = new(28, 12, 28, 12);

    public bool IsFocused => Focused == this;

    /// <summary>The index of the letter behind the caret.</summary>
    public int Caret => caret;

    /// <summary>What is selected, from its first letter up to before its end.</summary>
    public (int Start, int End) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    /// <summary>Sets the text without raising <see cref="Changed"/>.</summary>
    public void SetQuietly(string? value)
    {
        text = Allowed(value ?? "", MaxLength > 0 ? MaxLength : int.MaxValue);
        caret = anchor = Math.Min(caret, text.Length);
    }

    /// <summary>Begins writing at the end of the text.</summary>
    public void Focus()
    {
        if (IsFocused || !CanBePressed || !IsLive)
            return;
        Focused?.Leave();
        Focused = this;
        caret = anchor = text.Length;
        CaretMoved();
        Keyboard.Add(Take);
        Keyboard.WantsText = true;
        PointerHub.Pressing += LeaveWhenPressedElsewhere;
        Entered?.Invoke();
    }

    public void Leave()
    {
        if (!IsFocused)
            return;
        Focused = null;
        Keyboard.Remove(Take);
        Keyboard.WantsText = false;
        PointerHub.Pressing -= LeaveWhenPressedElsewhere;
        Left?.Invoke(text);
    }

    public void Select(int start, int end)
    {
        anchor = Math.Clamp(start, 0, text.Length);
        caret = Math.Clamp(end, 0, text.Length);
        CaretMoved();
    }

    protected override void Created()
    {
        if (Node.Get<TypedText>() == null)
            Node.Add<TypedText>();
    }

    protected override void Disabled()
    {
        Leave();
        base.Disabled();
    }

    /// <summary>What the field takes of a text, cut to whole letters.</summary>
    private string Allowed(string value, int room)
    {
        var taken = new System.Text.StringBuilder(value.Length);
        var letters = StringInfo.GetTextElementEnumerator(value.Replace("\r\n", "\n").Replace('\r', '\n'));
        while (letters.MoveNext())
        {
            var letter = letters.GetTextElement();
            var fits = letter == "\n" ? Input == TextInput.Lines
                : Input == TextInput.Digits ? letter.Length == 1 && char.IsAsciiDigit(letter[0])
                : !char.IsControl(letter[0]);
            if (!fits)
                continue;
            if (taken.Length + letter.Length > room)
                break;
            taken.Append(letter);
        }
        return taken.ToString();
    }

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        IsPressed = CanBePressed;
        if (IsFocused)
            PutCaret(pointer, keepAnchor: false);
    }

    void IPointerDrag.PointerDrag(in Pointer pointer)
    {
        if (IsFocused)
            PutCaret(pointer, keepAnchor: true);
        else
            PassOn(pointer);
    }

    void IPointerClick.PointerClick(in Pointer pointer)
    {
        LetGo();
        if (IsFocused)
            return;
        Focus();
        if (IsFocused)
            PutCaret(pointer, keepAnchor: false);
    }

    private void PutCaret(in Pointer pointer, bool keepAnchor)
    {
        // Over an empty field the letters are those of the invitation.
        caret = Math.Min(Node.Get<TypedText>()?.LetterAt(Box.FromScreen(pointer.Screen)) ?? text.Length, text.Length);
        if (!keepAnchor)
            anchor = caret;
        CaretMoved();
    }

    private void LeaveWhenPressedElsewhere(Pointer pointer)
    {
        if (pointer.Hit == null || PointerHub.Above<TextField>(pointer.Hit) != this)
            Leave();
    }

    private void CaretMoved() => Node.Get<TypedText>()?.CaretMoved();
}
