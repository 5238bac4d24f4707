namespace Game.Config;

/// <summary>The theme shop inside a song.</summary>
public class ThemeShopConfig
{
    public bool themeShopEnable = true;
    public bool useTapToStartTile;
}
