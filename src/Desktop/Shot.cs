using Stage.Drawing;

namespace Desktop;

/// <summary>Saves what the window shows.</summary>
internal static class Shot
{
    public static void Take(string folder, string name)
    {
        using var picture = Screen.Capture();
        if (picture != null) File.WriteAllBytes(Path.Combine(folder, name + ".png"), picture.EncodePng());
    }
}
