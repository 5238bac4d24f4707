using Game.Ads;
using Game.Analytics;

namespace Game.Results;

/// <summary>Reports a new player's first video to go on with a lost run, which is looked at apart from all others.</summary>
public static class ReviveVideos
{
    public static void Start()
    {
        AdsV2.eventHook -= Report;
        AdsV2.eventHook += Report;
    }

    private static void Report(AdsEvent happened)
    {
        if (happened.type == AdsEventType.REWARD_ADS_OPEN && AdHelper.Instance.typeReward == TypeReward.ContinueGame && ContinuePopUpAB_Apr1.ConditionEventContinueShow)
            AnalyticsHelper.Instance.LogNormalAnalytic("FN_Continue_Show");
    }
}
