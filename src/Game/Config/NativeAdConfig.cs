namespace Game.Config;

/// <summary>The maker's other games that the song lists may show, and the one shown now.</summary>
public partial class NativeAdConfig
{
    public CrossPromotionModel? crossdefault;
    public CrossPromotionModel? currentcross;
    public List<CrossPromotionModel> data = [];

    public CrossPromotionModel? FindCross(string name) => data.Find(item => item.crossname == name);
}
