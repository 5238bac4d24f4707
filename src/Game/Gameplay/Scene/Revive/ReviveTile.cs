using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>The revive offer as a tile on the lanes.</summary>
public class ReviveTile : Component, IPointerDown, IPointerClick
{
    /// <summary>The offer stands as a tile on the lanes; with the places of the tile and of the camera.</summary>
    public static event Action<Vector2, Vector2>? Offered;

    /// <summary>Players in a test are offered to go on there, and not on a card.</summary>
    public static bool IsWanted => ABTestManager.IsIn(ABName.AB_CONTINUE_TILE);

    internal static void Offer(Vector2 tilePosition, Vector2 cameraPosition) => Offered?.Invoke(tilePosition, cameraPosition);

    public SpriteRenderer sprite = null!;
    /// <summary>The time left for the offer.</summary>
    public SpriteRenderer progress = null!;

    private ReviveTileKind kind;

    /// <summary>The tile was tapped.</summary>
    public Action OnClicked = static () => { };

    /// <summary>The dimmed lanes around it were tapped.</summary>
    public Action OnBGClicked = static () => { };

    public void Refresh(ReviveTileKind type, int lane, Camera2D? cam, bool showProgress)
    {
        if (GamePlayCore.GetInstance(false) is not { perfectLine: { } line } engine) return;
        kind = type;
        Node.IsOn = true;
        if (type == ReviveTileKind.free) AnalyticsHelper.Instance.LogEventSongReviveImpressionSafetyNet(GlobalService.Instance.CurrentSongPlay, "normal");
        sprite.Fit(engine.tileSizeX, engine.tileSizeY);
        Node.Position = new Vector3(engine.GetLaneX(lane), line.Position.Y, -1);
        var reach = ABTestManager.IsIn(ABName.AB_EXPAND_CONTINUE_TOUCH_ZONE) ? 10 * engine.tileSizeX : sprite.Size.X;
        sprite.Node.Get<BoxCollider>()!.Size = sprite.Size with { X = reach };
        if (type == ReviveTileKind.normal && !ABTestManager.IsIn(ABName.AB_ANIM_BUTTON_CONTINUE)) return;
        Node.ScaleTo(1.1f, 0.65f).Delay(0.45f).Ease(Ease.OutSine).Loop();
    }

    public void OnBackgroundClick() => OnBGClicked();

    /// <param name="part">Of the time for the offer, from 1 to 0.</param>
    public void UpdateProgress(float part) => progress.Node.LocalScale = new Vector2(part, 1);

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        Tween.Stop(Node);
        Node.ScaleTo(0.9f, 0.2f).OnDone(() => Node.ScaleTo(1, 0.2f));
    }

    void IPointerClick.PointerClick(in Pointer pointer)
    {
        if (kind == ReviveTileKind.free)
            AnalyticsHelper.Instance.LogEventSongReviveSafetyNet(GlobalService.Instance.CurrentSongPlay,
                SceneTree.Find<GamePlaySceneController>()?.numContinue ?? 0, "normal");
        OnClicked();
    }

    protected override void Disabled()
    {
        Tween.Stop(Node);
        Node.LocalScale = Vector2.One;
    }

    [Template(nameof(ReviveTile))]
    private static void Build(Node node)
    {
        var tile = node.Add<ReviveTile>();
        tile.sprite = new Node("Tile", node).Add<SpriteRenderer>();
        tile.sprite.Sprite = Art.Sprite("tiles/short-fever");
        tile.sprite.Order = LaneOrder.Hits + 50;
        tile.sprite.Node.LocalPosition = new Vector3(0, -2.4f, 0);
        tile.sprite.Node.Add<BoxCollider>(area => (area.Size, area.Offset) = (tile.sprite.Size, tile.sprite.LocalBounds.Center));
        new Node("Heart", node) { LocalPosition = new Vector3(0, 0.1f, 0) }.Add<SpriteRenderer>(static heart =>
            (heart.Sprite, heart.Order, heart.Colour) = (Art.Sprite("icons/heart-full"), LaneOrder.Hits + 51, Palette.Rose));
        tile.progress = new Node("Time", node) { LocalPosition = new Vector3(0, -2.1f, 0) }.Add<SpriteRenderer>();
        tile.progress.Sprite = Art.Sprite("ui/progress-fill");
        (tile.progress.Mode, tile.progress.Size) = (SpriteMode.Sliced, new Vector2(1.7f, 0.16f));
        tile.progress.Order = LaneOrder.Hits + 51;
    }
}
