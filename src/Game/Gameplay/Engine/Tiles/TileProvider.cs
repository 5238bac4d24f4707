using Game.Charts;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Keeps tiles ready, a pool for each kind, so that none is made while a song plays.</summary>
public sealed class TileProvider : Component, ITileProvider
{
    private const int countInstancePerPrefab = 15;

    /// <summary>The first template that is of a kind serves it, so their order matters.</summary>
    public List<TileBase> prefabs = [];
    public GamePlayCore? gamePlay;
    public Sprite[] spriteRandomShortTile = [];
    public Sprite[] spriteRandomLongTile = [];

    public Tint HitLight => look.hitLight;

    public Tint OtherLight => look.otherLight;

    private TileSet look = new();
    private readonly Dictionary<Type, List<TileBase>> dicTiles = [];
    private IReadOnlyList<NoteData> song = [];
    private int mostNotes;
    private readonly HashSet<Type> missing = [];

    /// <summary>The tiles of a set, with the pictures that they take in turn.</summary>
    public void Use(TileSet tileSet)
    {
        look = tileSet;
        (spriteRandomShortTile, spriteRandomLongTile) = (tileSet.shortPictures, tileSet.longPictures);
        SetTilePrefabs(tileSet.tiles);
    }

    public void SetTilePrefabs(List<TileBase>? templates)
    {
        if (templates is not { Count: > 0 })
        {
            LogV2.LogError("Can not set null prefab list");
            return;
        }
        foreach (var pool in dicTiles.Values)
        {
            foreach (var tile in pool)
                if (!tile.IsDestroyed) tile.Node.Destroy();
        }
        dicTiles.Clear();
        missing.Clear();
        prefabs = [.. templates];
        PoolPrefabs();
    }

    public IReadOnlyList<TileBase> GetTile(NoteData note, out int count) => GetTileByType(note.type, out count);

    public IReadOnlyList<TileBase> GetTileByType(NoteDataType type, out int count)
    {
        count = 1;
        if (TemplateFor(type) is not { } prefab) return [];
        var pool = PoolOf(prefab);
        if (pool.Count == 0) return Make(prefab).Alone;
        var tile = pool[0];
        pool.RemoveAt(0);
        return tile.Alone;
    }

    public void Prepare(IReadOnlyList<NoteData> notes, int most)
    {
        (song, mostNotes) = (notes, most);
        var together = new Dictionary<TileBase, int>();
        for (var i = 0; i < notes.Count; i++)
        {
            if (i >= most && TemplateFor(notes[i - most].type) is { } gone) together[gone]--;
            if (TemplateFor(notes[i].type) is not { } prefab) continue;
            together[prefab] = together.GetValueOrDefault(prefab) + 1;
            while (PoolOf(prefab).Count < together[prefab]) ReuseTile(Make(prefab));
        }
    }

    /// <summary>Parks the tile out of sight. It stays awake: waking one costs more than passing it over.</summary>
    public void ReuseTile(TileBase tile)
    {
        if (gamePlay is { left: { } edge })
            tile.Node.Position = tile.Node.Position with { X = edge.Position.X - 20 * gamePlay.tileSizeX };
        tile.OnUnused();
        PoolOf(tile).Add(tile);
    }

    public Sprite? GetShortSpriteRand() => Any(spriteRandomShortTile);

    public Sprite? GetLongSpriteRand() => Any(spriteRandomLongTile);

    protected override void Created()
    {
        if (gamePlay != null) gamePlay.tileProvider = this;
    }

    protected override void Started()
    {
        if (dicTiles.Count == 0) PoolPrefabs();
    }

    private void PoolPrefabs()
    {
        foreach (var prefab in prefabs)
            for (var i = 0; i < countInstancePerPrefab; i++) ReuseTile(Make(prefab));
        Prepare(song, mostNotes);
    }

    private TileBase Make(TileBase prefab) => ExtendedGameObject.Instantiate(prefab, Node);

    private TileBase? TemplateFor(NoteDataType type) => type switch
    {
        NoteDataType.Single or NoteDataType.Dual_Single => GetPrefab<TileShort>(),
        NoteDataType.Multi or NoteDataType.Dual_Multi or NoteDataType.Hold or NoteDataType.Multi_Sfx
            or NoteDataType.Dual_Multi_Sfx or NoteDataType.Companion_Tile => GetPrefab<TileLong>(),
        NoteDataType.Slide or NoteDataType.Dual_Slide => GetPrefab<SlideTile>(),
        NoteDataType.Big_Tile => GetPrefab<BigTile>(),
        NoteDataType.Red_Tile_Single or NoteDataType.Red_Tile_Dual_Single => GetPrefab<TileShortRed>(),
        NoteDataType.Red_Tile_Multi or NoteDataType.Red_Tile_Dual_Multi => GetPrefab<TileLongRed>(),
        _ => null,
    };

    private TileBase? GetPrefab<T>() where T : TileBase
    {
        foreach (var prefab in prefabs)
            if (prefab is T) return prefab;
        if (missing.Add(typeof(T))) LogV2.LogError($"The tile set has no {typeof(T).Name}, so its notes are left out.");
        return null;
    }

    private List<TileBase> PoolOf(TileBase tile)
    {
        if (!dicTiles.TryGetValue(tile.GetType(), out var pool)) dicTiles[tile.GetType()] = pool = new List<TileBase>(2 * countInstancePerPrefab);
        return pool;
    }

    private static Sprite? Any(Sprite[] sprites)
    {
        return sprites.Length > 0 ? sprites[Random.Shared.Next(sprites.Length)] : null;
    }
}
