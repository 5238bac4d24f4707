using System.Numerics;
using Stage.Ui;

namespace Game.Kit;

/// <summary>How much of a currency the player has; with a plus where more can be had.</summary>
public sealed class CurrencyChip : Part
{
    private const float Least = 176, ItemSize = 64, PlusSize = 36;

    /// <summary>From here on only the millions are written, or the chip would push its neighbours away.</summary>
    private const int Many = 10_000_000;

    private Image item = null!, plus = null!;
    private Label number = null!;
    private int shown;

    protected internal override Vector2 NaturalSize => new(Least, 56);

    /// <summary>Where rewards fly to.</summary>
    public Box Target => item.Box;

    protected internal override void Lay()
    {
        Box.AddArt("ui/chip");
        item = Box.AddBox("Item").PlaceMiddle(Anchor.Left, 16, 2, ItemSize, ItemSize).AddArt("items/diamond");
        number = Box.AddBox("Number").AddLabel("0", TypeScale.Small.OnTheRight().Bold().Number());
        plus = Box.AddBox("Plus").PlaceMiddle(Anchor.Right, -28, 0, PlusSize, PlusSize).AddArt("icons/plus", Palette.Aqua);
        plus.Node.IsOn = false;
        Fit(0);
    }

    /// <param name="art">Such as "items/coin".</param>
    public CurrencyChip Show(string art, int amount, Action? openShop = null)
    {
        item.ShowIcon(art);
        if (openShop != null)
        {
            plus.Node.IsOn = true;
            Box.Tappable(openShop).Reach = Space.ReachOf(56);
        }
        Fit(amount);
        number.Text = TextOf(amount);
        return this;
    }

    /// <summary>Runs from the number shown to the new one.</summary>
    /// <param name="delay">Seconds until it starts.</param>
    public void CountTo(int amount, float delay = 0)
    {
        var from = shown;
        Fit(Math.Max(from, amount));
        var counting = number.CountTo(from, amount).Delay(delay);
        if (Math.Max(from, amount) >= Many) counting.Complete();
        if (amount >= Many) number.Text = TextOf(amount);
        shown = amount;
    }

    private static string TextOf(int amount) => amount < Many ? amount.ToString("N0") : $"{amount / 100_000 / 10f:N1}M";

    private void Fit(int amount)
    {
        shown = amount;
        var right = plus.Node.IsOn ? PlusSize + 18 : 24;
        var text = number.Text;
        number.Text = TextOf(amount);
        Box.Width = Math.Max(Least, 56 + number.PreferredSize.X + right);
        number.Text = text;
        number.Box.Fill(52, 0, right, 0);
    }
}
