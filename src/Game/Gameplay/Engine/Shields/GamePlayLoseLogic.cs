using System.Collections;
using System.Numerics;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Shows how a run was lost: the lane that was tapped wrongly, then the missed tile, brought back to the line.</summary>
public sealed class GamePlayLoseLogic : SingletonMono<GamePlayLoseLogic>
{
    private const float Travel = 0.5f, MarkerTime = 0.5f, MarkerStays = 2, Aside = 60;

    public GamePlayCore? gamePlay;

    /// <summary>The mark over a lane that was tapped wrongly; the tile set brings it.</summary>
    public SpriteRenderer? spriteLose;

    public ChangeSyncLineBaseOnTouch? changeSyncLine;

    /// <summary>The battle is won already: no loss is heard.</summary>
    public static bool IsWon { get; set; }

    /// <summary>Raised once a loss has been shown.</summary>
    public static event Action? OnGameLose;

    public void SetSpriteLose(SpriteRenderer? sprite)
    {
        spriteLose = sprite;
        if (sprite == null) return;
        sprite.Node.SetParent(Node, keepPlace: false);
        sprite.Order = LaneOrder.Line - 1;
        ParkMarker();
    }

    /// <summary>The first tile on the lanes that still has to be played. Red ones don't.</summary>
    public TileBase? GetLowestTile()
    {
        if (gamePlay == null) return null;
        foreach (var tile in gamePlay.activeTiles)
            if (!tile.isHit && !GamePlayCore.IsRed(tile)) return tile;
        return null;
    }

    /// <summary>The lowest tile, with its partner when two are due at once.</summary>
    public List<TileBase> GetDualLowestTile()
    {
        if (GetLowestTile() is not { } lowest) return [];
        var height = lowest.Node.LocalPosition.Y;
        return gamePlay!.activeTiles.FindAll(tile => !tile.isHit && !GamePlayCore.IsRed(tile) && tile.Node.LocalPosition.Y == height);
    }

    public void CallEndGameOnly() => OnGameLose?.Invoke();

    protected override void Created()
    {
        _ = Instance;
        gamePlay ??= GamePlayCore.Of(Node);
        gamePlay.OnGameEndTileGoOutOfScreen += GameEndTileGoOutOfScreen;
        gamePlay.OnGameEndClickWrong += GameEndClickWrong;
        gamePlay.OnGameStart += GameStarted;
    }

    protected override void Destroyed()
    {
        if (!gamePlay.IsAlive()) return;
        gamePlay!.OnGameEndTileGoOutOfScreen -= GameEndTileGoOutOfScreen;
        gamePlay.OnGameEndClickWrong -= GameEndClickWrong;
        gamePlay.OnGameStart -= GameStarted;
    }

    private void GameStarted(int loop) => ParkMarker();

    private void GameEndTileGoOutOfScreen(TileBase tile) => MoveCameraToPerfectLine(GetLowestTile(), 0, static () => { });

    private void GameEndClickWrong(TileBase tile, Vector2 touch)
    {
        PlaceMarker(tile, touch.X);
        MoveCameraToPerfectLine(GetLowestTile(), MarkerTime, () => Async.Call(() =>
        {
            if (gamePlay.IsAlive()) ParkMarker();
        }, MarkerStays));
    }

    private void PlaceMarker(TileBase tile, float x)
    {
        if (!spriteLose.IsAlive()) return;
        spriteLose!.Fit(gamePlay!.TileSizeXForScale, tile.GetSizeRender().Y);
        spriteLose.Node.Position = new Vector3(LaneMiddle(x), tile.Node.Position.Y, 0);
        spriteLose.Alpha = 1;
        Tween.Stop(spriteLose);
        Tween.Number(1, 0.25f, MarkerTime / 4, alpha => spriteLose!.Alpha = alpha, spriteLose).Ease(Ease.InOutSine).Loop(4, swing: true);
    }

    /// <summary>The middle of the touched lane; right of all lanes the touch itself.</summary>
    private float LaneMiddle(float x)
    {
        var width = gamePlay!.tileSizeX;
        for (var lane = 0; lane < GamePlayCore.MAX_LANE; lane++)
            if (gamePlay.left!.Position.X + width * (lane + 1) is var edge && edge > x) return edge - 0.5f * width;
        return x;
    }

    private void ParkMarker()
    {
        if (spriteLose.IsAlive() && gamePlay?.left is { } left)
            spriteLose!.Node.Position = spriteLose.Node.Position with { X = left.Position.X - Aside };
    }

    private void MoveCameraToPerfectLine(TileBase? tile, float delay, Action callBack)
    {
        if (SongRun.Current.LossReason != "red_tile_note" && !IsWon) AudioEffectManager.Instance.PlayMissNote();
        if (tile == null || gamePlay?.cam is not { } cam)
        {
            callBack();
            OnGameLose?.Invoke();
            return;
        }

        gamePlay.Node.GetBelow<LossLight>()?.Show(tile);
        gamePlay.SyncAudioTime(tile);
        var line = gamePlay.perfectLine!;
        var way = tile.Node.Position.Y + 0.5f * gamePlay.tileSizeY - line.Position.Y;
        cam.Node.MoveYTo(cam.Node.Position.Y + way, Travel).Delay(delay).Ease(Ease.InOutCubic).OnDone(() =>
        {
            changeSyncLine?.ChangeSyncLine(line.Position.Y, tile);
            changeSyncLine?.ChangeSyncLineFirstTileOrDeadAtTile(tile);
            callBack();
        });
        Run(TellWhenShown(delay + Travel));
    }

    private IEnumerator TellWhenShown(float seconds)
    {
        yield return Wait.Seconds(seconds);
        if (GlobalService.Instance.playmode == GAME_PLAY_MODE.ONLINE) gamePlay!.StartSpectatorMode();
        OnGameLose?.Invoke();
    }
}
