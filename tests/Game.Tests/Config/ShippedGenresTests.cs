using Game.Config;

namespace Game.Tests.Config;

public sealed class ShippedGenresTests : ConfigTest
{
    /// <summary>A genre is found by its name, whatever stands in it: blanks and strokes belong to "Hiphop / Rap".</summary>
    [Fact]
    public void EachGenreShowsItsSongs()
    {
        ShippedConfiguration.Install();

        var shelves = GenreController.SortedGenre!.ToDictionary(genre => genre.genre, genre => GenreController.GetAndCacheSongsByGenre(genre.genre)!.Count);

        shelves.Keys.ShouldBe(["Classical", "Pop", "EDM / Dance", "Rock", "Hiphop / Rap", "Folk", "Ragtime", "Holiday"]);
        shelves.Values.ShouldAllBe(songs => songs > 0);
        shelves.Values.Sum().ShouldBe(ConfigManager.Instance.configSongData!.records.Count);
    }
}
