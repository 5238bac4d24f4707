using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>The tile that waits below the line until it is tapped and the song starts.</summary>
public partial class TileStart : Component, IPointerClick
{
    /// <summary>The tile's captions and badges.</summary>
    public Canvas? UI;
    public SpriteRenderer? sprite;
    public Label? textStart;
    public int lane;
    public SelectionThemeV2Data? selectionThemeV2Data;
    /// <summary>Taps a finger for players who see this for the first time.</summary>
    public Node? effectTouchTutorial;

    /// <summary>A start from a checkpoint begins: the song is about to be skipped up to there. With its stars and its score.</summary>
    public static event Action<int, int>? onBeginStartInCheckpoint;

    /// <summary>The song starts from a saved checkpoint, with its stars and its score.</summary>
    public static event Action<int, int>? onStartInCheckPoint;

    /// <summary>A start tile was hidden.</summary>
    public static event Action? onStartNormal;

    public static void BeginStartInCheckpoint(int star, int score) => onBeginStartInCheckpoint?.Invoke(star, score);

    public static void StartInCheckPoint(int star, int score) => onStartInCheckPoint?.Invoke(star, score);

    public virtual void ShowAtLane(int laneIndex)
    {
        if (Node.IsDestroyed) return;
        Node.IsOn = true;
        var engine = GamePlayCore.Instance;
        engine.OnGameStart -= OnGameStart;
        engine.OnGameStart += OnGameStart;
        if (sprite != null)
        {
            sprite.Sprite = engine.tileProvider?.GetShortSpriteRand() ?? sprite.Sprite;
            sprite.Fit(engine.TileSizeXForScale, engine.tileSizeY, keepsShape: true);
        }
        SetLane(laneIndex);
    }

    public virtual void OnGameStart(int loop)
    {
        AudioEffectManager.Instance.PlayGameStartSfx();
        Hide();
    }

    public virtual void SetLane(int lane)
    {
        this.lane = lane;
        var engine = GamePlayCore.Instance;
        var height = sprite?.Bounds.Height ?? 0;
        Node.Position = new Vector3(engine.GetLaneX(lane), (engine.perfectLine?.Position.Y ?? 0) - height / 2, 0);
    }

    public virtual void PointerClick(in Pointer pointer) => GamePlayCore.Instance.StartGame();

    public virtual void Hide()
    {
        if (GamePlayCore.GetInstance(false) is { } engine) engine.OnGameStart -= OnGameStart;
        Node.IsOn = false;
        onStartNormal?.Invoke();
    }

    public void SetCam(Camera2D? camera)
    {
        if (UI != null) UI.Camera = camera;
    }

    public Tint TextColour => textStart?.Colour ?? Tint.White;

    public void SetTextColor(Tint colour)
    {
        if (textStart == null) return;
        textStart.Colour = colour;
        textStart.OutlineColour = new Tint(1 - colour.R, 1 - colour.G, 1 - colour.B);
    }

    /// <summary>Shows whether its tile set is free or a reward.</summary>
    public void UpdateUIThemeSelectionV2() { }

    public void ShowHintTouch()
    {
        if (effectTouchTutorial != null) effectTouchTutorial.IsOn = true;
    }

    [Template(nameof(TileStart))]
    private static void Build(Node node) => Build<TileStart>(node, "tiles/start");

    protected static void Build<T>(Node node, string picture) where T : TileStart, new()
    {
        var tile = node.Add<T>();
        tile.sprite = new Node("Sprite", node).Add<SpriteRenderer>();
        tile.sprite.Sprite = Art.Sprite(picture);
        tile.sprite.Order = LaneOrder.Tiles;
        var area = tile.sprite.Add<BoxCollider>();
        (area.Size, area.Offset) = (tile.sprite.Size, tile.sprite.LocalBounds.Center);
        node.Add<EffectButtonCtrl>();
    }
}
