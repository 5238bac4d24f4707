namespace Game.Config;

/// <summary>One item of the cosmetic shop: a tile set or a theme.</summary>
[TableRow]
public class ConfigCosmeticsShopModel
{
    public const int TileSet = 0;
    public const int Theme = 1;

    /// <summary>The currency of what is a reward and cannot be bought.</summary>
    public const string Free = "free";

    public int id;
    public int type;
    public string name = "";
    public int position;
    public string urlIcon = "";
    public string urlPreview = "";
    public string urlData = "";
    public string currencyType = "";
    public int amount;
    public string tag = "";

    public ConfigCosmeticsShopModel() { }

    /// <summary>The item that every player has from the start.</summary>
    public ConfigCosmeticsShopModel(int type)
    {
        if (type is not (TileSet or Theme)) return;
        this.type = type;
        (id, name) = type == TileSet ? (101, "tileDefault") : (201, "themeDefault");
        urlData = currencyType = "default";
    }
}
