using Game.Ads;

namespace Game.Analytics;

// What is reported of videos stands with them, since events know nothing of rewards.
public partial class AnalyticsHelper
{
    public void LogAdsRewardStateEvent(bool isStart, TypeReward adsFor)
    {
        if (isStart) LogNormalAnalytic("rewarded_started", "for", GetTypeStringAdsVideo(adsFor));
    }

    public static string GetTypeStringAdsVideo(TypeReward type) => type switch
    {
        TypeReward.Ruby => "Diamonds",
        TypeReward.UnlockSong => "Special song",
        TypeReward.DubbleCoin => "DoubleCoin",
        TypeReward.AbTrialSong => "trial_popular_pack",
        _ => type.ToString(),
    };
}
