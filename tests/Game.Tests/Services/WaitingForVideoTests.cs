using Game.Services;
using Stage.Device;

namespace Game.Tests.Services;

public sealed class WaitingForVideoTests : IDisposable
{
    private readonly KitStage kit = new();
    private readonly SlowVideos service = new();
    private readonly List<string> heard = [];

    public WaitingForVideoTests()
    {
        OutsideServices.Videos = service;
        kit.Start();
    }

    public void Dispose()
    {
        WebUtils.HasNetwork = static () => Reachability.IsOnline;
        kit.Dispose();
    }

    [Theory]
    [InlineData(true, 2, "WaitForAd Ready True")]
    [InlineData(true, 99, "WaitForAd TimeOut False")]
    [InlineData(false, 99, "Wifi3GDisabled False")]
    public void A_player_waits_some_seconds_for_a_video_that_is_not_there_yet(bool hasNetwork, double comesAfter, string expected)
    {
        WebUtils.HasNetwork = () => hasNetwork;
        ZelGDK.Ads.HasRewardedVideo.ShouldBeFalse();
        ZelGDK.Ads.ShowRewardedVideo(isSuccess => heard.Add($"{isSuccess}")).OnAdShowReadyStatus(status => heard.Add($"{status}"));
        kit.Stage.Seconds(Math.Min(comesAfter, 10));
        service.IsRewardedVideoAvailable = true;
        kit.Stage.Seconds(10);

        string.Join(' ', heard).ShouldBe(expected);
        ZelGDK.Ads.IsAdShowing.ShouldBeFalse();
        ZelGDK.Ads.HasRewardedVideo.ShouldBeTrue();
    }
}
