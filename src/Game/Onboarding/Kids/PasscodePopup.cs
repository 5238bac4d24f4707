using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Takes the PIN on a pad of digits or from the keyboard: the one in use, or a new one, which has to be typed twice.</summary>
public sealed class PasscodePopup : SVView
{
    private const float DotSize = 36, KeyHeight = 124;

    private readonly List<Image> dots = [];
    private Dialog card = null!;
    private string typed = "", chosen = "";
    private bool isNew;
    private string result = DevicePasscode.CANCELED;

    /// <param name="data">Whether a new PIN is chosen.</param>
    public override void OnSet(object? data)
    {
        isNew = data is true;
        (chosen, result) = ("", DevicePasscode.CANCELED);
        Ask(isNew ? "Pin.Choose" : "Pin.Enter");
    }

    /// <summary>Answers once the pop-up has left the history, for whoever hears it may open the next one.</summary>
    public override void OnClose()
    {
        if (result.Length == 0) return;
        var ended = result;
        result = typed = chosen = "";
        base.OnClose();
        DevicePasscode.OnEvaluatePolicyFinished(ended);
    }

    protected override void Enabled()
    {
        base.Enabled();
        Keyboard.Add(Take);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Keyboard.Remove(Take);
    }

    [Template(InfoPrefabs.path + nameof(PasscodePopup))]
    private static void Build(Node node) => node.Add<PasscodePopup>(popup =>
    {
        popup.card = Dialog.Build(node, "Pin.Title", popup.OnClose);
        var row = popup.card.Content.AddBox("Dots");
        row.Height = 2 * DotSize;
        for (var i = 0; i < Pin.Length; i++)
            popup.dots.Add(row.AddBox("Dot").PlaceMiddle(Anchor.Middle, (i - (Pin.Length - 1) / 2f) * 2 * DotSize, 0, DotSize, DotSize).AddPlain(Palette.QuietText, DotSize / 2));
        foreach (var digits in (string[])["123", "456", "789", " 0<"])
        {
            var line = popup.card.Content.AddColumns(KeyHeight);
            foreach (var digit in digits) popup.AddKey(line, digit);
        }
    });

    private void AddKey(Box line, char digit)
    {
        if (digit == ' ') line.AddBox("Gap").With<LayoutItem>(static gap => gap.Preferred = new Vector2(0, -1));
        else if (digit == '<') line.AddPart<ActionButton>("Erase").Show("Pin.Erase").OnClick(Erase);
        else line.AddPart<ActionButton>("Digit" + digit).Show(Words.Plain(digit.ToString())).OnClick(() => Type(digit));
    }

    private bool Take(KeyEvent happened)
    {
        if (happened.Key is Key.Backspace && happened.Phase == KeyPhase.Down) Erase();
        else if (happened.Key is < Key.Digit1 or > Key.Digit0) return false;
        else if (happened.Phase == KeyPhase.Down) Type((char)('0' + (happened.Key - Key.Digit1 + 1) % 10));
        return true;
    }

    private void Type(char digit)
    {
        if (result.Length == 0) return;
        typed += digit;
        ShowDots();
        if (typed.Length == Pin.Length) Check();
    }

    private void Erase()
    {
        typed = typed.Length > 0 ? typed[..^1] : "";
        ShowDots();
    }

    private void Check()
    {
        if (!isNew && !Pin.Fits(typed))
        {
            Ask("Pin.Wrong");
        }
        else if (isNew && chosen.Length == 0)
        {
            chosen = typed;
            Ask("Pin.Again");
        }
        else if (isNew && chosen != typed)
        {
            chosen = "";
            Ask("Pin.Differs");
        }
        else
        {
            if (isNew) Pin.Keep(typed);
            result = DevicePasscode.SUCCESS;
            OnClose();
        }
    }

    private void Ask(string question)
    {
        typed = "";
        card.Say(question);
        ShowDots();
    }

    private void ShowDots()
    {
        for (var i = 0; i < dots.Count; i++) dots[i].Colour = i < typed.Length ? Palette.Aqua : Palette.QuietText.WithAlpha(0.35f);
    }
}
