using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Charts.TapDriven;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.TapDriven;

/// <summary>The earlier offer to go on with a lost game, which tells how near the next star or the best result is.</summary>
/// <remarks>What it is built of is in ContinuePopUpControllerSyncOp3.Template.cs.</remarks>
public sealed partial class ContinuePopUpControllerSyncOp3 : SSController
{
    private const int SecondsToThink = 8, CheapContinues = 2, LastStar = 5;

    public CountdownView countdown = null!;

    /// <summary>The ways to pay at the first continues, and at later ones.</summary>
    public Node option1 = null!, option2 = null!;
    public RecordView starView = null!, crownView = null!;
    public Label lbSupportiveMessage = null!, lbEncourageMessage = null!;
    public PriceButton lbPriceToContinue = null!, lbPriceToContinueOp2 = null!;

    /// <summary>The offer, and the question whether the player really wants to stop.</summary>
    public Node objPup1 = null!, objPup2 = null!;

    private MainGameSceneControllerSyncOp3? maingame;
    private int priceToContinue, turnClick;

    /// <summary>One of the two has been decided, and the other comes too late.</summary>
    private bool endGame, continueTap;

    private static bool IsImproved => ConfigManager.Instance.configsFrb is { improveContinue: true };

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    public override void OnSet(object? data)
    {
        maingame = data as MainGameSceneControllerSyncOp3;
        if (maingame == null) return;
        starView.SetVisible(false, 0);
        crownView.SetVisible(false, 0);
        lbSupportiveMessage.Node.IsOn = lbEncourageMessage.Node.IsOn = false;
        var game = maingame.gamelogic;
        game.field.canTouch = false;
        ShowFullOption(game.numContinue < CheapContinues);
        priceToContinue = game.GetPriceForContinuePlaying();
        ShowPrice();
        ShowMessage();
    }

    public override void OnEnableFS()
    {
        turnClick = 0;
        endGame = continueTap = false;
        ThinkAgain();
        if (IsImproved) AnalyticsHelper.Instance.LogEventSongReviveImpression(Song, "normal");
    }

    /// <summary>Shows the offer, for as long as at first.</summary>
    public void ThinkAgain()
    {
        (objPup1.IsOn, objPup2.IsOn) = (true, false);
        StartCountDown();
    }

    public void StartCountDown() => countdown.DoCountdown(SecondsToThink, 1, FinishGame);

    public void ShowFullOption(bool isFull) => (option1.IsOn, option2.IsOn) = (isFull, !isFull);

    /// <summary>For diamonds. Without enough of them the way leads to the shop, and the offer waits.</summary>
    public void ContinueGame()
    {
        if (endGame) return;
        countdown.StopCountdown();
        if (!PlayerDataService.Instance.TrySpendRuby(priceToContinue))
        {
            OpenShopData.Lacks(ShopItemType.Diamond);
            return;
        }
        AnalyticsHelper.Instance.LogNormalAnalytic("Continue Game");
        GoOn();
        LogActionService.Instance.logRubySpent(priceToContinue, RubySpendType.To_Continue_Game);
        if (IsImproved) AnalyticsHelper.Instance.LogNormalAnalytic("Continue_UseDiamond");
    }

    public void ShowVideoReward()
    {
        countdown.StopCountdown();
        AdHelper.Instance.ShowRewardedVideoAds(TypeReward.ContinueGame, "ContinuePopup", "reborn");
    }

    /// <summary>The player lets the game end, or has thought for too long.</summary>
    public void FinishGame()
    {
        if (continueTap || endGame) return;
        if (IsImproved) AnalyticsHelper.Instance.LogNormalAnalytic("Continue_Close");
        endGame = true;
        AnalyticsHelper.Instance.LogNormalAnalytic("Finish Game");
        countdown.StopCountdown();
        OnClose();
        maingame?.EndGame();
    }

    /// <summary>The first press asks once more.</summary>
    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is not { M_IsBusy: false } stack || stack.GetIsLoadingShield()) return;
        if (!IsImproved || turnClick > 0)
        {
            FinishGame();
            return;
        }
        turnClick++;
        countdown.StopCountdown();
        (objPup1.IsOn, objPup2.IsOn) = (false, true);
        AnalyticsHelper.Instance.LogNormalAnalytic("Continue_Remind");
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.RewardForContinueGame, ShowVideoRewardSuccess);
        this.Hear(MessageBusType.DiamondChanged, OnDiamondsChanged);
    }

    protected override void Disabled()
    {
        base.Disabled();
        countdown.StopCountdown();
    }

    private void ShowVideoRewardSuccess(Message message)
    {
        if (endGame || continueTap) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("Continue By RewardVideo");
        GoOn();
        if (IsImproved) AnalyticsHelper.Instance.LogNormalAnalytic("Continue_UseRewardAds");
    }

    private void GoOn()
    {
        countdown.StopCountdown();
        continueTap = true;
        OnClose();
        maingame?.ContinueGame(false);
    }

    /// <summary>Back from the shop, the player may have enough.</summary>
    private void OnDiamondsChanged(Message message) => ShowPrice();

    private void ShowPrice()
    {
        var owned = PlayerDataService.Instance.GetRuby();
        foreach (var button in (PriceButton[])[lbPriceToContinue, lbPriceToContinueOp2])
            button.Show("items/diamond", priceToContinue, owned, ContinueGame, ContinueGame);
    }

    private void ShowMessage()
    {
        var data = ChordaraGameplayData.Instance;
        var (star, score) = (data.Star, Counter.score);
        var gap = (Song is { } song ? PlayerDataService.Instance.GetSongData(song)?.GetBestScore() ?? 0 : 0) - score;
        var tiles = data.GetNumTileTillNextStar();
        // Before the first point there is nothing to be proud of.
        if (gap < 1 && score > 0) Say(lbEncourageMessage, "45", score, "46");
        else if (gap > 0 && gap < tiles) Say(lbEncourageMessage, "43", gap, "44");
        else if (star <= LastStar)
        {
            Say(lbSupportiveMessage, "47", tiles, "48");
            var (marks, count) = star < 3 ? (starView, star + 1) : (crownView, star - 2);
            marks.SetVisible(true, 0);
            marks.ShowNumRecord(count, false);
        }
    }

    private static void Say(Label label, string before, int number, string after)
    {
        label.Node.IsOn = true;
        label.Text = $"{Localization.Get(before)} {number:N0} {Localization.Get(after)}";
    }
}
