using Stage.Drawing;

namespace Game.DevTools;

/// <summary>How finely pictures are drawn, in six steps: coarser ones take less memory.</summary>
public static class PictureQuality
{
    private static readonly (string Name, float Detail)[] levels =
        [("Fastest", 0.25f), ("Fast", 0.4f), ("Simple", 0.55f), ("Good", 0.7f), ("Beautiful", 0.85f), ("Fantastic", 1)];

    private static int level = levels.Length - 1;

    public static string Name => levels[level].Name;

    public static int Level
    {
        get => level;
        set
        {
            level = Math.Clamp(value, 0, levels.Length - 1);
            Screen.Detail = levels[level].Detail;
        }
    }
}
