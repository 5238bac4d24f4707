using Stage.Nodes;

namespace Game.App;

/// <summary>Says which screens and pop-ups are views: those with a template below <see cref="path"/>. All others are scenes.</summary>
public static class InfoPrefabs
{
    public const string path = "StateView/Popups/";

    public static string PathPrefabs => path;

    public static bool IsView(Scenes scene) => Templates.Has(path + scene.GetName());

    /// <summary>Whether it can be opened at all. What leads nowhere is not shown.</summary>
    public static bool Exists(Scenes scene) => IsView(scene) || Templates.HasScene(scene.GetName());
}
