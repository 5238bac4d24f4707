namespace Game.Core;

/// <summary>Classes of screens that need sizes of their own.</summary>
public enum ScaleScreenType
{
    FullHD = 0,
    Ipad = 1,
    Promax = 2,
}
