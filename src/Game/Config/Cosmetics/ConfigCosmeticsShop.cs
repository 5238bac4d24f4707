namespace Game.Config;

/// <summary>The cosmetic shop's items. Before a table is loaded it has the tile set and the theme that everyone has.</summary>
public class ConfigCosmeticsShop : GConfigDataTable<ConfigCosmeticsShopModel>
{
    public List<ConfigCosmeticsShopModel> TileSets { get; private set; } = [new(ConfigCosmeticsShopModel.TileSet)];

    public List<ConfigCosmeticsShopModel> Themes { get; private set; } = [new(ConfigCosmeticsShopModel.Theme)];

    public ConfigCosmeticsShopModel? GetCosmeticById(int id) => FindRecordByIndex("id", id);

    public ConfigCosmeticsShopModel? GetTileById(int id) => TileSets.Find(item => item.id == id);

    public ConfigCosmeticsShopModel? GetThemeById(int id) => Themes.Find(item => item.id == id);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>("id");
        TileSets = records.FindAll(static item => item.type == ConfigCosmeticsShopModel.TileSet);
        Themes = records.FindAll(static item => item.type != ConfigCosmeticsShopModel.TileSet);

        var shop = ABTestManager.Instance.CosmeticShop;
        GiveAway(shop.idRewardTile);
        GiveAway(shop.idRewardTheme);
    }

    private void GiveAway(int id)
    {
        if (id != 0 && records.Find(item => item.id == id) is { } item) item.currencyType = "free";
    }
}
