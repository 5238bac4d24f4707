namespace Game.App;

/// <summary>Says which screens and pop-ups are views made from a template; all others are scenes.</summary>
public static class InfoPrefabs
{
    public const string path = "StateView/Popups/";

    /// <summary>The views with the names of their templates, which stand below <see cref="path"/>.</summary>
    public static readonly IReadOnlyDictionary<Scenes, string> ScenesMapper = Enum.GetValues<Scenes>()
        .Where(scene => (int)scene is 3 or 6 or 7 or 8 or 11 or 14 or 15 or 18 or 24 or 27 or 31 or 33 or 35 or 39 or (>= 51 and <= 55)
            or (>= 57 and <= 60) or (>= 62 and <= 65) or (>= 67 and <= 72) or 74 or (>= 76 and <= 93) or (>= 95 and <= 99) or (>= 102 and <= 107))
        .ToDictionary(scene => scene, scene => scene.ToString());

    public static string PathPrefabs => path;
}
