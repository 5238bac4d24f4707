using System.Globalization;
using Stage.Device;
using Stage.Platform;

namespace Stage.Ui;

// Writing. While a field is focused, no key reaches anyone else.
public sealed partial class TextField
{
    /// <summary>Hears each key before the field, and answers true to keep it: a list of results wants the arrows.</summary>
    public Func<KeyEvent, bool>? KeyFilter { get; set; }

    private bool Take(KeyEvent happened)
    {
        if (KeyFilter?.Invoke(happened) == true)
            return true;
        if (happened.Phase == KeyPhase.Text)
            Write(happened.Text);
        else if (happened.Phase is KeyPhase.Down or KeyPhase.Repeat)
            Press(happened);
        return true;
    }

    private void Press(in KeyEvent key)
    {
        var selecting = (key.Modifiers & KeyModifiers.Shift) != 0;
        if ((key.Modifiers & KeyModifiers.Command) != 0)
        {
            Shortcut(key, selecting);
            return;
        }
        var (start, end) = Selection;
        switch (key.Key)
        {
            case Key.Backspace:
                Replace(start == end ? Before(start) : start, end, "");
                break;
            case Key.Delete:
                Replace(start, start == end ? After(end) : end, "");
                break;
            case Key.Left:
                MoveTo(selecting || start == end ? Before(caret) : start, selecting);
                break;
            case Key.Right:
                MoveTo(selecting || start == end ? After(caret) : end, selecting);
                break;
            case Key.Up or Key.Down when Input == TextInput.Lines:
                MoveTo(Node.Get<TypedText>()?.LineAway(caret, key.Key == Key.Up ? -1 : 1) ?? caret, selecting);
                break;
            case Key.Home or Key.Up:
                MoveTo(0, selecting);
                break;
            case Key.End or Key.Down:
                MoveTo(text.Length, selecting);
                break;
            case Key.Enter or Key.KeypadEnter when Input == TextInput.Lines:
                Write("\n");
                break;
            case Key.Enter or Key.KeypadEnter:
                Submitted?.Invoke(text);
                Leave();
                break;
            case Key.Escape or Key.Tab:
                Leave();
                break;
        }
    }

    private void Shortcut(in KeyEvent key, bool selecting)
    {
        var (start, end) = Selection;
        switch (key.Symbol)
        {
            case 'a':
                Select(0, text.Length);
                break;
            case 'c' or 'x' when start < end && Input != TextInput.Password:
                Clipboard.Text = text[start..end];
                if (key.Symbol == 'x')
                    Replace(start, end, "");
                break;
            case 'v':
                Write(Clipboard.Text);
                break;
            default:
                if (key.Key is Key.Left or Key.Right)
                    MoveTo(key.Key == Key.Left ? 0 : text.Length, selecting);
                else if (key.Key is Key.Backspace)
                    Replace(0, end, "");
                break;
        }
    }

    private void Write(string typed)
    {
        var (start, end) = Selection;
        var room = MaxLength > 0 ? MaxLength - text.Length + end - start : int.MaxValue;
        var taken = Allowed(typed, room);
        if (taken.Length > 0)
            Replace(start, end, taken);
    }

    private void Replace(int start, int end, string with)
    {
        if (start == end && with.Length == 0)
            return;
        text = string.Concat(text.AsSpan(0, start), with, text.AsSpan(end));
        caret = anchor = start + with.Length;
        CaretMoved();
        Changed?.Invoke(text);
    }

    private void MoveTo(int letter, bool selecting)
    {
        caret = letter;
        if (!selecting)
            anchor = letter;
        CaretMoved();
    }

    /// <summary>Where the letter in front of an index begins; what looks like one letter is deleted as one.</summary>
    private int Before(int index)
    {
        var start = 0;
        for (var next = 0; next < index; next = After(next))
            start = next;
        return start;
    }

    private int After(int index) =>
        index >= text.Length ? text.Length : index + StringInfo.GetNextTextElementLength(text.AsSpan(index));
}
