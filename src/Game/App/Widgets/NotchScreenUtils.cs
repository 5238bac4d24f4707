using Stage.Drawing;

namespace Game.App;

/// <summary>The part of the screen that no notch covers.</summary>
public static class NotchScreenUtils
{
    public static Rect GetAreaSafe() => Screen.SafeArea;

    public static bool IsNotchScreen(NotchScreenOrientaton orientation) => (orientation == NotchScreenOrientaton.Portrait ? GetAreaSafe().Y : GetAreaSafe().X) > 0;
}
