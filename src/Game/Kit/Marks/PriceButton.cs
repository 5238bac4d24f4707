using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>What something costs, and whether the player can pay it. Too dear, it leads to the shop.</summary>
public sealed class PriceButton : Part
{
    private const float High = 112, Low = 76, Gap = 12;

    private Image face = null!, item = null!;
    private Label text = null!;
    private Button button = null!;
    private Action? clicked;
    private bool isSmall;

    protected internal override Vector2 NaturalSize => new(320, High);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/button-gold");
        face.IsTarget = true;
        item = Box.AddBox("Item").AddArt("items/diamond");
        text = Box.AddBox("Price").AddLabel("", TypeScale.Button.Number());
        button = Box.With<Button>().OnClick(() => clicked?.Invoke());
    }

    /// <summary>For cards and rows.</summary>
    public PriceButton Small()
    {
        isSmall = true;
        Box.Size = new Vector2(212, Low);
        button.Reach = Space.ReachOf(Low);
        return this;
    }

    /// <param name="art">What is paid with, such as "items/diamond".</param>
    /// <param name="owned">How much of it the player has.</param>
    public PriceButton Show(string art, int price, int owned, Action buy, Action openShop)
    {
        var canPay = owned >= price;
        clicked = canPay ? buy : openShop;
        return Look(canPay && !isSmall ? ButtonLook.Gold : ButtonLook.Quiet, art, Words.Plain(price),
            !canPay ? Palette.RoseText : isSmall ? Palette.Text : Palette.TextOnGold);
    }

    /// <summary>Costs the time for a video.</summary>
    public PriceButton ShowVideo(Action watch, Words words = default)
    {
        clicked = watch;
        return Look(ButtonLook.Quiet, VideoIcon.Name, words.IsEmpty ? "Kit.Free" : words, Palette.Text);
    }

    public PriceButton ShowOwned(Words words = default)
    {
        clicked = null;
        return Look(null, "check", words.IsEmpty ? "Kit.Owned" : words, Palette.Mint);
    }

    private PriceButton Look(ButtonLook? look, string art, Words words, Tint colour)
    {
        face.Colour = Tint.White.WithAlpha(look == null ? 0 : 1);
        face.Sprite = Art.Sprite("ui/button-" + (look ?? ButtonLook.Quiet).ToString().ToLowerInvariant());
        button.Interactable = button.FadesWhenDisabled = look != null;
        text.Say(words);
        text.Colour = colour;
        item.ShowIcon(art, art.Contains('/') ? null : colour);

        var size = isSmall ? 44f : 56f;
        text.Style = text.Style with { Size = isSmall ? 34 : 40 };
        var width = Math.Min(text.PreferredSize.X, Box.Width - size - Gap - 2 * 16);
        var left = -(size + Gap + width) / 2;
        item.Box.PlaceMiddle(Anchor.Middle, left + size / 2, 4, size, size);
        text.Box.PlaceMiddle(Anchor.Middle, left + size + Gap + width / 2, 4, width + 2, 64);
        return this;
    }
}
