using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>Makes a tile set: the game's own tiles, in the pictures of a bundle.</summary>
internal sealed class DrawnTileSet
{
    private const string Folder = "tiles/";

    private readonly TileSetFile file;
    private readonly Dictionary<string, Sprite> pictures;

    /// <summary>Reads and draws the pictures; can run aside.</summary>
    public DrawnTileSet(LookArt files)
    {
        file = files.Read<TileSetFile>("tiles.json");
        pictures = file.pictures.ToDictionary(static it => Folder + it.Key, it => files.Sprite(it.Value.art, "-" + it.Key, it.Value.colours));
    }

    /// <summary>Of a perfect hit.</summary>
    public Tint Light => Tint.Parse(file.hit);

    public Sprite Picture(string name) => pictures.GetValueOrDefault(Folder + name) ?? Art.Sprite(Folder + name);

    public TileSet Create()
    {
        var set = CreateDefault();
        set.name = file.name;
        set.icon = Picture("short");
        set.shortPictures = [.. set.shortPictures.Select(Mine)];
        set.longPictures = [.. set.longPictures.Select(Mine)];
        (set.hitLight, set.otherLight) = (Tint.Parse(file.hit), Tint.Parse(file.other));
        foreach (var tile in set.tiles) Dress(tile.Node);
        Dress(set.tileStart!.Node);
        Dress(set.tileStartCheckPoint!.Node);
        // Words stand on it, so it may have a plainer face.
        if (pictures.ContainsKey(Folder + "start")) (set.tileStart.sprite!.Sprite, set.tileStart.keepsFace) = (Picture("start"), true);
        if (file.text.Length > 0) set.tileStart.SetTextColor(Tint.Parse(file.text));
        if (file.slide.Count > 0)
            foreach (var slide in set.tiles.OfType<SlideTile>()) slide.tileRenderer!.lineMesh.pointColors = [.. file.slide.Select(static it => Tint.Parse(it))];
        return set;
    }

    /// <summary>The tiles that the game ships, with their start tiles.</summary>
    public static TileSet CreateDefault()
    {
        var set = DefaultTileSet.Create();
        set.tileStart ??= Templates.Create(nameof(TileStart)).Get<TileStart>();
        set.tileStartCheckPoint ??= Templates.Create(nameof(TileStartCheckPoint)).Get<TileStartCheckPoint>();
        return set;
    }

    private void Dress(Node tile)
    {
        foreach (var picture in tile.GetAllBelow<SpriteRenderer>())
            if (picture.Sprite is { } old && pictures.ContainsKey(old.Name)) picture.Sprite = Mine(old);
        foreach (var path in tile.GetAllBelow<SlideTileRenderer>())
            if (path.Sprite is { } old) path.Sprite = Mine(old);
    }

    private Sprite Mine(Sprite old) => pictures.GetValueOrDefault(old.Name, old);
}
