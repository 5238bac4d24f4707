using Game.Charts;

namespace Game.Tests.Content;

/// <summary>Every song that ships can be played to its end by a person with two thumbs.</summary>
public class ShippedChartTests
{
    public static TheoryData<string> Songs => [.. ShippedSong.All.Select(song => song.Chart)];

    [Theory]
    [MemberData(nameof(Songs))]
    public void Two_thumbs_can_play_it(string chart)
    {
        var song = ShippedSong.All.Single(song => song.Chart == chart);
        var notes = song.Notes();
        var moments = notes.GroupBy(note => note.timeAppearScaleApplied).Select(moment => moment.ToList()).ToList();

        notes.Count.ShouldBeGreaterThan(40);
        moments[0][0].timeAppearScaleApplied.ShouldBeGreaterThan(1.49f);
        End(notes[^1]).ShouldBeLessThan(song.Seconds);
        moments.ShouldAllBe(moment => moment.Count <= 2 && moment.Select(note => note.laneIndex).Distinct().Count() == moment.Count);

        foreach (var (before, next) in moments.Zip(moments.Skip(1)))
        {
            var start = next[0].timeAppearScaleApplied;
            var at = $"{chart} at {start:0.00} s";
            (start - before[0].timeAppearScaleApplied).ShouldBeInRange(0.12f, 4f, at);
            before.ShouldAllBe(note => End(note) <= start + 0.001f, at);
        }
    }

    /// <summary>In charts from onsets the game places the stars by itself.</summary>
    public static TheoryData<string> SongsWithStars => [.. ShippedSong.All.Where(song => song.Kind != "Onsets").Select(song => song.Chart)];

    [Theory]
    [MemberData(nameof(SongsWithStars))]
    public void It_has_three_stars_well_apart(string chart)
    {
        var notes = ShippedSong.All.Single(song => song.Chart == chart).Notes();
        var stars = notes.Select((note, index) => (note.noteEvent, index)).Where(star => star.noteEvent > 0 && star.noteEvent % 2 == 0)
            .DistinctBy(star => star.noteEvent).ToList();

        stars.Select(star => star.noteEvent).ShouldBe([2, 4, 6]);
        stars.Zip(stars.Skip(1)).ShouldAllBe(pair => pair.Second.index - pair.First.index > 5);
        stars[0].index.ShouldBeGreaterThan(5);
    }

    static float End(NoteData note) => note.timeAppearScaleApplied + note.durationScaleApplied;
}
