namespace Game.Config;

/// <summary>The options of the smoothness test of the earlier tile engines.</summary>
public enum SmoothnessOption
{
    NONE = -1,
    CURRENT = 0,
    OPTION_1 = 1,
    OPTION_2 = 2,
    OPTION_3 = 3,
}
