namespace Game.Profile;

public class ShopItemProgress
{
    public int itemId;
    public int progressAmount;
}
