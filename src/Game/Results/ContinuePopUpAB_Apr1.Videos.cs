using Game.Ads;
using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;

namespace Game.Results;

// Going on for a video. While it is looked for and shown, the offer waits.
public partial class ContinuePopUpAB_Apr1
{
    private int rewardShowFailedCount;
    private bool isWaitingForVideo;

    /// <summary>How often the player took a video to go on, in this run of the game.</summary>
    public static int numClickAds { get; set; }

    /// <summary>A new player's first video, which is looked at apart from all others.</summary>
    public static bool ConditionEventContinueShow => IsNewcomer && numClickAds == 1;

    private static bool ConditionEventContinueClick => IsNewcomer && numClickAds == 0;

    private static bool IsNewcomer => GlobalService.Instance.IsNewUser() && !PlayerDataService.Instance.isTutorialDone;

    /// <summary>At offers with certain numbers a tap outside leads to the video.</summary>
    private bool CanForceShowReward => rewardShowFailedCount == 0 && ABTestManager.IsIn(ABName.AB_FORCE_WATCH_RW_CONTINUE)
        && AbtestController.Instance.GetDataOptionAb(ABName.AB_FORCE_WATCH_RW_CONTINUE).Split(',')
            .Any(static number => int.TryParse(number, out var offer) && offer == Stage.Storage.Preferences.GetInt("force_show_reward_revive_count"));

    public void ShowVideoReward()
    {
        if (!IsListening || isWaitingForVideo) return;
        StopCountDown();
        isWaitingForVideo = true;
        foreach (var kind in AdHelper.Failures) MessageBus.Instance.Subscribe(kind, OnVideoFailed);
        if (ConditionEventContinueClick) AnalyticsHelper.Instance.LogNormalAnalytic("FN_Continue_Click");
        numClickAds++;
        ReportClick("reward_ads");
        IDFAHelper.CheckAndShowPopupToViewRW(static () => AdHelper.Instance.ShowRewardedVideoAds(TypeReward.ContinueGame, "ContinuePopup", "reborn"), "revive");
    }

    private void OnVideoSeen(Message message)
    {
        if (progress == null) return;
        StopWaitingForVideo();
        rewardShowFailedCount = 0;
        GamePlayCore.GetInstance(false)?.JustFinishRewardAd();
        Counter.cache_ads_continue++;
        GoOn("reward_ads");
    }

    private void OnVideoFailed(Message message)
    {
        StopWaitingForVideo();
        rewardShowFailedCount++;
    }

    private void StopWaitingForVideo()
    {
        if (!isWaitingForVideo) return;
        isWaitingForVideo = false;
        foreach (var kind in AdHelper.Failures) MessageBus.Instance.Unsubscribe(kind, OnVideoFailed);
    }
}
