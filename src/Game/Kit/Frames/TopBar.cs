using System.Numerics;
using Game.Profile;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The head of the home pages: who plays, and what they own. The numbers follow the profile.</summary>
public sealed class TopBar : Part
{
    private Portrait portrait = null!;
    private Box chips = null!;
    private Action? profile;
    private CurrencyChip? coins, diamonds;

    protected internal override Vector2 NaturalSize => new(1080, Header.Height);

    protected internal override void Lay()
    {
        portrait = Box.AddPart<Portrait>().Wide(96).At(Anchor.Left, 88, 0);
        chips = Box.AddBox("Chips").FillRight(800, Space.Page);
        chips.With<HorizontalLayout>(static line => (line.Spacing, line.Align) = (Space.BetweenCards + 16, Anchor.Right));
    }

    public TopBar Show(string? art, Action openProfile)
    {
        portrait.Show(art);
        var isFirst = profile == null;
        profile = openProfile;
        if (!isFirst) return this;
        portrait.Box.AddBox("Press").Fill().With<Image>(static image => image.Colour = Tint.Clear);
        portrait.Box.Tappable(() => profile()).Reach = Space.ReachOf(96);
        return this;
    }

    /// <summary>The player's coins and diamonds, each of which may lead to the shop.</summary>
    public TopBar ShowBalances(Action? openShop = null)
    {
        coins ??= chips.AddPart<CurrencyChip>("Coins");
        diamonds ??= chips.AddPart<CurrencyChip>("Diamonds");
        coins.Show("items/coin", PlayerDataService.Instance.GetCoin(), openShop);
        diamonds.Show("items/diamond", PlayerDataService.Instance.GetRuby(), openShop);
        return this;
    }

    /// <summary>Another count, such as tickets.</summary>
    public CurrencyChip AddChip(string art, int amount, Action? open = null) => chips.AddPart<CurrencyChip>().Show(art, amount, open);

    protected override void Enabled()
    {
        this.Hear(MessageBusType.CoinChanged, OnCoins);
        this.Hear(MessageBusType.DiamondChanged, OnDiamonds);
        if (coins != null) ShowBalances();
    }

    private void OnCoins(Message message) => coins?.CountTo(PlayerDataService.Instance.GetCoin());

    private void OnDiamonds(Message message) => diamonds?.CountTo(PlayerDataService.Instance.GetRuby());
}
