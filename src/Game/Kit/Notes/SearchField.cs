using System.Numerics;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Where the player writes what to look for. It asks when they pause, or at each letter where the answer is at hand.</summary>
public sealed class SearchField : Part
{
    private const float IconSize = 48;

    private TextField entry = null!;
    private Box clear = null!;
    private string asked = "";

    /// <summary>Look for this now; empty for everything.</summary>
    public event Action<string>? Searched;

    /// <summary>The player emptied it with the button.</summary>
    public event Action? Cleared;

    public string Text => entry.Text;

    /// <summary>What the player writes in.</summary>
    public TextField Entry => entry;

    /// <summary>The pause in seconds; 0 asks at each letter.</summary>
    public float AskAfter { get; set; } = 0.25f;

    protected internal override Vector2 NaturalSize => new(1000, 96);

    protected internal override void Lay()
    {
        Box.AddArt("ui/field").IsTarget = true;
        Box.AddBox("Sign").PlaceMiddle(Anchor.Left, 52, 0, IconSize, IconSize).AddArt("icons/search", Palette.QuietText);
        entry = Box.With<TextField>(static text =>
        {
            (text.Style, text.Colour, text.PlaceholderColour) = (TypeScale.Text with { Wrap = false, Rich = false }, Palette.Text, Palette.QuietText);
            (text.Padding, text.MaxLength) = (new Border(92, 12, 104, 12), 60);
        });
        clear = Box.AddBox("Clear").PlaceMiddle(Anchor.Right, -48, 0, 64, 64);
        clear.AddRoundButton("close", Clear);
        clear.Node.IsOn = false;
        entry.Changed += OnChanged;
        entry.Submitted += _ => Ask();
    }

    /// <param name="invitation">Seen while it is empty.</param>
    public SearchField Show(Words invitation, Action<string> search)
    {
        entry.Invite(invitation);
        Searched += search;
        return this;
    }

    private void OnChanged(string text)
    {
        clear.Node.IsOn = text.Length > 0;
        Tween.Stop(this);
        if (text.Length == 0 || AskAfter <= 0) Ask();
        else Tween.Call(AskAfter, Ask, this).RealTime();
    }

    private void Clear()
    {
        entry.Text = "";
        Cleared?.Invoke();
    }

    private void Ask()
    {
        Tween.Stop(this);
        var wanted = entry.Text.Trim();
        if (wanted == asked) return;
        asked = wanted;
        Searched?.Invoke(wanted);
    }
}
