using System.Text;
using Game.Config;

namespace Game.Tests.Config;

public class CatalogueTests : ConfigTest
{
    private static ConfigSongData Parse(string text)
    {
        var table = new ConfigSongData();
        var ended = false;
        var frames = table.ManualParseDataSequence(text, ok => ended = ok);
        while (frames.MoveNext()) { }
        ended.ShouldBe(table.count > 0);
        return table;
    }

    private static string Line(int id, string country) => $"{id}\tSong {id}" + new string('\t', 39) + $"trove{id}" + new string('\t', 5) + country + "\n";

    [Fact]
    public void A_country_keeps_its_songs_and_still_finds_the_others_by_id()
    {
        GeoLocationManager.CountryCode = new CountryCodeModel { countryCode = "vn" };

        Config.configSongData = Parse("header\n" + Line(1, "GL") + Line(2, "VN;TH") + Line(3, "US") + Line(4, "GL;US"));

        Config.configSongData!.GetAllIdSongs().ShouldBe(["1", "2"]);
        Config.listSongsofOtherCountry.ConvertAll(song => song.id).ShouldBe([3, 4]);
        Config.configSongData.GetSongDataItemById(4).ShouldNotBeNull();
        ChartRankingManager.Instance.data = [new() { id = 4 }, new() { id = 2 }];
        Config.configSongData.GetListChart().ShouldHaveSingleItem().id.ShouldBe(2);
        ChartRankingManager.Instance.data = null;
        Config.configSongData.GetSongDataItemById(0, "trove2")!.id.ShouldBe(2);
        Config.configSongData.GetSongDataItemById(0, "").ShouldBeNull();
    }

    [Fact]
    public void A_list_of_its_header_alone_is_no_list() => Parse("header\n").count.ShouldBe(0);

    [Fact]
    public void Content_songs_stay_only_in_the_reading_of_the_start_up()
    {
        const string text = "header\n0\tFrom the service\n5\tOurs";
        Parse(text).count.ShouldBe(2);
        var table = new ConfigSongData();
        table.ManualParseFromString(text);
        table.GetAllIdSongs().ShouldBe(["5"]);
    }

    [Fact]
    public void The_summary_follows_the_list_in_force()
    {
        Config.configSongData = Parse("header\n" + Line(1, "GL") + Line(2, "GL"));
        Config.ConfigOnlineSong = Parse("header\n" + Line(2, "GL") + Line(9, "GL"));
        Config.ConfigOnlineSong!.SummarySongID();
        Config.configSongData = Parse("header\n" + Line(3, "GL"));

        var summary = Config.ConfigSongDataSummary;
        summary.ListSongDataSimple.Keys.Order().ShouldBe([3, 9]);
        summary.GetSongDataItem(9)!.songName.ShouldBe("Song 9");
        summary.isSongAvailable(1).ShouldBeFalse();

        Config.ClearSongData();
        (Config.configSongData, Config.ConfigSongDataSummary.ListSongDataSimple.Count).ShouldBe((null, 0));
    }

    [Fact]
    public void Five_thousand_songs_never_hold_up_a_frame()
    {
        var text = new StringBuilder("header\n");
        for (var id = 1; id <= 5000; id++) text.Append(Line(id, "GL"));
        Parse(text.ToString());

        var table = new ConfigSongData();
        var frames = table.ManualParseDataSequence(text.ToString(), null);
        var slices = new List<double>();
        TimeSpan started;
        do started = Effort.Now;
        while (frames.MoveNext() && Note());

        // The odd slice may meet the collector; a pause is what comes again and again.
        slices.Order().ElementAt(slices.Count * 9 / 10).ShouldBeLessThan(8);
        table.count.ShouldBe(5000);

        bool Note()
        {
            slices.Add((Effort.Now - started).TotalMilliseconds);
            return true;
        }
    }
}
