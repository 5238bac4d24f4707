using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>The tile set that the game ships.</summary>
public static class DefaultTileSet
{
    private static readonly string[] kinds =
        [nameof(TileShort), "TileLongDefault", nameof(SlideTile), nameof(BigTile), nameof(TileShortRed), nameof(TileLongRed)];

    public static TileSet Create()
    {
        Templates.Discover(typeof(DefaultTileSet).Assembly);
        return new TileSet
        {
            name = "DEFAULT",
            icon = Art.Sprite("tiles/icon"),
            tiles = [.. kinds.Where(Templates.Has).Select(static kind => Templates.Create(kind).Get<TileBase>()!)],
            shortPictures = [Art.Sprite("tiles/short"), Art.Sprite("tiles/short-lilac"), Art.Sprite("tiles/short-aqua")],
            longPictures = [Art.Sprite("tiles/long-skin"), Art.Sprite("tiles/long-skin-lilac"), Art.Sprite("tiles/long-skin-aqua")],
            tileLose = new Node("TileLose").Add<SpriteRenderer>(static it => it.Sprite = Art.Sprite("tiles/lose")),
        };
    }
}
