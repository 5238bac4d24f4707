using Game.Config;
using Stage.Drawing;

namespace Game.Kit;

/// <summary>While it is on, screens that are built have text one step larger and higher buttons, for small readers and fingers.</summary>
public static class KidMode
{
    private const float ButtonHeight = 140;

    private static readonly float[] steps = [28, 32, 36, 48, 72, 88];

    public static bool IsOn => ABTestManager.Instance.IsInKidMode;

    public static float HeightOf(float button) => IsOn ? Math.Max(button, ButtonHeight) : button;

    public static TextStyle Sized(TextStyle style)
    {
        if (!IsOn) return style;
        var size = Array.Find(steps, step => step > style.Size);
        return size > 0 ? style with { Size = size } : style;
    }
}
