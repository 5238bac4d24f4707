namespace Game.Cosmetics;

/// <summary>What the player has equipped in the cosmetic shop, and how far each item is unlocked.</summary>
public partial class ShopData
{
    public int currentTileId = 101;
    public int currentThemeId = 201;
    public List<ShopItemProgress> shopItemProgress = [];
}
