using Stage.Drawing;

namespace Game.App;

/// <summary>The part of the screen that nothing covers. The phone in the window has no notch; a device with one sets its own.</summary>
public static class NotchScreenUtils
{
    private static Rect safe = new(0, 0, Screen.Width, Screen.Height);

    public static Rect GetAreaSafe() => safe;

    public static void SetAreaSafe(Rect area) => safe = area;

    public static bool IsNotchScreen(NotchScreenOrientaton orientation) => (orientation == NotchScreenOrientaton.Portrait ? safe.Y : safe.X) > 0;
}
