using Game.Config;
using Game.Core;
using Game.LiveOps;

namespace Game.Tests.Profile;

public class ClockTests : ProfileTest
{
    [Fact]
    public void The_servers_time_runs_on_in_the_players_zone()
    {
        Device.ZoneHours = 7;
        Hub.GetCurrentTimeServer().ShouldBe(Hub.GetTimeLocal());
        Hub.GetCurrentUSATimeServer().Year.ShouldBe(1970);
        Hub.SaveCurrentTimeServer(0);
        Hub.CanGetTimeServer().ShouldBeFalse();

        Hub.SaveCurrentTimeServer(1700000000123);
        Hub.GetCurrentTimeServer().ShouldBe(new DateTime(2023, 11, 15, 5, 13, 20));
        Stage.Seconds(10);
        Close(Hub.GetCurrentTimeServer(), new DateTime(2023, 11, 15, 5, 13, 30));
        Close(Hub.GetCurrentServerTimeWithTimeZone(), new DateTime(2023, 11, 15, 5, 13, 30));

        Hub.secondCheatAdd = 3600;
        Close(Hub.GetCurrentTimeServer(), new DateTime(2023, 11, 15, 6, 13, 30));
        Close(Hub.GetCurrentUTCTime(), new DateTime(2023, 11, 14, 22, 13, 30));
        Close(Hub.GetCurrentUSATimeServer(), new DateTime(2023, 11, 14, 18, 13, 30));

        Device.ZoneHours = 8;
        Hub.UnixTimeToDateTime(1700000000123).Hour.ShouldBe(6);
    }

    [Fact]
    public void Writing_the_servers_time_down_does_not_move_it()
    {
        Hub.SaveCurrentTimeServer(1700000000000);
        Hub.secondCheatAdd = 3600;
        for (var i = 0; i < 3; i++)
        {
            Stage.Seconds(10);
            Hub.RoutineSaveCurrentTime();
        }
        Close(Hub.GetCurrentTimeServer(), new DateTime(2023, 11, 14, 23, 13, 50));
        Close(Hub.GetCurrentUTCTime(), new DateTime(2023, 11, 14, 22, 13, 50));
    }

    [Theory]
    [InlineData("23:59:59", "23:59:59")]
    [InlineData("1.00:00:00", "1:00:00:00")]
    [InlineData("-2.03:00:00", "00:00:00")]
    public void A_countdown_ends_at_zero(string span, string text) => Hub.GetTimeText(TimeSpan.Parse(span)).ShouldBe(text);

    [Theory]
    [InlineData(10, 30, 3, 11)]
    [InlineData(13, 0, 3, 14)]
    [InlineData(7, 0, 1, 9)]
    public void The_songs_of_a_party_take_turns(int hour, int minute, int song, int end)
    {
        BeginParty(3600);
        TimeManager.Instance.GameTime = Noon.Date.AddHours(hour).AddMinutes(minute);
        Hub.Run(Hub.CheckSongOfTheDay()).IsOver.ShouldBeTrue();
        (Hub.songOfTheDayID, Hub.endOfSOTD).ShouldBe(((song, "trove" + song), Noon.Date.AddHours(end)));
        Hub.IsSongOfTheDay("", song).ShouldBeTrue();
        Hub.IsSongOfTheDay("", 0).ShouldBeFalse();
        SOTDFeature.Current = null;
        Hub.IsSongOfTheDay("", song).ShouldBeFalse();
    }

    [Fact]
    public void The_next_song_takes_over_once_and_late_songs_count()
    {
        var heard = new List<int?>();
        Hub.OnSetSOTD += (_, song) => heard.Add(song?.id);
        Hub.IsOnline = static () => true;
        Catalogue(new ConfigSongDataItem { id = 1 });
        SOTDFeature.Current = null;
        Hub.Run(Hub.CheckSongOfTheDay());
        Stage.Seconds(1);
        heard.ShouldBeEmpty();

        TimeManager.Instance.GameTime = Noon.Date.AddHours(8);
        BeginParty(10);
        Stage.Seconds(5);
        heard.ShouldBe([1]);
        Stage.Seconds(10);
        heard.ShouldBe([1, 2]);
        TimeManager.Instance.GameTime = Noon.Date.AddHours(8).AddSeconds(21);
        Stage.Seconds(2);
        heard.ShouldBe([1, 2, 3]);

        SOTDFeature.Current!.countdown = 0;
        Hub.RefreshSOTD();
        heard.ShouldBe([1, 2, 3, null]);
        SOTDFeature.Current = null;
    }

    [Fact]
    public void Days_since_the_installation_are_counted_by_hours_and_by_the_calendar()
    {
        Start(0).ShouldBe((0, 1, 0, 1));
        Start(20).ShouldBe((0, 2, 1, 1));
        Start(21).ShouldBe((0, 3, 1, 2));
        Start(21 + 73).ShouldBe((3, 1, 4, 1));
        Start(2).ShouldBe((3, 1, 4, 1));

        Start(11.9);
        Device.Ahead = TimeSpan.FromHours(12.1);
        Service.CalculateInstallDay0h(false);
        (Service.install_day_0h, Service.session_in_day_0h).ShouldBe((5, 1));

        (int, int, int, int) Start(double hour)
        {
            Device.Ahead = TimeSpan.FromHours(hour);
            Restart();
            Service.Init();
            return (Service.install_day, Service.session_in_day, Service.install_day_0h, Service.session_in_day_0h);
        }
    }

    [Theory]
    [InlineData(200, "200")]
    [InlineData(1500, "TOP 25%")]
    [InlineData(1501, "TOP 25%")]
    [InlineData(8000, "TOP 95%")]
    [InlineData(9000, "TOP 95%")]
    public void Ranks_read_on_one_scale(int rank, string text) => Hub.InterpolateRankToString(rank).ShouldBe(text);

    private static void Close(DateTime time, DateTime expected) => time.ShouldBe(expected, TimeSpan.FromMilliseconds(10));

    private static void BeginParty(int countdown)
    {
        Hub.IsOnline = static () => true;
        ConfigSongDataItem[] songs = [new() { id = 1 }, new() { id = 2 }, new() { id = 3 }];
        Catalogue(songs);
        SOTDFeature.Current = new SOTDFeature { songs = [.. songs], start = Noon.Date.AddHours(8), countdown = countdown, position = 4 };
    }
}
