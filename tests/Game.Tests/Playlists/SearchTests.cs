using Game.Core;
using Game.Playlists;

namespace Game.Tests.Playlists;

public sealed class SearchTests
{
    private static readonly string[] Songs = ["Don't Stop the Rain", "Für Elise", "Stop", "My_Song", "Donut Waltz", "L'Été", "Rainy Day", "Sáng nay"];

    [Theory]
    [InlineData("dont stop", "Don't Stop the Rain")]
    [InlineData("don t st", "Don't Stop the Rain")]
    [InlineData("DON’T", "Don't Stop the Rain")]
    [InlineData("donut", "Donut Waltz")]
    [InlineData("fur eli", "Für Elise")]
    [InlineData("lete", "L'Été")]
    [InlineData("sang", "Sáng nay")]
    [InlineData("song", "My_Song")]
    [InlineData("rain", "Don't Stop the Rain,Rainy Day")]
    [InlineData("op", "")]
    [InlineData("the op", "Don't Stop the Rain")]
    [InlineData("_ _ ", "")]
    public void Songs_are_found_as_people_type(string typed, string expected)
    {
        var index = new SuffixIndex<string>();
        foreach (var song in Songs)
            foreach (var key in SearchWords.KeysOf(song)) index.Add(key, song);
        string.Join(',', index.Find(typed)).ShouldBe(expected);
    }
}
