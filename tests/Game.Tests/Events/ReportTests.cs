using Game.Analytics;
using Game.Config;
using Game.Cosmetics;
using Game.Tests.Profile;

namespace Game.Tests.Events;

public sealed class ReportTests : ProfileTest
{
    private readonly Dictionary<string, IReadOnlyDictionary<string, object?>> heard = [];

    public ReportTests() => AnalyticsHelper.Sent += Hear;

    [Fact]
    public void A_song_from_the_shop_is_reported_with_what_it_was_paid_in()
    {
        Player.Ruby = 50;
        SongControllerInShop.Buy(new ConfigSongDataItem { id = 3, songName = "Three", Types_S = SongTypes.RUBY, priceRuby = 30 }, 30).ShouldBeTrue();
        heard["Normal song purchase"].ShouldBe(new Dictionary<string, object?> { ["song_name"] = "Three", ["source"] = "fullprice", ["from"] = "Shop" });
    }

    public override void Dispose()
    {
        AnalyticsHelper.Sent -= Hear;
        base.Dispose();
    }

    private void Hear(string name, IReadOnlyDictionary<string, object?> values) => heard[name] = values;
}
