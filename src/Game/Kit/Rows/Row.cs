using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>One thing in a list, a setting or a choice: an icon or picture, its name, and what it leads to, holds or costs.</summary>
public sealed class Row : Part
{
    public const float Height = 132;

    private const float IconSize = 56, PictureSize = 88, ArrowSize = 44;

    private Image face = null!, icon = null!, arrow = null!;
    private Label text = null!, below = null!, value = null!;
    private Button button = null!;
    private Action? clicked;

    /// <summary>How much room a switch or a price takes on the right.</summary>
    private float taken;

    private Switch? toggle;
    private PriceButton? price;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        icon = Box.AddBox("Icon").AddArt("icons/settings");
        text = Box.AddBox("Text").AddLine("", TypeScale.Text.Bold());
        below = Box.AddBox("Below").AddLine("", TypeScale.Small, Palette.QuietText);
        value = Box.AddBox("Value").AddLine("", TypeScale.Small.OnTheRight(), Palette.QuietText);
        arrow = Box.AddBox("Arrow").PlaceMiddle(Anchor.Right, -50, 0, ArrowSize, ArrowSize).AddArt("icons/next", Palette.QuietText);
        arrow.Node.IsOn = false;
        button = Box.Tappable(() => clicked?.Invoke());
        (button.Interactable, button.FadesWhenDisabled) = (false, false);
    }

    /// <param name="name">What it is.</param>
    /// <param name="sign">An icon such as "bell", or a picture such as "items/coin".</param>
    /// <param name="holds">At the right: what is chosen, or a number.</param>
    /// <param name="second">A second line.</param>
    public Row Show(Words name, string? sign = null, Words holds = default, Words second = default, bool isChosen = false)
    {
        face.Sprite = Art.Sprite(isChosen ? "ui/card-selected" : "ui/card");
        text.Say(name);
        below.Say(second);
        value.Say(holds);
        value.Colour = below.Colour = isChosen ? Palette.Ice : Palette.QuietText;
        icon.ShowIcon(sign);
        Arrange(sign);
        return this;
    }

    /// <summary>The whole row leads somewhere, which an arrow tells.</summary>
    public Row OnClick(Action action, bool hasArrow = true)
    {
        clicked = action;
        button.Interactable = true;
        arrow.Node.IsOn = hasArrow && taken == 0;
        Arrange(icon.Node.IsOn ? icon.Sprite?.Name : null);
        return this;
    }

    /// <summary>A tap anywhere on the row switches it.</summary>
    public Row Switch(bool isOn, Action<bool> changed)
    {
        if (toggle == null)
        {
            toggle = Box.AddPart<Switch>().At(Anchor.Right, -Space.InCard - 60, 0);
            toggle.Toggle.OnChange(changed);
            taken = 120 + Space.InCard;
            OnClick(() => toggle.Toggle.Tap(), hasArrow: false);
        }
        toggle.Show(isOn);
        return this;
    }

    /// <summary>The price stands at the right; show it what it costs.</summary>
    public PriceButton Price()
    {
        if (price != null) return price;
        price = Box.AddPart<PriceButton>().Small();
        price.At(Anchor.Right, -Space.InCard - price.Box.Width / 2, 0);
        taken = price.Box.Width + Space.InCard;
        Arrange(icon.Node.IsOn ? icon.Sprite?.Name : null);
        return price;
    }

    private void Arrange(string? sign)
    {
        var size = sign?.Contains('/') == true && !sign.StartsWith("icons/", StringComparison.Ordinal) ? PictureSize : IconSize;
        var left = icon.Node.IsOn ? Space.InCard + size + Space.InCard : Space.InCard + 8;
        icon.Box.PlaceMiddle(Anchor.Left, Space.InCard + size / 2, 0, size, size);

        var right = Space.InCard + taken + (arrow.Node.IsOn ? ArrowSize + 4 : 0);
        var held = value.Text.Length > 0 ? Math.Min(value.PreferredSize.X + 4, 420) : 0;
        value.Box.FillRight(held, right);
        right += held > 0 ? held + 20 : taken > 0 ? 20 : 0;
        var isDouble = below.Text.Length > 0;
        text.Box.Fill(left, isDouble ? 62 : 0, right, isDouble ? 18 : 0);
        below.Box.Fill(left, 18, right, 68);
    }
}
