using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>The tile that waits below the line until it is tapped and the song starts.</summary>
/// <remarks>TileStart.Tapping.cs is what a tap does, TileStart.Themes.cs its looks for tile sets that have to be unlocked.</remarks>
public partial class TileStart : Component, IPointerClick
{
    /// <summary>It has a picture of its own, and does not look like the tiles that follow.</summary>
    public bool keepsFace;

    /// <summary>The tile's captions and badges.</summary>
    public Canvas? UI;
    public SpriteRenderer? sprite;
    public Label? textStart;
    public int lane;
    /// <summary>Taps a finger for players who see this for the first time.</summary>
    public Node? effectTouchTutorial;

    /// <summary>A start from a checkpoint begins: the song is about to be skipped up to there. With its stars and its score.</summary>
    public static event Action<int, int>? onBeginStartInCheckpoint { add => CheckpointStart.Begun += value; remove => CheckpointStart.Begun -= value; }

    /// <summary>The song starts from a saved checkpoint, with its stars and its score.</summary>
    public static event Action<int, int>? onStartInCheckPoint { add => CheckpointStart.Started += value; remove => CheckpointStart.Started -= value; }

    /// <summary>A start tile was hidden.</summary>
    public static event Action? onStartNormal;

    public static void BeginStartInCheckpoint(int star, int score) => CheckpointStart.Begin(star, score);

    public static void StartInCheckPoint(int star, int score) => CheckpointStart.Start(star, score);

    public virtual void ShowAtLane(int laneIndex)
    {
        if (Node.IsDestroyed) return;
        Node.IsOn = true;
        var engine = GamePlayCore.Instance;
        engine.OnGameStart -= OnGameStart;
        engine.OnGameStart += OnGameStart;
        if (sprite != null)
        {
            if (!keepsFace) sprite.Sprite = engine.tileProvider?.GetShortSpriteRand() ?? sprite.Sprite;
            sprite.Fit(engine.TileSizeXForScale, engine.tileSizeY, keepsShape: true);
        }
        SetLane(laneIndex);
    }

    public void ShowRandomLane()
    {
        Logger.Info($"ShowRandomLane: {Node.Name}");
        ShowAtLane(Random.Shared.Next(GamePlayCore.MAX_LANE));
    }

    public virtual void OnGameStart(int loop)
    {
        AudioEffectManager.Instance.PlayGameStartSfx();
        Hide();
    }

    /// <summary>Puts it on a lane with its upper edge on the line.</summary>
    public virtual void SetLane(int lane)
    {
        this.lane = lane;
        Node.Position = PlaceOn(lane, sprite);
    }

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

    public void ShowHintTouch()
    {
        if (effectTouchTutorial != null) effectTouchTutorial.IsOn = true;
    }

    internal static Vector3 PlaceOn(int lane, SpriteRenderer? sprite)
    {
        var engine = GamePlayCore.Instance;
        var top = sprite == null ? 0 : sprite.Bounds.Top - sprite.Node.Position.Y;
        return new Vector3(engine.GetLaneX(lane), (engine.perfectLine?.Position.Y ?? 0) - top, 0);
    }

    protected override void Enabled()
    {
        if (sprite != null) sprite.Alpha = 1;
        Node.GetOrAdd<EffectButtonCtrl>();
        if (ConfigABThemeSelection.RunSelectionThemeV2) this.Hear(MessageBusType.UnlockSelectionThemeV2, OnThemeUnlocked);
        if (effectTouchTutorial != null) effectTouchTutorial.IsOn = false;
        if (UI?.Node.Find("Sign/Light") is { } light) light.ScaleTo(1.25f, 0.9f).Ease(Ease.InOutSine).Loop(swing: true).RealTime();
    }

    protected override void Started() => SwitchStateTile(bIsTileForPreviewUnlock);

    protected override void Disabled()
    {
        if (UI?.Node.Find("Sign/Light") is { } light) Tween.Stop(light);
    }
}
