using Game.Core;

namespace Game.Tests.Core;

public class TextTests
{
    [Theory]
    [InlineData("https://host/list.txt?type=zip", "https://host/list.zip", "zip")]
    [InlineData("ConfigGeneral/list.txt?v=2&type=zip", "ConfigGeneral/list.zip", "zip")]
    [InlineData("/list.txt?type=zip", "/list.zip", "zip")]
    [InlineData("list?type=zip", "list.zip", "zip")]
    [InlineData("ConfigGeneral/list.txt", "ConfigGeneral/list.txt", "")]
    public void An_address_can_name_a_packed_form(string url, string packed, string type)
    {
        Helpers.ProcessURL(url, out var compressType).ShouldBe(packed);
        compressType.ShouldBe(type);
    }

    [Fact]
    public void Downloads_are_named_after_their_address()
    {
        Helpers.GetFileNameInUrl("https://host/a/songs.txt?v=3", "12").ShouldBe("songs_v_3_12");
        Helpers.GetParamValueInUrl("https://host/a?v=3", "v").ShouldBe(3);
        Helpers.GetParamValueInUrl("not an address", "v").ShouldBe(-1);
    }

    [Theory]
    [InlineData("a,,b", false, "a|b")]
    [InlineData("a,,b", true, "a||b")]
    [InlineData(",a,", true, "|a")]
    [InlineData("a", false, "a")]
    [InlineData("", false, "")]
    public void Splitting_drops_the_empty_end(string text, bool showEmpty, string pieces) =>
        string.Join('|', text.SplitSingleChar(',', showEmpty)).ShouldBe(pieces);

    [Fact]
    public void Names_lose_their_accents_only() => "Đặng Thị Ỹ, naïve".Sanitize().ShouldBe("Dang Thi Y, naïve");

    [Fact]
    public void Enum_names_must_match_exactly()
    {
        Helpers.StringToEnum("Network", LogCat.ALL).ShouldBe(LogCat.Network);
        Helpers.StringToEnum("network", LogCat.ALL).ShouldBe(LogCat.ALL);
        Helpers.StringToEnum("2", LogCat.ALL).ShouldBe(LogCat.ALL);
    }

    [Fact]
    public void Lists_with_and_without_their_wrapper_read_the_same()
    {
        JsonHelper.FromJsonToArray<int>("[1,2]").ShouldBe([1, 2]);
        JsonHelper.FromJsonToArray<int>(JsonHelper.ToJson(new[] { 1, 2 })).ShouldBe([1, 2]);
    }

    [Theory]
    [InlineData("abcdef", "***def")]
    [InlineData("abcdefghijklmn", "****efghijklmn")]
    [InlineData("abc", "***")]
    [InlineData("", "***")]
    public void Ids_are_hidden_but_for_their_end(string text, string shown) => GameUtils.ToStringHide(text).ShouldBe(shown);

    [Fact]
    public void Bad_words_are_found_as_whole_words_and_starred()
    {
        const string text = "Shit happens in Scunthorpe, shit, and to shitake.";
        BadWordFilterService.IsContainsBadWords("a classic shitake").ShouldBeFalse();
        BadWordFilterService.CensorBadWords(text, BadWordFilterService.GetBadWords(text)).ShouldBe("**** happens in Scunthorpe, ****, and to shitake.");
    }
}
