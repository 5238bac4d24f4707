using Stage.Drawing;

namespace Game.App;

/// <summary>Pictures by lasting ids, from the table "so/CachingSpriteAsset", so that a picture can be replaced in one place.</summary>
public static class CachingSpriteAsset
{
    private static readonly Lazy<Dictionary<string, string>?> table = new(() => StyleTable.Read<Dictionary<string, string>>("CachingSpriteAsset"));

    /// <summary>The names of the pictures by their ids; null when the table is missing.</summary>
    public static IReadOnlyDictionary<string, string>? Api => table.Value;

    /// <summary>The picture of that id, or of that name; null when there is none.</summary>
    public static Sprite? GetSprite(string guid) =>
        Api is not { } map ? null : map.TryGetValue(guid, out var name) ? Art.Sprite(name) : map.Values.Contains(guid) ? Art.Sprite(guid) : null;
}
