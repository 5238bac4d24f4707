using System.Numerics;
using Game.Charts;
using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>
/// Rushes over the part of a song that a checkpoint leaves out: a camera of its own races up along a stream of tiles while the score
/// and the stars count up to where the song goes on.
/// </summary>
public sealed partial class SkipTileEffect : Component
{
    private const int poolCount = 10;

    public static SkipTileEffect? Instance { get; private set; }

    /// <summary>Told of the way through: 1 when the counting ends, more after that.</summary>
    public Action<float>? OnUpdate;
    public Action? OnCompleted;

    // What the scene brings. Only the camera, its edges and the parent of the tiles are needed.
    public Camera2D effectCamera = null!;
    public Node left = null!, right = null!, top = null!, bottom = null!;
    public Node tilesParent = null!;
    /// <summary>Where the stream begins.</summary>
    public Node startPosition = null!;
    public Node? particleEffect;
    public IncreaseScoreInGame? scoreInGame;
    /// <summary>Fills the star bar up to so many stars within a time.</summary>
    public Action<int, float>? fillStars;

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
        effectCamera.Node.LocalPosition = default;
        effectCamera.Depth = 10;
        AlignAnchor();

        foreach (var tile in activeTiles) ReturnToPool(tile);
        activeTiles.Clear();
        for (; poolTiles.Count > poolCount; poolTiles.RemoveAt(poolTiles.Count - 1)) poolTiles[^1].Node.Destroy();
        while (poolTiles.Count < poolCount && CreateTile() is { } made) ReturnToPool(made);
    }

    public void Play()
    {
        isPlaying = true;
        fillStars?.Invoke(star, duration - outroTime);
        scoreInGame?.UpdateScore(0, score, duration - outroTime);
        if (particleEffect != null) particleEffect.IsOn = true;
    }

    /// <summary>Waits out of sight until it is needed.</summary>
    protected override void Created()
    {
        Instance = this;
        Node.IsOn = false;
    }

    protected override void Enabled() => AlignAnchor();

    protected override void Started()
    {
        if (particleEffect != null) particleEffect.IsOn = isPlaying;
    }

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }

    protected override void Update()
    {
        if (!isPlaying) return;
        if (timer >= duration)
        {
            isPlaying = false;
            Node.IsOn = false;
            OnCompleted?.Invoke();
            return;
        }
        timer += Time.Delta;
        OnUpdate?.Invoke(timer / (duration - outroTime));
        if (timer < duration - outroTime)
        {
            if (GamePlayCore.GetInstance(false) is not { } engine) return;
            if (poolTiles.Count > 0) AddTile(engine);
        }
        else if (particleEffect != null)
        {
            particleEffect.IsOn = false;
        }
        UpdateCameraPosition();
        CheckOutOfScreenTiles();
    }

    private void AddTile(GamePlayCore engine)
    {
        if (GetTile() is not { } tile) return;
        var lane = GetLaneForTile();
        var y = lastTile == null ? startPosition.Position.Y - 0.5f * engine.tileSizeY : lastTile.startY + lastTile.ContentSize.Y;
        // The stream runs over the engine's own lanes.
        var x = (left.Position.X + right.Position.X) / 2 + engine.tileSizeX * (lane + 0.5f - GamePlayCore.MAX_LANE / 2f);
        tile.Setup(null, x, y, engine.tileSizeX, engine.tileSizeY, cameraSpeed, currentScale, startPosition, tileIndex++);
        tile.lane = lane;
        lastTile = tile;
    }

    private void UpdateCameraPosition() => effectCamera.Node.LocalPosition += new Vector3(0, speed * Time.Delta, 0);

    private void CheckOutOfScreenTiles()
    {
        while (activeTiles.Count > 0 && activeTiles[0].IsTotallyOutOfScreen(bottom.Position.Y))
        {
            ReturnToPool(activeTiles[0]);
            activeTiles.RemoveAt(0);
        }
    }

    private void AlignAnchor()
    {
        var middle = effectCamera.Node.Position;
        var high = effectCamera.HalfHeight;
        var wide = high * effectCamera.Pixels.Width / effectCamera.Pixels.Height;
        left.Position = middle with { X = middle.X - wide };
        right.Position = middle with { X = middle.X + wide };
        bottom.Position = middle with { Y = middle.Y - high };
        top.Position = middle with { Y = middle.Y + high };
    }

    private TileBase? GetTile()
    {
        var tile = poolTiles.Count > 0 ? poolTiles[0] : CreateTile();
        if (tile == null) return null;
        poolTiles.Remove(tile);
        tile.Node.IsOn = true;
        activeTiles.Add(tile);
        return tile;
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
