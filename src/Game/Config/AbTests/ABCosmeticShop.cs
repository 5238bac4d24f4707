namespace Game.Config;

/// <summary>The cosmetic shop: on or off, its table, and the two items that are given away.</summary>
public class ABCosmeticShop
{
    public bool enable;
    public int idRewardTile;
    public int idRewardTheme;
    public int requiredME;
    public int version;
    public string? url;
}
