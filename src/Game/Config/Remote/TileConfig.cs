namespace Game.Config;

/// <summary>Remote colours of hold tiles, and the look and touch area of slide tiles.</summary>
public class TileConfig
{
    public bool enable;
    public bool showLine;
    public float tileSlideWidth = 1;
    public float sliderOffsetX = 0.3f;
    public float sliderOffsetY = 0.2f;
    public float sliderPercentY = 0.125f;
    public float sliderFill = 1.25f;
    public string currentSlider = "slider2";
    public string currentHolder = "holder";
    public List<TileConfigItem> tiles = [];

    private readonly Dictionary<string, TileConfigItem> tileDict = [];

    /// <summary>The colour scheme of that name, or none.</summary>
    public TileConfigItem? GetConfigItem(string type)
    {
        if (tileDict.TryGetValue(type, out var known)) return known;
        foreach (var item in tiles)
            if (item.type == type) return tileDict[type] = item;
        return null;
    }

    public TileConfigItem? GetSliderConfig() => GetConfigItem(currentSlider);

    public TileConfigItem? GetHolderConfig() => GetConfigItem(currentHolder);
}
