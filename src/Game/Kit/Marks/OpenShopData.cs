using Game.App;
using Stage.Nodes;

namespace Game.Kit;

/// <summary>Which page of the currency shop opens, and the notice above it.</summary>
public sealed record OpenShopData(ShopItemType type, string notify)
{
    public static OpenShopData Create(ShopItemType type, string notify = "") => new(type, notify);

    /// <summary>The player has too little to pay: says so and leads to where there is more.</summary>
    public static void Lacks(ShopItemType type) => Create(type, Localization.Get(type == ShopItemType.Coin ? "610" : "609")).Open();

    /// <summary>Leads to the shop; as long as the game has none, the notice alone is shown.</summary>
    public void Open()
    {
        if (InfoPrefabs.IsView(Scenes.ShopPopup) || Templates.HasScene(nameof(Scenes.ShopPopup))) SceneManager.Instance.OpenPopup(Scenes.ShopPopup, this);
        else Toast.Show(Words.Ready(notify), type == ShopItemType.Coin ? "items/coin" : "items/diamond");
    }
}
