using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The pieces from which templates are put together, so that they look alike everywhere.</summary>
public static class Parts
{
    /// <summary>How far a shadow reaches beyond its card, and how much lower it lies.</summary>
    private const float ShadowReach = 30;
    private const float ShadowDrop = 12;

    /// <summary>The lit face of a button sits higher than its foot.</summary>
    private const float CaptionRise = 4;

    private static readonly Dictionary<Tint, string> buttons = new()
    {
        [Palette.Violet] = "ui/button-primary",
        [Palette.PanelLight] = "ui/button-quiet",
        [Palette.Gold] = "ui/button-gold",
        [Palette.Mint] = "ui/button-mint",
        [Palette.Rose] = "ui/button-danger",
    };

    /// <summary>The raised card of a pop-up.</summary>
    public static Box Card(this Box box)
    {
        box.AddBox("Shadow").Fill(-ShadowReach, -ShadowReach - ShadowDrop, -ShadowReach, -ShadowReach + ShadowDrop).AddPicture("ui/shadow").IsTarget = false;
        box.AddBox("Panel").Fill().AddPicture("ui/panel");
        return box;
    }

    /// <summary>Fills the box with a drawing, which keeps its borders when it has some.</summary>
    public static Image AddPicture(this Box box, string art, Tint? colour = null) =>
        box.Node.Add<Image>(image => (image.Sprite, image.Colour) = (Art.Sprite(art), colour ?? Tint.White));

    public static Label AddLabel(this Box box, string text, TextStyle style, Tint? colour = null) =>
        box.Node.Add<Label>(label => (label.Text, label.Style, label.Colour) = (text, style, colour ?? Palette.Text));

    /// <summary>Fills the box with a button and its text.</summary>
    /// <param name="colour">What the button means, see <see cref="Palette"/>.</param>
    public static Button AddButton(this Box box, string text, Tint colour, Action clicked)
    {
        if (buttons.TryGetValue(colour, out var art))
            box.AddPicture(art);
        else
            box.AddPicture("ui/round", colour);
        var caption = colour == Palette.Gold ? Palette.TextOnGold : colour == Palette.Mint ? Palette.NightBlue : Palette.Text;
        box.AddBox("Text").Fill(24, 16 + CaptionRise, 24, 16 - CaptionRise).AddLabel(text, TypeScale.Button with { SmallestSize = 22 }, caption);
        return box.Node.Add<Button>().OnClick(clicked);
    }

    /// <summary>A small round button with an icon, or with a letter where there is no icon of that name.</summary>
    public static Button AddRoundButton(this Box box, string sign, Action clicked)
    {
        box.AddPicture("ui/disc");
        var inside = box.AddBox("Sign").Fill(box.Width / 4, box.Height / 4 + CaptionRise / 2, box.Width / 4, box.Height / 4 - CaptionRise / 2);
        if (Art.Has("icons/" + sign))
            inside.AddPicture("icons/" + sign).IsTarget = false;
        else
            inside.AddLabel(sign, TypeScale.Title with { Align = TextAlign.Center });
        return box.Node.Add<Button>(button => button.Reach = 16).OnClick(clicked);
    }
}
