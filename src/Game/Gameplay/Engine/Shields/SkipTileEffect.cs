using System.Numerics;
using Game.Charts;
using Stage.Frame;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>
/// Rushes over the part of a song that a checkpoint leaves out: a stream of tiles races by while the score and the stars count up to
/// where the song goes on.
/// </summary>
/// <remarks>The stream runs past the song's own camera, below the score that the player is to see.</remarks>
public sealed partial class SkipTileEffect : Component
{
    private const int poolCount = 10;

    /// <summary>The counting begins: up to so many stars, in so many seconds.</summary>
    public static event Action<int, float>? OnCounting;

    public static SkipTileEffect? Instance { get; private set; }

    /// <summary>Told of the way through: 1 when the counting ends, more after that.</summary>
    public Action<float>? OnUpdate;
    public Action? OnCompleted;

    public Node tilesParent = null!;
    /// <summary>Where the stream begins.</summary>
    public Node startPosition = null!;
    public Node? particleEffect;
    public IncreaseScoreInGame? scoreInGame;

    /// <summary>The last seconds, in which no tiles come any more.</summary>
    public float outroTime = 2;

    private readonly List<TileBase> poolTiles = [];
    private readonly List<TileBase> activeTiles = [];
    private TileProvider? tileProvider;
    private TileBase? lastTile;
    private float duration, speed, cameraSpeed, currentScale;
    private int star, score, tileIndex;
    private int previousLane;
    private float timer;

    public bool isPlaying { get; private set; }

    private float CountingTime => duration - outroTime;

    public void Setup(float duration, float speed, int star, int score, ITileProvider? provider, float cameraSpeed, float scale)
    {
        if (GamePlayCore.GetInstance(false) == null) return;
        Node.IsOn = true;
        tileProvider = provider as TileProvider;
        (this.duration, this.speed, this.star, this.score) = (duration, speed, star, score);
        (this.cameraSpeed, currentScale) = (cameraSpeed, scale);
        tileIndex = 0;
        timer = 0;
        isPlaying = false;
        lastTile = null;
        tilesParent.LocalPosition = default;

        foreach (var tile in activeTiles) ReturnToPool(tile);
        activeTiles.Clear();
        for (; poolTiles.Count > poolCount; poolTiles.RemoveAt(poolTiles.Count - 1)) poolTiles[^1].Node.Destroy();
        while (poolTiles.Count < poolCount && CreateTile() is { } made) ReturnToPool(made);
    }

    public void Play()
    {
        isPlaying = true;
        OnCounting?.Invoke(star, CountingTime);
        scoreInGame?.UpdateScore(0, score, CountingTime);
        if (particleEffect != null) particleEffect.IsOn = true;
    }

    /// <summary>Waits out of sight until it is needed.</summary>
    protected override void Created()
    {
        Instance = this;
        Node.IsOn = false;
    }

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }

    protected override void Update()
    {
        if (!isPlaying || GamePlayCore.GetInstance(false) is { IsRushHeld: true }) return;
        if (timer >= duration)
        {
            isPlaying = false;
            Node.IsOn = false;
            OnCompleted?.Invoke();
            return;
        }
        timer += Time.Delta;
        OnUpdate?.Invoke(timer / CountingTime);
        if (GamePlayCore.GetInstance(false) is not { } engine) return;
        if (timer < CountingTime) AddTile(engine);
        else if (particleEffect != null) particleEffect.IsOn = false;
        tilesParent.LocalPosition -= new Vector3(0, speed * Time.Delta, 0);
        CheckOutOfScreenTiles(engine.bottom?.Position.Y ?? 0);
    }

    private void AddTile(GamePlayCore engine)
    {
        if (poolTiles.Count == 0) return;
        var tile = poolTiles[0];
        poolTiles.RemoveAt(0);
        activeTiles.Add(tile);
        tile.Node.IsOn = true;

        var lane = GetLaneForTile();
        var y = lastTile?.GetYTop() ?? startPosition.Position.Y - 0.5f * engine.tileSizeY;
        tile.Setup(null, engine.GetLaneX(lane), y, engine.TileSizeXForScale, engine.tileSizeY, cameraSpeed, currentScale, startPosition, tileIndex++);
        tile.lane = lane;
        // It is only looked at.
        tile.SetEnableHitbox(false);
        lastTile = tile;
    }

    private void CheckOutOfScreenTiles(float bottomY)
    {
        while (activeTiles.Count > 0 && activeTiles[0].IsTotallyOutOfScreen(bottomY))
        {
            ReturnToPool(activeTiles[0]);
            activeTiles.RemoveAt(0);
        }
    }

    private TileBase? CreateTile()
    {
        if (tileProvider?.GetTileByType(NoteDataType.Single, out _) is not [var tile, ..]) return null;
        tile.Node.SetParent(tilesParent, keepPlace: false);
        return tile;
    }

    private void ReturnToPool(TileBase tile)
    {
        tile.Node.IsOn = false;
        poolTiles.Add(tile);
    }

    /// <summary>Even and odd lanes take turns.</summary>
    private int GetLaneForTile() => previousLane = 2 * Random.Shared.Next(2) + 1 - previousLane % 2;
}
