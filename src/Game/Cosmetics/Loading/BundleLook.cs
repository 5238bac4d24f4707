using Game.App;
using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Turns the data of a bundle into something that can be put on the stage.</summary>
internal static class BundleLook
{
    /// <summary>Reads and draws; can run aside.</summary>
    public static Func<Node, Node> Read(ThemeType type, string path, AssetBundle bundle)
    {
        var files = new LookArt(path, bundle);
        switch (type)
        {
            case ThemeType.TileSet:
                var tiles = new DrawnTileSet(files);
                return parent => new Node("Tiles", parent) { IsOn = false }.Add<TileSetData>(it => it.tileSet = tiles.Create()).Node;
            case ThemeType.MoodChange:
                var effects = files.Read<MoodChangeFile>("effects.json");
                return parent =>
                {
                    var node = new Node("MoodChange", parent);
                    MoodChangeController.Build(node, effects, files);
                    return node;
                };
            default:
                var scene = files.Read<SceneData>("scene.json");
                var moods = ReadMoods(files, scene);
                return parent =>
                {
                    var node = new Node("Theme");
                    PaintedStage.Build(node, moods);
                    if (scene.air?.AddTo(node, "Air", files) is { } air && scene.air.reacts) node.Get<PaintedStage>()!.Reacts = air.Node.Add<AudioReact>();
                    if (scene.decor.Count > 0) ThemeDecorations.Build(node, scene.decor, files);
                    node.SetParent(parent);
                    return node;
                };
        }
    }

    public static StageMood[] ReadMoods(LookArt files, SceneData scene) =>
        scene.moods.Count == 0 ? throw new InvalidDataException("A place needs a mood.")
            : [.. Enumerable.Range(0, scene.moods.Count).Select(i => new DrawnMood(files, scene, i))];
}
