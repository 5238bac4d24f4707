using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A button with words that name what it does, and an icon where it helps.</summary>
public sealed class ActionButton : Part
{
    public const float Height = 112, MainHeight = 124;

    private const float IconSize = 56, IconGap = 16;

    /// <summary>Narrower ones keep less free, so that their word is not torn.</summary>
    private const float Narrow = 320, NarrowSide = 16, SmallIcon = 44;

    /// <summary>The lit face of a button sits higher than its foot.</summary>
    private const float Foot = 8;

    private Image face = null!, icon = null!;
    private Label label = null!;
    private Spinner? spinner;

    /// <summary>What icon and words were placed for.</summary>
    private (float Width, string Text) placed;

    public Button Button { get; private set; } = null!;

    protected internal override Vector2 NaturalSize => new(560, KidMode.HeightOf(Height));

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/button-quiet");
        face.IsTarget = true;
        // Other languages need more room, and what a button does has to be read whole: then it takes two lines.
        label = Box.AddBox("Text").AddWords("", TypeScale.Button with { Wrap = true, LineSpacing = 0.85f });
        label.Overflow = TextOverflow.Shorten;
        icon = Box.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, Foot / 2, IconSize, IconSize).AddArt("icons/play");
        icon.Node.IsOn = false;
        Button = Box.With<Button>();
        PlaceText(false);
    }

    public ActionButton Show(Words words, ButtonLook look = ButtonLook.Quiet, string? sign = null)
    {
        face.Sprite = Art.Sprite("ui/button-" + look.ToString().ToLowerInvariant());
        label.Say(words);
        label.Colour = look switch { ButtonLook.Gold => Palette.TextOnGold, ButtonLook.Mint => Palette.NightBlue, _ => Palette.Text };
        icon.ShowIcon(sign, sign?.StartsWith("items/", StringComparison.Ordinal) == true ? null : label.Colour);
        PlaceText(icon.Node.IsOn);
        return this;
    }

    public ActionButton OnClick(Action clicked)
    {
        Button.OnClick(clicked);
        return this;
    }

    /// <summary>Turns a wheel in place of the words, and takes no press, until what it started has answered.</summary>
    public void Wait(bool isWaiting)
    {
        Button.Interactable = !isWaiting;
        label.Node.IsOn = !isWaiting;
        if (spinner == null && isWaiting) spinner = Box.AddPart<Spinner>().At(Anchor.Middle, 0, Foot / 2);
        if (spinner != null) spinner.Node.IsOn = isWaiting;
    }

    /// <summary>Many a screen makes the button wider or narrower later, and another language has longer words.</summary>
    protected override void LateUpdate()
    {
        if (placed != (Box.Width, label.Text)) PlaceText(icon.Node.IsOn);
    }

    /// <summary>Icon and words stand in the middle together.</summary>
    private void PlaceText(bool hasIcon)
    {
        placed = (Box.Width, label.Text);
        var (side, size) = Box.Width < Narrow ? (NarrowSide, SmallIcon) : (Space.InCard, IconSize);
        var room = hasIcon ? size + IconGap : 0;
        label.Box.Fill(side + room, Foot, side, 0);
        if (!hasIcon) return;
        var written = label.PreferredSize.X * label.FittedSize / label.Style.Size;
        var half = Math.Min(written, Box.Width - 2 * side - room) / 2;
        icon.Box.PlaceMiddle(Anchor.Middle, -half - IconGap / 2, Foot / 2, size, size);
    }
}
