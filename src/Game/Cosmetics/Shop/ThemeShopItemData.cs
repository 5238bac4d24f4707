namespace Game.Cosmetics;

/// <summary>A place that can be put on before the song begins.</summary>
public sealed class ThemeShopItemData(string themeId, string icon)
{
    /// <summary>In capitals, such as "AURORA".</summary>
    public string themeId { get; } = themeId;

    /// <summary>Its picture.</summary>
    public string Icon { get; } = icon;

    public bool isLoading { get; set; }
}
