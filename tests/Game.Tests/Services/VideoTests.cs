using Game.Services;
using Stage.Nodes;

namespace Game.Tests.Services;

public sealed class VideoTests : IDisposable
{
    private readonly KitStage kit = new KitStage().Start();
    private readonly ClipScreen screen = new();
    private readonly List<string> heard = [];
    private readonly List<string> events = [];

    public VideoTests()
    {
        HouseVideos.Screen = screen;
        ZelGDK.Analytics.OnEventSent += (name, _) => events.Add(name);
    }

    public void Dispose()
    {
        HouseVideos.Screen = null;
        kit.Dispose();
    }

    [Theory]
    [InlineData(true, "ready before open reward closed True")]
    [InlineData(false, "ready before open closed False")]
    public void A_video_pays_only_when_it_was_seen_to_its_end(bool isSeen, string expected)
    {
        ZelGDK.Ads.HasRewardedVideo.ShouldBeTrue();
        Ask().ShouldNotBeNull();
        Ask().ShouldBeNull("one show at a time");
        kit.Stage.Frames(3);
        screen.Close!(isSeen);
        screen.Close(isSeen);
        kit.Stage.Frames(3);

        string.Join(' ', heard).ShouldBe(expected);
        ZelGDK.Ads.IsAdShowing.ShouldBeFalse();
        events.ShouldContain(isSeen ? "videoads_finish" : "videoads_closed");
    }

    [Fact]
    public void Every_show_ends_also_without_a_screen_and_the_next_may_begin_in_its_result()
    {
        HouseVideos.Screen = null;
        var results = 0;
        ZelGDK.Ads.ShowRewardedVideo(_ =>
        {
            HouseVideos.Screen = screen;
            results++;
            Ask();
        });
        kit.Stage.Frames(4);
        screen.Close!(true);
        kit.Stage.Frames(3);

        results.ShouldBe(1);
        heard[^1].ShouldBe("True");
        events.ShouldContain("videoads_show_failed");
    }

    [Fact]
    public void Looking_into_another_window_costs_no_reward_and_a_lost_clip_ends_after_a_while()
    {
        Ask();
        kit.Stage.Frames(3);
        SceneTree.Notify(AppNotice.FocusLost);
        kit.Stage.Seconds(60);
        SceneTree.Notify(AppNotice.FocusGained);
        kit.Stage.Seconds(29);
        ZelGDK.Ads.IsAdShowing.ShouldBeTrue();
        kit.Stage.Seconds(2);

        ZelGDK.Ads.IsAdShowing.ShouldBeFalse();
        heard[^1].ShouldBe("False");
    }

    [Fact]
    public void A_program_that_ends_in_a_video_reports_it_once_at_the_next_start()
    {
        Ask();
        kit.Stage.Frames(3);

        ReportsOfNextStart().ShouldBe(1);
        ReportsOfNextStart().ShouldBe(0);
    }

    private int ReportsOfNextStart()
    {
        var before = kit.Restart();
        var count = 0;
        ZelGDK.Analytics.OnEventSent += (name, _) => count += name == "force_quit" ? 1 : 0;
        before.Start().Stage.Seconds(1);
        return count;
    }

    private IAdCallback? Ask() => ZelGDK.Ads.ShowRewardedVideo(isSuccess => heard.Add($"{isSuccess}"))?
        .OnAdShowReadyStatus(status => heard.Add($"{status}".ToLowerInvariant()))?
        .OnBeforeAdOpen(() => heard.Add("before"))?
        .OnAdOpened(() => heard.Add("open"))?
        .OnRewardReceived(() => heard.Add("reward"))?
        .OnAdClosed(() => heard.Add("closed"));
}
