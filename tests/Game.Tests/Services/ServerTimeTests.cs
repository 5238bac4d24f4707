using Game.Services;

namespace Game.Tests.Services;

public sealed class ServerTimeTests
{
    [Theory]
    [InlineData("<input id=\"serverTimeStamp\" value=\"86400000.5\">", 1)]
    [InlineData("<input id=\"serverTimeStamp\" value=\"99999999999999999999\">", null)]
    [InlineData("<input id=\"serverTimeStamp\" value=\"9223372036854775807\">", null)]
    [InlineData("<input id=\"serverTimeStamp\" value=\"864", null)]
    [InlineData("", null)]
    public void A_page_tells_the_time_or_nothing(string page, int? daysSince1970) =>
        GDKServerTime.ReadPage(page).ShouldBe(daysSince1970 is { } days ? DateTime.UnixEpoch.AddDays(days) : null);

    [Theory]
    [InlineData("{\"datetime\":\"1970-01-02T02:00:00.000000+02:00\"}", 1)]
    [InlineData("{\"datetime\":\"yesterday\"}", null)]
    [InlineData("[]", null)]
    public void A_service_tells_the_time_or_nothing(string answer, int? daysSince1970) =>
        GDKServerTime.ReadJson(answer).ShouldBe(daysSince1970 is { } days ? DateTime.UnixEpoch.AddDays(days) : null);
}
