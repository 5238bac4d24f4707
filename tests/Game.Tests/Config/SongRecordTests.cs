using Game.Config;
using Game.Content;

namespace Game.Tests.Config;

public class SongRecordTests : ConfigTest
{
    private static ConfigSongDataItem Read(params (int column, string cell)[] cells)
    {
        var line = new string[47];
        Array.Fill(line, "");
        foreach (var (column, cell) in cells) line[column] = cell;
        return new ConfigSongDataItem().ReadData(line)!;
    }

    [Fact]
    public void A_row_with_only_id_and_name_gets_the_defaults()
    {
        var song = new ConfigSongDataItem().ReadData(["12", "\"Für Elise\""])!;

        (song.id, song.songName, song.str_SongSpeed, song.str_SongClip).ShouldBe((12, "Für Elise", "1;1;1", "0;0;0"));
        (song.beginDistanceBySecond, song.addExtraDistance, song.genre, song.levelUnlock).ShouldBe((1500, 1000, "All", -1));
        (song.popularPos, song.country, song.Types_S).ShouldBe((6969, "GL", SongTypes.UNLOCK_BY_VIDEO));
    }

    [Fact]
    public void Genres_keep_the_blanks_in_their_names() =>
        new ConfigSongDataItem { genre = "Hiphop / Rap;EDM / Dance; Pop" }.SongGenres.ShouldBe(["Hiphop / Rap", "EDM / Dance", "Pop"]);

    [Fact]
    public void Sections_are_cut_from_the_length_and_scaled_by_the_speeds()
    {
        var excerpt = Read((43, "10"), (44, "40"));
        excerpt.SongTrackClip.ShouldBe([0, 9, 18]);
        excerpt.IsAutoSongTrackClip.ShouldBeTrue();
        excerpt.Clone().SongTrackClip.ShouldBe([0, 9, 18]);

        var written = Read((19, "0;20;40"), (20, "1;1.5;2"));
        written.SongTrackClipScaled.ConvertAll(start => MathF.Round(start, 3)).ShouldBe([0, 20, 33.333f]);
        written.GetSpeedinGameTrack(4).ShouldBe(1.25f);
    }

    [Fact]
    public void Later_columns_win_and_bad_cells_stay_harmless()
    {
        var song = Read((3, "\"early\""), (40, "late"), (7, "square"), (31, "wide"), (8, "free"), (38, "letters"), (27, "NO_SUCH_TYPE"), (32, "Pop; Rock"));

        (song.troveID, song.squareCover, song.coverUrl).ShouldBe(("late", "square", "wide"));
        (song.levelUnlock, song.popularPos, song.Types_S).ShouldBe((-1, 0, SongTypes.NONE));
        song.SongGenres.ShouldBe(["Pop", "Rock"]);
        Read((8, "FREE")).levelUnlock.ShouldBe(1);
    }

    [Theory]
    [InlineData(12, 0f, "https://host/a/my+song%20a.mp3", "12_my_song20a.mp3")]
    [InlineData(7, 3.9f, "https://host/a.ogg?v=2", "3_7_a.ogg_v=2")]
    [InlineData(7, 0f, "..\\..\\secret:stream", "7_secret_stream")]
    public void Cached_files_are_named_by_id_version_and_address(int id, float version, string url, string name) =>
        new ConfigSongDataItem { id = id, versionAudioFile = version, urlAudioFile = url }.GetAudioFileName().ShouldBe(name);

    [Fact]
    public void Songs_are_known_by_id_else_by_content_id()
    {
        new ConfigSongDataItem { id = 7, troveID = "abc" }.GetCorrectSongId().ShouldBe("7");
        new ConfigSongDataItem { troveID = "abc" }.GetCorrectSongId().ShouldBe("abc");
        new ConfigSongDataItem { id = 5, troveID = "a" }.ShouldBe(new ConfigSongDataItem { id = 5, troveID = "b" });
        new ConfigSongDataItem { troveID = "a" }.ShouldNotBe(new ConfigSongDataItem { troveID = "b" });
    }

    [Fact]
    public void A_content_song_is_the_catalogues_own_when_it_is_known()
    {
        var catalogue = new ConfigSongData();
        catalogue.ManualParseFromString("header\n7\tOurs");
        Config.configSongData = catalogue;
        SongData Data(string id) => new() { id = "c1", name = "Theirs", version = "Cover", artists = [new Artist { id = "a", name = "Ann" }], genres = ["Folk"], song_params = [new SongParam { key = "id", value = id }, null] };

        var known = (ConfigSongDataItem)Data("7");
        known.ShouldBeSameAs(catalogue.GetSongDataItemById(7));
        known.genre.ShouldBe("Folk");

        var other = (ConfigSongDataItem)Data("0");
        (other.GetCorrectSongId(), other.songName, other.singerName).ShouldBe(("c1", "Theirs", "Original By Ann"));
        Should.Throw<FormatException>(() => (ConfigSongDataItem)Data("x"));
    }

    [Fact]
    public void An_offer_lowers_the_price_and_rounds_up() =>
        new ConfigSongDataItem { types_Str = "RUBY", priceRuby = 30, offer = 0.25f }.GetPriceWithOffer().ShouldBe(23);
}
