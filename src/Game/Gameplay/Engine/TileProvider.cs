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

    private readonly Dictionary<Type, List<TileBase>> dicTiles = [];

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
        prefabs = [.. templates];
        PoolPrefabs();
    }

    public IReadOnlyList<TileBase> GetTile(NoteData note, out int count) => GetTileByType(note.type, out count);

    public IReadOnlyList<TileBase> GetTileByType(NoteDataType type, out int count)
    {
        count = 1;
        return type switch
        {
            NoteDataType.Single or NoteDataType.Dual_Single => Take<TileShort>(),
            NoteDataType.Multi or NoteDataType.Dual_Multi or NoteDataType.Hold or NoteDataType.Multi_Sfx
                or NoteDataType.Dual_Multi_Sfx or NoteDataType.Companion_Tile => Take<TileLong>(),
            NoteDataType.Slide or NoteDataType.Dual_Slide => Take<SlideTile>(),
            NoteDataType.Big_Tile => Take<BigTile>(),
            NoteDataType.Red_Tile_Single or NoteDataType.Red_Tile_Dual_Single => Take<TileShortRed>(),
            NoteDataType.Red_Tile_Multi or NoteDataType.Red_Tile_Dual_Multi => Take<TileLongRed>(),
            _ => [],
        };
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
    }

    private TileBase Make(TileBase prefab) => ExtendedGameObject.Instantiate(prefab, Node);

    private IReadOnlyList<TileBase> Take<T>() where T : TileBase
    {
        TileBase? prefab = null;
        for (var i = 0; i < prefabs.Count && prefab == null; i++) prefab = prefabs[i] as T;
        if (prefab == null)
        {
            LogV2.LogError($"The tile set has no {typeof(T).Name}, so its notes are left out.");
            return [];
        }
        var pool = PoolOf(prefab);
        if (pool.Count == 0) return Make(prefab).Alone;
        var tile = pool[0];
        pool.RemoveAt(0);
        return tile.Alone;
    }

    private List<TileBase> PoolOf(TileBase tile)
    {
        if (!dicTiles.TryGetValue(tile.GetType(), out var pool)) dicTiles[tile.GetType()] = pool = new List<TileBase>(2 * countInstancePerPrefab);
        return pool;
    }

    private static Sprite? Any(Sprite[] sprites) => sprites.Length == 0 ? null : sprites[Random.Shared.Next(sprites.Length)];
}
