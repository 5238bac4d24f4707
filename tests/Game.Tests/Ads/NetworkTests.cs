using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Ads;

/// <summary>Advertising that the game has but never starts.</summary>
public sealed class NetworkTests : ProfileTest
{
    private static AdsV2 Layer => AdsV2.Api;

    [Fact]
    public void A_network_waits_after_a_failure_and_its_ads_are_counted()
    {
        var label = SceneTree.KeptScene.Add("Rate").AddBox("Text").Node.Add<Label>();
        var rate = SceneTree.KeptScene.Add("FillRate").Add<AdsV2_FillRate>(it => it.fillRateUI = label);
        List<AdsEventType> heard = [];
        AdsV2.eventHook += Hear;
        var network = SceneTree.KeptScene.Add("Network").Add<AdsV2_Mockup>();
        (network.Takes, network.clickProbability, network.cacheSuccessProbability, network.showSuccessProbability) = ((0.01, 0.02), 0, 0, 1);
        Layer.AddNetwork(network, new AdsNetworkConfig { retryDelay = 5 });
        Stage.Seconds(0.1);

        network.Inter_Request().ShouldBeTrue();
        Stage.Seconds(0.1);
        (network.retryCount, network.Inter_CanRequest, network.Inter_Request()).ShouldBe((1, false, false));
        Stage.Seconds(5);
        network.cacheSuccessProbability = 1;
        network.Inter_Request().ShouldBeTrue();
        Stage.Seconds(0.1);

        Layer.TriggerHook(AdsEventType.INTER_SHOW_CALLED);
        (network.Inter_Show(), network.Inter_Show()).ShouldBe((true, false));
        Stage.Seconds(1);
        heard.ShouldBe([AdsEventType.INIT_START, AdsEventType.INIT_END, AdsEventType.INTER_LOAD_FAILED, AdsEventType.INTER_LOAD_SUCCESS,
            AdsEventType.INTER_SHOW_CALLED, AdsEventType.INTER_SHOW_SUCCESS, AdsEventType.INTER_CLOSE]);
        label.Text.ShouldBe("FillRate: 1/1 : 100%\nMockup 1 : 100%\n");
        AdsV2.eventHook -= Hear;
        rate.Node.Destroy();
        Stage.Frames(1);

        void Hear(AdsEvent happened) => heard.Add(happened.type);
    }

    [Fact]
    public void The_platform_s_question_is_explained_before_it_comes()
    {
        Templates.Discover(typeof(IDFAHelper).Assembly);
        var isSettled = false;
        IDFAHelper.ShowIDFAPopup(MessagePopupType.YesNo, "revive", () => isSettled = true);
        Stage.Seconds(1);
        ((MessagePopup)SV_Root.Instance.top!).OnYesBtnClicked();
        Stage.Seconds(1);
        (isSettled, IDFAHelper.Shown).ShouldBe((true, 1));
    }

    [Theory, InlineData("", false), InlineData("1~2878", true), InlineData("2~70.2878.9", true), InlineData("2~70.12878", false), InlineData("2878~1", false)]
    public void Only_the_service_s_own_id_is_consent(string answer, bool isConsent) => AdsV2_IronSrc.HasConsent(answer).ShouldBe(isConsent);

    [Fact]
    public void The_configuration_names_networks_by_country()
    {
        Preferences.SetText(GeoLocationManager.ForcedKey, "vn");
        AdsInstanceRegionConfig[] regions = [new() { android = ["A"] }, new() { countries = ["VN"], android = ["B"] }];
        AdsV2Config.GetRegion(regions).ShouldBe(["B"]);
        Preferences.SetText(GeoLocationManager.ForcedKey, "us");
        AdsV2Config.GetRegion(regions).ShouldBe(["A"]);
        AdsV2Config.Of(new ZelAdsV2Config()).interQueue.ShouldBe([AdsV2.AD_ID]);
    }

    [Theory, InlineData(420, 2340, 1920, 194.67f, 2), InlineData(320, 1280, 1280, 101, 1.5f)]
    public void A_banner_is_as_high_as_the_screen_allows(float dots, float height, float canvas, float banner, float lift)
    {
        BannerLayout.HeightOf(dots, height, canvas).ShouldBe(banner, 0.01f);
        BannerLayout.LiftOf(dots, height).ShouldBe(lift);
        BannerLayout.BannerHeight.ShouldBe(0, "the game shows none");
    }

    [Fact]
    public void Each_step_of_an_ad_is_reported_with_its_number()
    {
        List<(string Name, object? Number)> events = [];
        AnalyticsHelper.Sent += Note;
        for (var i = 0; i < 6; i++) AdsAnalyticsHelper.RewardAds_Open(AdsV2.AD_ID, new AdsEvent { placementId = "shop" });
        AdsAnalyticsHelper.BannerAd_Show("x");
        AdsAnalyticsHelper.BannerAd_Show("x");
        AppOpenAdController.Instance.ShowAppOpenAd();
        Stage.Frames(3);
        AnalyticsHelper.Sent -= Note;
        events.FindAll(static one => one.Name == "videoads_show").ConvertAll(static one => one.Number).ShouldBe([1, 2, 3, 4, 5, 6]);
        events.Count(static one => one.Name.StartsWith("videoads_show_")).ShouldBe(5);
        events.Count(static one => one.Name is "bannerads_show" or "openads_show_notready").ShouldBe(2);

        void Note(string name, IReadOnlyDictionary<string, object?> values) => events.Add((name, values.GetValueOrDefault("accumulated_count")));
    }
}
