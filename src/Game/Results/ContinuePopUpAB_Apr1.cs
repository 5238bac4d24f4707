using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

/// <summary>Offers to go on with a lost run, for diamonds, for a video or for nothing, as long as a countdown runs.</summary>
/// <remarks>
/// Every way out answers the run once: it goes on or it ends. The time is in ContinuePopUpAB_Apr1.Countdown.cs, what stands to
/// choose from in .Choices.cs, and the way over a video in .Videos.cs.
/// </remarks>
public partial class ContinuePopUpAB_Apr1 : SSController
{
    /// <summary>Seconds in which a finger that still taps the song is no answer.</summary>
    private const double Deaf = 0.6;

    private const float AlmostThere = 0.8f;

    /// <summary>The clicks on a way to go on that are reported by their number.</summary>
    private static readonly int[] clickMilestones = [9, 12];

    private Dialog dialog = null!;
    private ProgressLose? progress;
    private double shownAt;

    /// <summary>How often this run was revived before this loss.</summary>
    private int numContinue;

    /// <summary>In diamonds.</summary>
    private int priceToContinue;

    public Node panel = null!;
    public Label textScore = null!;

    /// <summary>An offer is open.</summary>
    public static bool isActivePopup { get; private set; }

    public override void OnSet(object? data)
    {
        if (data is not ProgressLose offer) return;
        (progress, numContinue, shownAt) = (offer, offer.numContinue, Time.RealNow);
        // Shields that saved the run count too.
        Counter.continue_count = Math.Max(Counter.continue_count, numContinue);
        isActivePopup = true;
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.revive;
        AnalyticsHelper.Instance.LogEventSongReviveImpression(Song, "normal");
        textScore.Text = Counter.score.ToString("N0");
        dialog.Say("", IsClose ? "Revive.Title" : "Revive.GoOn");
        InitPriceForContinue();
        panel.IsOn = offer.reviveTile == null;
        if (offer.reviveTile is not { } tile) return;
        tile.OnClicked = ContinueGameFreeForVip;
        tile.OnBGClicked = BackgroundTap;
    }

    /// <summary>Pays with diamonds; without enough of them the way leads to the shop, and the offer waits.</summary>
    public void ContinueGame()
    {
        if (!IsListening) return;
        StopCountDown();
        ReportClick("diamond");
        if (!PlayerDataService.Instance.TrySpendRuby(priceToContinue))
        {
            OpenShopData.Lacks(ShopItemType.Diamond);
            return;
        }
        LogActionService.Instance.logRubySpent(priceToContinue, RubySpendType.To_Continue_Game);
        GoOn("diamond");
    }

    public void ContinueGameFree()
    {
        if (IsListening) Answer(true);
    }

    public void ContinueGameFreeForVip()
    {
        if (!IsListening) return;
        Answer(true);
        if (!ABTestManager.Instance.IsInKidMode) AnalyticsHelper.Instance.LogNormalAnalytic("freerevivevip_click", "users", "uservip");
    }

    /// <summary>The player lets the run end.</summary>
    public void FinishGame()
    {
        if (IsListening) Answer(false);
    }

    public void OnClose_Click()
    {
        if (LayoutOption == 0) BackgroundTap();
        else FinishGame();
    }

    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is not { M_IsBusy: false } stack || stack.GetIsLoadingShield()) return;
        BackgroundTap();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.RewardForContinueGame, OnVideoSeen);
        this.Hear(MessageBusType.DiamondChanged, OnDiamondsChanged);
    }

    protected override void Disabled()
    {
        base.Disabled();
        StopWaitingForVideo();
        StopCountDown();
        isActivePopup = false;
    }

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    private static GameConfigFirebase? Remote => ConfigManager.Instance.configsFrb;

    /// <summary>Nearly at the next star. It would sound hollow after a few notes.</summary>
    private static bool IsClose => Counter.star < 3 && Counter.score > 0 && SceneTree.Find<StarCrownBar>() is { } bar && bar.PartOfNextStar(Counter.star) >= AlmostThere;

    private bool IsListening => progress != null && Time.RealNow - shownAt >= Deaf;

    /// <summary>After it was paid for, in whichever way.</summary>
    private void GoOn(string by)
    {
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("continue_success", "by", by, "count", numContinue + 1);
        Answer(true);
    }

    /// <summary>Closes the offer first, so that the run goes on or ends behind nothing.</summary>
    private void Answer(bool isContinue)
    {
        if (progress is not { } offer) return;
        progress = null;
        StopCountDown();
        if (isContinue) Counter.continue_count++;
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.gameplay;
        OnClose();
        offer.callback(isContinue);
    }

    private void ReportClick(string by)
    {
        AnalyticsHelper.Instance.LogEventSongRevive(Song, numContinue, "normal");
        AnalyticsHelper.LogEventWithNumber("song_revive", "pref_continue_click_counter", clickMilestones, "by", by, "count", numContinue + 1);
    }
}
