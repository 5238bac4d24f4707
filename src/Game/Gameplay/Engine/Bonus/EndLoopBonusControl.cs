using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>After a song's last note, rows of coins or diamonds come down the lanes for the player to take.</summary>
public sealed class EndLoopBonusControl : Component
{
    private const int NotAsked = -2;
    private const float Pause = 2;

    private static int bonusTileOption = NotAsked;

    public BonusTile? bonusTileTemplate;
    public int poolCount = 30;

    /// <summary>Tiles in each row, the lowest row first.</summary>
    public readonly List<int> tilePosition = [];

    /// <summary>The lanes of each row, in the order in which its tiles take them.</summary>
    public readonly List<int[]> tileLanePosition = [];

    public int totalTiles = 100;

    private readonly List<BonusTile> poolTiles = [], activeTiles = [];
    private GamePlayCore gamePlay = null!;
    private float startBonusX, startBonusY;
    private int lastLine = -1, tileCount;

    public static EndLoopBonusConfig? abBonusConfig { get; private set; }

    /// <summary>Asked once in a run of the program.</summary>
    public static bool IsActiveABBonus
    {
        get
        {
            if (bonusTileOption == NotAsked) ReadConfig();
            return bonusTileOption >= 0 || abBonusConfig is { enable: true };
        }
    }

    public bool IsActiveBonusTime { get; private set; }

    internal Random Dice { get; set; } = Random.Shared;

    internal IReadOnlyList<BonusTile> Shown => activeTiles;

    /// <summary>Plans the rows and gets the tiles ready.</summary>
    public void CheckAndInitBonusTiles()
    {
        if (!IsActiveABBonus || abBonusConfig == null) return;
        totalTiles = abBonusConfig.number;
        if (totalTiles < 1) return;
        tilePosition.Clear();
        for (int sum = 0, previous = 0; sum < totalTiles; sum += previous)
        {
            var count = Dice.Next(1, 4);
            if (count == previous) count = (previous + 1) % 4 + 1;
            tilePosition.Add(previous = Math.Min(count, totalTiles - sum));
        }

        for (; poolTiles.Count > poolCount; poolTiles.RemoveAt(poolTiles.Count - 1)) poolTiles[^1].Node.Destroy();
        while (poolTiles.Count < poolCount) poolTiles.Add(Make());
    }

    /// <summary>Lays the first row two seconds behind the end of the last note, which has to be on the lanes.</summary>
    public void StartBonusTime()
    {
        if (GlobalService.Instance.playmode is not (GAME_PLAY_MODE.NORMAL or GAME_PLAY_MODE.DAILY_QUEST)
            || IsActiveBonusTime || !IsActiveABBonus || gamePlay.noteDatas is not { Count: > 0 } notes) return;
        IsActiveBonusTime = true;
        var last = notes[^1];
        var wait = (last.timeAppearScaleApplied + last.durationScaleApplied) / gamePlay.CurrentScale - gamePlay.elapsedTime + Pause;
        startBonusX = gamePlay.GetLaneX(0);
        startBonusY = gamePlay.GetTileY(gamePlay.elapsedTime + wait);
        lastLine = -1;
        tileCount = 0;
        tileLanePosition.Clear();
        foreach (var _ in tilePosition)
        {
            int[] lanes = [0, 1, 2, 3];
            Dice.Shuffle(lanes);
            tileLanePosition.Add(lanes);
        }

        // The round goes on until the last row has left the screen.
        var way = startBonusY + tilePosition.Count * gamePlay.tileSizeY - gamePlay.bottom!.Position.Y;
        gamePlay.PlayOnUntil(gamePlay.accumulatedDeltaTimeCurrentLoop + way / gamePlay.currentCameraSpeed + 0.5f);
    }

    internal static void Reset()
    {
        bonusTileOption = NotAsked;
        abBonusConfig = null;
    }

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        gamePlay.OnGameStart += Prepare;
    }

    protected override void Disabled() => gamePlay.OnGameStart -= Prepare;

    protected override void Update()
    {
        if (!IsActiveBonusTime)
        {
            if (tilePosition.Count > 0 && gamePlay is { isPlaying: true, curListNote: { } notes } && notes == gamePlay.noteDatas
                && gamePlay.indexCurrentNote >= notes.Count && lastLine < 0) StartBonusTime();
            return;
        }
        var row = (int)MathF.Floor((gamePlay.top!.Position.Y + gamePlay.tileSizeY - startBonusY) / gamePlay.tileSizeY);
        // A long frame may bring several rows into view.
        while (lastLine < row && lastLine + 1 < tilePosition.Count) LayRow(++lastLine);
    }

    private static void ReadConfig()
    {
        var tests = AbtestController.Instance;
        abBonusConfig = ConfigManager.Instance.configsFrb?.defaultConfig.endLoopBonusConfig;
        bonusTileOption = tests.GetOptionAb(ABName.AB_COIN_FEELING);
        if (tests.GetDataOptionAb(ABName.AB_COIN_FEELING) is { Length: > 0 } text) abBonusConfig = JsonMapper.Read<EndLoopBonusConfig>(text) ?? abBonusConfig;
    }

    private void Prepare(int loop)
    {
        IsActiveBonusTime = false;
        lastLine = -1;
        for (var i = activeTiles.Count - 1; i >= 0; i--) Return(activeTiles[i]);
        CheckAndInitBonusTiles();
    }

    private void LayRow(int row)
    {
        for (var i = 0; i < tilePosition[row]; i++)
        {
            tileCount++;
            var tile = poolTiles.Count > 0 ? poolTiles[0] : Make();
            poolTiles.Remove(tile);
            activeTiles.Add(tile);
            tile.Node.IsOn = true;
            tile.lane = tileLanePosition[row][i];
            tile.Setup(startBonusX + gamePlay.tileSizeX * tile.lane, startBonusY + gamePlay.tileSizeY * row, tileCount, abBonusConfig?.bonus_type ?? "diamond");
        }
    }

    private BonusTile Make()
    {
        var tile = bonusTileTemplate != null ? ExtendedGameObject.Instantiate(bonusTileTemplate, Node)
            : ExtendedGameObject.Instantiate(nameof(BonusTile), Node).Get<BonusTile>()!;
        tile.Node.Position = new Vector3(-10, 0, 0);
        tile.OnTileHit_Completed = OnTileBonusHit;
        tile.OnOutOfScreen = OnOutOfScreen;
        tile.OnVisibleChanged = OnVisibleChanged;
        tile.OnReachSyncLine = OnReachSyncLine;
        tile.Node.IsOn = false;
        return tile;
    }

    private void Return(BonusTile tile)
    {
        tile.Node.IsOn = false;
        activeTiles.Remove(tile);
        poolTiles.Add(tile);
    }

    private void OnTileBonusHit(TileBase tile)
    {
        if (!IsActiveBonusTime || !IsActiveABBonus || abBonusConfig == null) return;
        var before = 1;
        if (abBonusConfig.bonus_type == "coin") before = Counter.coin_collected++;
        else if (abBonusConfig.bonus_type == "diamond") before = Counter.diamond_collected++;
        if (before == 0) gamePlay.run.Reach(RunMoment.BonusTaken);
    }

    private void OnVisibleChanged(BonusTile tile, bool visible)
    {
        if (visible && tile.globalIndex == 1) gamePlay.run.Reach(RunMoment.BonusSeen);
    }

    private void OnReachSyncLine(BonusTile tile)
    {
        if (gamePlay.isAutoplay && !tile.isHit) tile.Hit(new Vector2(gamePlay.syncLine!.Position.X, gamePlay.syncLine.Position.Y));
    }

    private void OnOutOfScreen(BonusTile tile)
    {
        Return(tile);
        if (!IsActiveBonusTime || tile.globalIndex < totalTiles) return;
        IsActiveBonusTime = false;
        gamePlay.run.Reach(RunMoment.BonusOver);
    }
}
