namespace Game.Config;

/// <summary>The options of the older theme test.</summary>
public enum ABSceneThemesAug2
{
    None = -1,
    Current = 0,
    Op1 = 1,
    Op2 = 2,
    Op3 = 3,
    Op4 = 4,
}
