using Game.App;

namespace Game.Kit;

/// <summary>Which page of the currency shop opens, and the notice above it.</summary>
public sealed record OpenShopData(ShopItemType type, string notify)
{
    public static OpenShopData Create(ShopItemType type, string notify = "") => new(type, notify);

    /// <summary>The player has too little to pay: says so and leads to where there is more.</summary>
    public static void Lacks(ShopItemType type) => Create(type, Localization.Get(type == ShopItemType.Coin ? "610" : "609")).Open();

    public void Open() => SceneManager.Instance.OpenPopup(Scenes.ShopPopup, this);
}
