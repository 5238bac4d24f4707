using Game.Kit;
using Game.Profile;

namespace Game.Ui.Menu;

/// <summary>The player's diamonds.</summary>
public sealed class DiamondTopbar : CurrencyTopbar
{
    protected override string Art => "items/diamond";

    protected override int Amount => PlayerDataService.Instance.GetRuby();

    protected override float Delay => 0.5f;

    protected override MessageBusType[] Changes { get; } = [MessageBusType.DiamondChanged, MessageBusType.DiamondChangedDelayForMenuShow];

    protected override ShopItemType Tab => ShopItemType.Diamond;
}
