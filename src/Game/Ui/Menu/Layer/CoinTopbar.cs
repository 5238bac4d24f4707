using Game.Kit;
using Game.Profile;

namespace Game.Ui.Menu;

/// <summary>The player's coins.</summary>
public sealed class CoinTopbar : CurrencyTopbar
{
    protected override string Art => "items/coin";

    protected override int Amount => PlayerDataService.Instance.GetCoin();

    protected override float Delay => 0.2f;

    protected override MessageBusType[] Changes { get; } = [MessageBusType.CoinChanged];

    protected override ShopItemType Tab => ShopItemType.Coin;
}
