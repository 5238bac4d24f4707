using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Stage.Nodes;

namespace Game.Results;

/// <summary>What a video brings today: diamonds and coins; or, as the first offer of all, a while of more experience.</summary>
public sealed class DoubleExpPopUp : VideoOffer
{
    private bool isDailyReward;

    public override void OnSet(object? data)
    {
        if (data == null) AnalyticsHelper.Instance.LogNormalAnalytic("1st_VideoAdspopup_ShowPopUp");
        isDailyReward = data is true;
        var remote = ConfigManager.Instance.configsFrb;
        if (isDailyReward && remote?.DailyAdOfferReward is [var diamonds, var coins, ..])
        {
            Card.Say("537", "536");
            ShowRewards(("items/diamond", $"+{diamonds}"), ("items/coin", $"+{coins}"));
            return;
        }
        Card.Say("", "527");
        ShowRewards(("items/multiplier", $"{remote?.timeForDoubleEXPMar1 ?? 2}h"));
    }

    public void WatchAds()
    {
        if (isDailyReward)
        {
            AnalyticsHelper.Instance.LogNormalAnalytic("DailyAdsPopUp_Click");
            Watch(TypeReward.DailyReward, "DoubleExpPopUp", "Daily Ads pop up");
            return;
        }
        ResultSceneController.CheckAndSentEvent("first_ads");
        AnalyticsHelper.Instance.LogNormalAnalytic("1st_VideoAdspopup_click");
        Watch(TypeReward.DoubleExp, "DoubleExpPopUp", "First reward ads pop up");
    }

    [Template(InfoPrefabs.path + nameof(Scenes.DoubleExpRewardPopUp))]
    private static void Build(Node node) => node.Add<DoubleExpPopUp>(popup => popup.Lay(popup.WatchAds));
}
