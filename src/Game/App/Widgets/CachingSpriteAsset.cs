using Stage.Drawing;

namespace Game.App;

/// <summary>Pictures by lasting ids, from the table "so/CachingSpriteAsset", so that a picture can be replaced in one place.</summary>
public static class CachingSpriteAsset
{
    private static Dictionary<string, string>? map;

    private static Dictionary<string, string> Map => map ??= StyleTable.Read<Dictionary<string, string>>("CachingSpriteAsset") ?? [];

    /// <summary>The picture of that id, or of that name; null when there is none.</summary>
    public static Sprite? GetSprite(string guid) =>
        Map.TryGetValue(guid, out var name) ? Art.Sprite(name) : Map.ContainsValue(guid) ? Art.Sprite(guid) : null;
}
