namespace Game.Cosmetics;

/// <summary>Which page of the currency shop opens, and the notice above it.</summary>
public sealed record OpenShopData(ShopItemType type, string notify)
{
    public static OpenShopData Create(ShopItemType type, string notify = "") => new(type, notify);
}
