using Game.Ads;
using Game.Analytics;
using Game.Config;
using Game.Services;
using Game.Tests.Profile;
using Game.Tests.Services;
using Game.Ui.Songs;
using Stage.Storage;

namespace Game.Tests.Events;

public sealed class ReportTests : ProfileTest
{
    private readonly Dictionary<string, IReadOnlyDictionary<string, object?>> heard = [];

    public ReportTests() => AnalyticsHelper.Sent += Hear;

    [Fact]
    public void A_song_from_the_shop_is_reported_with_what_it_was_paid_in()
    {
        Player.Ruby = 50;
        SongSale.Buy(new ConfigSongDataItem { id = 3, songName = "Three", Types_S = SongTypes.RUBY, priceRuby = 30 }, 30).ShouldBeTrue();
        heard["Normal song purchase"].ShouldBe(new Dictionary<string, object?> { ["song_name"] = "Three", ["source"] = "fullprice", ["from"] = "Shop" });
    }

    [Fact]
    public void The_second_tracker_hears_of_song_starts()
    {
        var told = new List<string>();
        void Note(string receiver, string name, IReadOnlyDictionary<string, object> values) => told.Add($"{receiver} {name}");
        OutsideServices.Journal.Added += Note;
        AnalyticsHelper.Instance.InitializeTapStream();
        AnalyticsHelper.Instance.LogSongStart(new ConfigSongDataItem { id = 3 }, "normal");
        OutsideServices.Journal.Added -= Note;
        told.ShouldContain("tapstream song_start");
    }

    [Fact]
    public void Each_run_tells_the_videos_service_what_is_known_of_the_player()
    {
        var service = new SlowVideos();
        OutsideServices.Videos = service;
        Preferences.SetText(SegmentationForIRS.GENDER, "female");
        VideoRewards.Start();
        Stage.Until(() => ZelGDK.isReady).ShouldBeTrue();
        service.Known[SegmentationForIRS.GENDER].ShouldBe("female");
    }

    public override void Dispose()
    {
        AnalyticsHelper.Sent -= Hear;
        base.Dispose();
    }

    private void Hear(string name, IReadOnlyDictionary<string, object?> values) => heard[name] = values;
}
