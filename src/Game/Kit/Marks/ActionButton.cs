using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A button with words that name what it does, and an icon where it helps.</summary>
public sealed class ActionButton : Part
{
    public const float Height = 112, MainHeight = 124;

    private const float IconSize = 56, IconGap = 16;

    /// <summary>The lit face of a button sits higher than its foot.</summary>
    private const float Foot = 8;

    private Image face = null!, icon = null!;
    private Label label = null!;
    private Spinner? spinner;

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

    /// <summary>Icon and words stand in the middle together.</summary>
    private void PlaceText(bool hasIcon)
    {
        var room = hasIcon ? IconSize + IconGap : 0;
        label.Box.Fill(Space.InCard + room, Foot, Space.InCard, 0);
        if (!hasIcon) return;
        var half = Math.Min(label.PreferredSize.X, Box.Width - 2 * Space.InCard - room) / 2;
        icon.Box.Position = new Vector2(-half - IconGap / 2, Foot / 2);
    }
}
