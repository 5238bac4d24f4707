using Game.Charts;

namespace Game.Tests.Content;

/// <summary>Every song that ships can be played to its end by a person with two thumbs.</summary>
public class ShippedChartTests
{
    /// <summary>Keys below this are a second voice, held while the main one is tapped.</summary>
    const int FirstMainKey = 96;

    public static TheoryData<string> Songs => [.. ShippedSong.All.Select(song => song.Chart)];

    [Theory]
    [MemberData(nameof(Songs))]
    public void Two_thumbs_can_play_it(string chart)
    {
        var song = ShippedSong.All.Single(song => song.Chart == chart);
        var notes = song.Notes();
        var taps = notes.Where(note => note.nodeID >= FirstMainKey || !note.inCompanionPhase).ToList();

        notes.Count.ShouldBeGreaterThan(40);
        notes[0].timeAppearScaleApplied.ShouldBeGreaterThan(1.49f);
        notes.Max(End).ShouldBeLessThan(song.Seconds);
        foreach (var note in notes)
        {
            var start = note.timeAppearScaleApplied;
            var at = $"{chart} at {start:0.00} s";
            var touched = notes.Where(other => other.timeAppearScaleApplied <= start && (End(other) > start + 0.001f || other.timeAppearScaleApplied == start)).ToList();
            touched.Count.ShouldBeLessThanOrEqualTo(2, at);
            touched.Select(other => other.laneIndex).ShouldBeUnique(at);
        }

        foreach (var (before, next) in taps.Zip(taps.Skip(1)).Where(pair => pair.First.timeAppearScaleApplied != pair.Second.timeAppearScaleApplied))
        {
            var pause = next.timeAppearScaleApplied - before.timeAppearScaleApplied;
            pause.ShouldBeInRange(before.laneIndex == next.laneIndex ? 0.25f : 0.12f, 4f, $"{chart} at {next.timeAppearScaleApplied:0.00} s");
            End(before).ShouldBeLessThanOrEqualTo(next.timeAppearScaleApplied + 0.001f, $"{chart} at {next.timeAppearScaleApplied:0.00} s");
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
