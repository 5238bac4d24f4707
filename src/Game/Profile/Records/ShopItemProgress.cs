namespace Game.Profile;

public partial class ShopItemProgress
{
    public int itemId;
    public int progressAmount;
}
