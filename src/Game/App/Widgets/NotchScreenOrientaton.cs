/*
 * Selects the safe-area edge tested for a notch: Y for Portrait, X for Landscape.
 */
namespace Game.App;

public enum NotchScreenOrientaton
{
    Landscape = 0,
    Portrait = 1,
}
