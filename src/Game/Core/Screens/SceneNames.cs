namespace Game.Core;

/// <summary>The names under which scenes and views are registered.</summary>
public static class SceneNames
{
    private static readonly Dictionary<Scenes, string> names = Enum.GetValues<Scenes>().ToDictionary(scene => scene, scene => scene.ToString());

    public static string GetSceneName(Scenes scene) => names.GetValueOrDefault(scene) ?? scene.ToString();

    public static string GetName(this Scenes scene) => GetSceneName(scene);
}
