namespace Game.Config;

/// <summary>From when on, and from which tile sets, a player may choose before a song.</summary>
public class SelectionThemeV2Config
{
    public int songStartX;
    public int levelX = -1;
    public List<SelectionThemeV2Data> listTheme = [];
    public SelectionThemeV2Data? themePlayed;
}
