namespace Game.Kit;

/// <summary>The pages of the currency shop.</summary>
public enum ShopItemType
{
    Lives = 1,
    Coin = 3,
    Diamond = 4,
}
