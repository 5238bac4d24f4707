using Game.Core;
using Game.Profile;
using Game.Tests.Profile;
using Stage.Frame;

namespace Game.Tests.Core;

public sealed class TimeTests : IDisposable
{
    private readonly TestStage stage = new() { Step = 30 };

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_clock_runs_on_in_real_time_while_the_game_is_paused()
    {
        Time.Scale = 0;
        var clock = TimeManager.Instance;
        clock.GameTime = new DateTime(2024, 3, 3, 10, 15, 0);
        stage.Frames(3);

        clock.GameTime.ShouldBe(new DateTime(2024, 3, 3, 10, 16, 30));
        clock.GetEndOfDay().ShouldBe(new DateTime(2024, 3, 3, 23, 59, 59, 999));
        (clock.UtcGameTime - DateTime.UtcNow).TotalSeconds.ShouldBe(90, 5);
    }

    [Theory]
    [InlineData(9)]
    [InlineData(-25)]
    public void The_clock_moves_with_a_device_that_slept_or_was_set(int hours)
    {
        stage.Step = 0;
        var evening = new DateTime(2024, 3, 3, 23, 0, 0);
        var clock = TimeManager.Instance;
        var device = new DeviceTime(evening, zoneHours: 2);
        clock.Device = device;
        stage.Frames(1);
        (clock.GameTime, clock.UtcGameTime) = (evening, evening.AddHours(-2));

        device.Ahead = TimeSpan.FromHours(hours);
        stage.Frames(2);
        (clock.GameTime - evening).TotalHours.ShouldBe(hours, 0.01);
        (clock.UtcGameTime - evening).TotalHours.ShouldBe(hours - 2, 0.01);
    }

    [Fact]
    public void A_new_day_is_told_once()
    {
        using var server = new LocalServer(_ => (200, $$"""{"datetime":"{{new DateTime(2024, 3, 3, 23, 59, 0):yyyy-MM-ddTHH:mm:ss}}"}"""));
        Environment.SetEnvironmentVariable("GAME_TESTS_TIMEAPIURL", server.Address);
        var clock = TimeManager.Instance;
        Environment.SetEnvironmentVariable("GAME_TESTS_TIMEAPIURL", null);
        var days = new List<DateTime>();
        clock.OnNewDay += (_, now) => days.Add(now);

        stage.Step = 0;
        clock.Run(clock.RequestTimeService());
        clock.Run(clock.CheckDatePass());
        stage.Until(() => clock.GameTime.Year == 2024).ShouldBeTrue();
        stage.Step = 30;
        stage.Frames(6);

        days.ShouldHaveSingleItem().Date.ShouldBe(new DateTime(2024, 3, 4));
    }

    [Theory]
    [InlineData("<input id=\"serverTimeStamp\" value=\"1700000000000.5\">", true)]
    [InlineData("<p>closed</p>", false)]
    public void The_time_is_found_in_a_page(string page, bool isFound)
    {
        var expected = isFound ? DateTimeOffset.FromUnixTimeSeconds(1_700_000_000).LocalDateTime : DateTime.Now;
        (new WorldTimeServer().HandleResponse(page) - expected).TotalSeconds.ShouldBe(0, 5);
    }

    [Theory]
    [InlineData("2024-01-31 23:50", "2024-02-01 00:10", true)]
    [InlineData("2024-01-31 00:10", "2024-01-31 23:50", false)]
    [InlineData("2023-12-31 12:00", "2024-01-01 11:00", true)]
    [InlineData("2024-02-01 00:10", "2024-01-31 23:50", false)]
    public void Days_change_at_midnight(string prev, string next, bool isNext) =>
        TimeHelper.IsNextDay(DateTime.Parse(prev), DateTime.Parse(next)).ShouldBe(isNext);

    [Fact]
    public void Impossible_dates_count_as_the_first_one()
    {
        TimeHelper.ConvertStringToDate("2024-02-30", '-').ShouldBe(new DateTime(1970, 1, 1));
        TimeHelper.GetDifferenceDayBetweenTimestampsWithNow("never").ShouldBe(0);
        TimeHelper.GetDifferenceDayBetweenTimestampsWithNow(DateTime.Now.AddHours(-36).Ticks).ShouldBe(1);
    }
}
