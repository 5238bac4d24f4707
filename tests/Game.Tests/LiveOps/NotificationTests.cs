using Game.LiveOps;

namespace Game.Tests.LiveOps;

public sealed class NotificationTests
{
    private static readonly TimeZoneInfo east = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(1), "east", "east");
    private static readonly DateTimeOffset now = new(2026, 12, 28, 10, 0, 0, TimeSpan.FromHours(1));

    [Theory]
    [InlineData("one_time", "2026-12-28T19:00:00+07:00", "", 0, 1, "2026-12-28T13:00:00")]
    [InlineData("one_time", "never", "", 0, 1, null)]
    [InlineData("recurring", "1d", "", 0, 20, "2027-01-16T10:00:00")]
    [InlineData("recurring", "1d", "", 2, 20, "2027-02-04T10:00:00")]
    [InlineData("recurring", "0d", "2030-01-01T00:00:00", 0, 0, null)]
    [InlineData("recurring", "1s", "2030-01-01T00:00:00", 0, 0, null)]
    [InlineData("recurring", "1x", "", 0, 0, null)]
    [InlineData("weekdays", "1,3,5/2", "2027-01-04T00:00:00", 0, 3, "2027-01-01T10:00:00")]
    [InlineData("weekdays", "1,3,5/2", "", 0, 20, "2027-02-10T10:00:00")]
    [InlineData("weekdays", "7/2", "", 0, 0, null)]
    public void A_campaign_is_due_at_its_times_and_ends(string type, string fire, string end, int spacing, int count, string? last)
    {
        var campaign = new ZelNotificationData { type = type, fireTimeStr = fire, endTimeStr = end, limitPerNDays = spacing };
        var times = NotificationTimes.Of(campaign, now, east).ToList();
        times.Count.ShouldBe(count);
        if (last != null) times[^1].ShouldBe(DateTime.Parse(last));
    }

    [Theory]
    [InlineData("SELECT COUNT(*) >= 3 FROM song_start WHERE song_mode = 'it''s' AND song_id <> 7", "SELECT COUNT(*) >= $3 FROM song_start WHERE song_mode = $1 AND song_id <> $2 LIMIT 1")]
    [InlineData("select count(*) from UserProps;", "SELECT COUNT(*) FROM UserProps LIMIT 1")]
    [InlineData("SELECT COUNT(*) FROM UserProps; DROP TABLE UserProps", null)]
    [InlineData("SELECT COUNT(*) FROM sqlite_master", null)]
    [InlineData("SELECT COUNT(*) FROM UserProps WHERE key = 'a' OR 1 = 1", null)]
    [InlineData("SELECT COUNT(*) FROM UserProps WHERE key = 'a' -- '", null)]
    [InlineData("SELECT COUNT(*) FROM UserProps WHERE load_extension = 'a'", null)]
    public void A_condition_becomes_a_query_of_known_pieces_only(string text, string? query) => LocalCondition.Translate(text)?.Text.ShouldBe(query);

    [Fact]
    public void Files_of_one_name_are_kept_apart_and_inside_their_folder()
    {
        string[] urls = ["https://a/x.json", "https://b/x.json", "https://a/%2e%2e%2fProfileService", "https://a/ProfileService.json"];
        urls.Select(CSConfigDownloader.FileOf).Distinct().Count().ShouldBe(4);
        urls.ShouldAllBe(url => System.Text.RegularExpressions.Regex.IsMatch(CSConfigDownloader.FileOf(url), "^LiveFiles/[0-9a-f]{32}\\.json$"));
    }
}
