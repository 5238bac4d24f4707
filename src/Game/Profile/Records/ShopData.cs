using Game.Config;

namespace Game.Profile;

/// <summary>What the player has equipped in the cosmetic shop, and how far each item is unlocked.</summary>
public class ShopData
{
    public int currentTileId = 101;
    public int currentThemeId = 201;
    public List<ShopItemProgress> shopItemProgress = [];

    public ShopItemProgress? GetItemProgress(int itemId) => shopItemProgress.Find(item => item?.itemId == itemId);

    public bool IsUnlocked(ConfigCosmeticsShopModel item) => (GetItemProgress(item.id)?.progressAmount ?? 0) >= item.amount;

    /// <summary>Looks that are a reward stay hidden until the player has them.</summary>
    public bool IsListed(ConfigCosmeticsShopModel item) => item.currencyType != ConfigCosmeticsShopModel.Free || IsUnlocked(item);

    /// <summary>The item is the player's from now on, whatever it costs.</summary>
    public void ForceFullUnlock(int itemId)
    {
        RecordOf(itemId).progressAmount = int.MaxValue;
        PlayerDataService.Instance.ForceSave(true);
    }

    private ShopItemProgress RecordOf(int itemId)
    {
        if (GetItemProgress(itemId) is { } known) return known;
        var record = new ShopItemProgress { itemId = itemId };
        shopItemProgress.Add(record);
        return record;
    }
}
