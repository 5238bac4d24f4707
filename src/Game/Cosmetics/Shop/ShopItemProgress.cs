namespace Game.Cosmetics;

public partial class ShopItemProgress
{
    public int itemId;
    public int progressAmount;
}
