using Game.Analytics;
using Game.Kit;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>The tile that starts a song from its saved checkpoint.</summary>
public partial class TileStartCheckPoint : TileStart
{
    public const int MIN_STAR_CHECKPOINT = 3;
    public const string STATE_DIAMOND = "diamond";
    /// <summary>The look of a start that costs nothing.</summary>
    public const string STATE_FREE = "free";

    /// <summary>Digits, and the places where they show the price.</summary>
    public Sprite[] numbersSource = [];
    public SpriteRenderer[] numberViews = [];
    public VisualState? visualState;
    /// <summary>Which checkpoint it leads to: "3", "5" or "6".</summary>
    public VisualState? starState;
    public int diamondForStart = 100;
    public string checkpointType = "";
    public CheckpointDataModel? checkpointData;
    /// <summary>A booster pays for the start.</summary>
    public bool freeForBoost;

    private static PlayerDataModel Profile => PlayerDataService.Instance.GetPlayerData();

    /// <summary>The checkpoint at or below a number of stars: 3, 5 or 6, or -1 for none.</summary>
    public static int ClampCheckpointToEndLoop(int star) => CheckpointScores.ClampToEndLoop(star);

    public static bool IsEndLoopCheckpoint(int star) => star is 3 or 5 or 6;

    public void OnCheckpointComplete(CheckpointDataModel? checkpoint)
    {
        if (!IsDestroyed) Take(checkpoint);
    }

    public void InitData(CheckpointDataModel? checkpoint)
    {
        if (checkpoint == null)
        {
            Node.IsOn = false;
            return;
        }
        checkpointData = checkpoint;
        checkpointType = STATE_FREE;
        UpdateState(checkpointType);
    }

    public void UpdateState(string state)
    {
        if (checkpointData == null || visualState == null || starState == null) return;
        var price = diamondForStart.ToString();
        visualState.SetState(state == STATE_DIAMOND ? STATE_DIAMOND + price.Length : state);
        starState.SetState(checkpointData.star.ToString());
        if (state != STATE_DIAMOND) return;
        for (var i = 0; i < numberViews.Length; i++)
        {
            numberViews[i].IsOn = i < price.Length;
            if (i < price.Length) numberViews[i].Sprite = numbersSource[price[i] - '0'];
        }
    }

    public override void PointerClick(in Pointer pointer)
    {
        if (GlobalService.Instance.isSkipCheckPointOnboarding)
        {
            MessageBus.Annouce(MessageBusType.SkipCheckPointOnboardingDone, false);
            GlobalService.Instance.isSkipCheckPointOnboarding = false;
        }
        if (checkpointData is not { } checkpoint || !Pay()) return;
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("song_start_checkpoint", "for", checkpointType, "count", $"{checkpoint.star}star");
        playSongCheckPoint();
    }

    public void playSongCheckPoint()
    {
        if (checkpointData is not { } checkpoint) return;
        LogEventSongPlayed(isNormal: false);
        BeginStartInCheckpoint(checkpoint.star, checkpoint.score);
        GamePlayCore.Instance.StartSkipGameToCheckPoint(checkpoint, () => StartInCheckPoint(checkpoint.star, checkpoint.score));
    }

    /// <summary>Lifts everything below a node to a sorting layer.</summary>
    public static void SetSortingLayer(Node root, string layer)
    {
        foreach (var child in root.Children)
        {
            if (child.Get<SpriteRenderer>() is { } picture) picture.Layer = layer;
            else if (child.Get<Canvas>() is { } canvas) canvas.Layer = layer;
            SetSortingLayer(child, layer);
        }
    }

    public void SetSortingLayer(string layer) => SetSortingLayer(Node, layer);

    protected override void Enabled()
    {
        base.Enabled();
        if (PlayerDataService.Instance.forceTutorial || GlobalService.Instance.CurrentSongPlay?.GetCorrectSongId() is not { } song
            || !Profile.GetPlayerSongData(song, out var played) || played.star + played.crown <= 0)
        {
            Node.IsOn = false;
            return;
        }
        if (Profile.GetSongCheckpoint(song) is { } saved)
        {
            Take(saved);
            return;
        }
        var engine = GamePlayCore.Instance;
        engine.OnCalculateCheckpointComplete -= OnCheckpointComplete;
        engine.OnCalculateCheckpointComplete += OnCheckpointComplete;
    }

    protected override void Disabled()
    {
        base.Disabled();
        if (GamePlayCore.GetInstance(false) is { } engine) engine.OnCalculateCheckpointComplete -= OnCheckpointComplete;
    }

    /// <summary>Checkpoints are only at the ends of loops; one from between counts as the end before it.</summary>
    private void Take(CheckpointDataModel? checkpoint)
    {
        if (checkpoint == null || ClampCheckpointToEndLoop(checkpoint.star) is not (> 0 and var star))
        {
            Node.IsOn = false;
            return;
        }
        checkpoint.star = star;
        InitData(checkpoint);
    }

    /// <summary>Starts are free unless the tile shows a price.</summary>
    private bool Pay()
    {
        if (checkpointType != STATE_DIAMOND || freeForBoost || Profile.Inventory.infCheckpoint > 0) return true;
        if (Profile.Ruby < diamondForStart)
        {
            OpenShopData.Lacks(ShopItemType.Diamond);
            return false;
        }
        PlayerDataService.Instance.AddRuby(-diamondForStart);
        return true;
    }
}
