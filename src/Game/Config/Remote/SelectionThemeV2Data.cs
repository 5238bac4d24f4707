namespace Game.Config;

/// <summary>One tile set that may be chosen before a song.</summary>
public class SelectionThemeV2Data
{
    public int type;
    public string name = "";
}
