namespace Game.Services;

public enum BannerPosition
{
    TOP = 1,
    BOTTOM = 2,
}
