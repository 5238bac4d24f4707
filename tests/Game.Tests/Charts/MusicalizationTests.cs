/*
 * Runs MidiGeneratorNew on note files built in memory and checks the tiles, moods, section marks
 * and speeds it reports. File opens a first track with the tempo and a settings text, and the
 * tests then add named tracks such as main, support or relation. The builder writes to its latest
 * track, so tempos and texts meant for the first one come before the next Track call. Chart
 * returns the tiles along with the generator, whose Context holds the tile length and the mood
 * map.
 */
using Game.Charts;
using Game.Config;

namespace Game.Tests.Charts;

public class MusicalizationTests
{
    /// <summary>
    /// At 500,000 microseconds for 480 ticks, a tile of 240 ticks lasts 250 ms, the same figure as
    /// noteTimeUnit.
    /// </summary>
    const string Header = """{"noteTimeUnit":250,"str_SongClip":"0;35;70","str_SongSpeed":"1;1;1"}""";

    /// <summary>480 ticks a quarter at 120 beats a minute: one tile is 240 ticks.</summary>
    static NoteFileBuilder File() => new NoteFileBuilder().Track().Tempo(0, 500_000).Text(Header);

    /// <summary>
    /// The chart is read as soon as GenerateNotes returns, so the callback must have run by then;
    /// otherwise the null check fails the test.
    /// </summary>
    static (List<NoteData> notes, MidiGeneratorNew generator) Chart(NoteFileBuilder file, ChartOptions? options = null, ConfigSongDataItem? song = null)
    {
        var generator = new MidiGeneratorNew(options ?? new ChartOptions());
        List<NoteData>? notes = null;
        generator.GenerateNotes(file.Build(), song ?? new ConfigSongDataItem(), null, (chart, _) => notes = chart, error => error.ShouldBeNull());
        return (notes.ShouldNotBeNull(), generator);
    }

    [Fact]
    public void A_note_is_held_when_it_is_longer_than_a_tile_and_lies_where_the_tempos_put_it()
    {
        // Tick 2400 is four quarters of 0.5 s plus one of 0.25 s, so 2.25 s. A note of 240 ticks
        // just fills a tile and stays single, while 241 ticks is held.
        var (notes, generator) = Chart(File().Tempo(1920, 250_000)
            .Track("main").Note(96, 0, 240).Note(98, 480, 241).Note(99, 2400, 100));

        generator.Context.TickPerTile.ShouldBe(240);
        notes.Select(note => note.type).ShouldBe([NoteDataType.Single, NoteDataType.Multi, NoteDataType.Single]);
        notes[2].timeAppear.ShouldBe(2.25f, 0.0001);
        notes[1].duration.ShouldBe(0.251f, 0.0001);
        notes.Select(note => note.laneIndex).ShouldBe([0, 2, 3]);
    }

    [Theory]
    [InlineData(90, true, new[] { NoteDataType.Single }, 0, 0)]
    [InlineData(110, true, new[] { NoteDataType.Multi_Sfx }, 0, 0)]
    [InlineData(127, true, new[] { NoteDataType.Big_Tile }, 1, 3)]
    [InlineData(127, false, new[] { NoteDataType.Multi_Sfx }, 0, 0)]
    public void Repeated_notes_become_one_tile_by_their_loudness(int velocity, bool bigTile, NoteDataType[] types, int lane, int taps)
    {
        var file = File().Track("main");
        // Four notes without a gap span 480 ticks. At velocity 90 the tile keeps the first note's
        // 120 ticks; at 110 and 127 it covers all 480.
        for (var i = 0; i < 4; i++) file.Note(96, i * 120, 120, velocity);

        var (notes, _) = Chart(file, new ChartOptions { BigTile = bigTile });

        notes.Select(note => note.type).ShouldBe(types);
        notes[0].laneIndex.ShouldBe(lane);
        notes[0].numberOfTap.ShouldBe(taps);
        notes[0].midiDuration.ShouldBe(velocity < 100 ? 120 : 480);
    }

    [Fact]
    public void A_gap_keeps_repeated_notes_apart()
    {
        // The first note ends at tick 120, so 5 ticks of silence keep the two apart and 4 still
        // join them.
        Chart(File().Track("main").Note(96, 0, 120).Note(96, 125, 120)).notes.Count.ShouldBe(2);
        Chart(File().Track("main").Note(96, 0, 120).Note(96, 124, 120)).notes.Count.ShouldBe(1);
    }

    [Fact]
    public void Overlapping_long_notes_become_a_slide_or_a_staircase()
    {
        var file = File().Track("main").Note(97, 0, 500).Note(98, 480, 500).Note(99, 960, 480);

        // The segment lanes belong to notes 98 and 99, and 960 and 480 are the ticks from their
        // starts to the end at 1440.
        var slide = Chart(file).notes.ShouldHaveSingleItem();
        slide.type.ShouldBe(NoteDataType.Slide);
        slide.segmentLane.ShouldBe([2, 3]);
        slide.segmentMidi.ShouldBe([960, 480]);
        slide.laneSlider.ShouldBe(3);
        slide.midiDuration.ShouldBe(1440);

        var (stairs, _) = Chart(file, new ChartOptions { SliderTile = false });
        stairs.Select(note => note.type).ShouldAllBe(type => type == NoteDataType.Multi);
        // Without slides a note is cut where the next one begins, so 500 ticks become 480.
        stairs.Select(note => note.midiDuration).ShouldBe([480, 480, 480]);
        stairs.Select(note => note.laneIndex).Distinct().Count().ShouldBe(3);
    }

    [Fact]
    public void Loud_notes_are_doubled_on_the_opposite_lane()
    {
        var (notes, _) = Chart(File().Track("main").Note(99, 0, 120, 110));

        notes.Select(note => (note.type, note.laneIndex, note.nodeID))
            .ShouldBe([(NoteDataType.Dual_Single, 1, 97), (NoteDataType.Dual_Single, 3, 99)]);
    }

    [Theory]
    [InlineData(true, 4, true, 99)]
    [InlineData(false, 3, false, 110)]
    public void A_support_note_opens_a_companion_stretch(bool enabled, int count, bool inPhase, int velocity)
    {
        var (notes, _) = Chart(File().Track("main").Note(96, 10, 120, 110).Note(97, 240, 120, 110).Note(98, 480, 120, 110)
            .Track("support").Note(85, 0, 720), new ChartOptions { CompanionTile = enabled });

        notes.Count.ShouldBe(count);
        // Velocity 110 doubles a lone note, but under this support note, which spans ticks 0 to
        // 720, the main notes stay single with the option on or off.
        notes.ShouldAllBe(note => note.inCompanionPhase == inPhase && note.forceLanePos);
        notes.Where(note => note.nodeID >= 96).ShouldAllBe(note => note.type == NoteDataType.Single && note.velocity == velocity);
    }

    [Fact]
    public void Moods_follow_the_relation_track_from_the_first_note_on()
    {
        var (_, generator) = Chart(File().Track("main").Note(96, 240, 120).Note(97, 4800, 120)
            .Track("relation").Note(0, 0, 10, 110).Note(0, 480, 10, 20).Note(0, 960, 10, 25).Note(0, 1920, 10, 70));

        generator.Context.MoodMap.Select(entry => entry.mood).ShouldBe([0, 2]);
        // The relation note at tick 480 sounds at 0.5 s, and its entry is set half a tile, 0.125
        // s, earlier.
        generator.Context.MoodMap[0].time.ShouldBe(0.5f - 0.125f, 0.0001);
    }

    [Fact]
    public void Each_section_is_marked_at_both_ends()
    {
        // This text has to win over Header: the last note is at 27.5 s, so with a clip at 35 s the
        // second section would get no notes.
        var file = File().Text("""{"str_SongClip":"0;10;20"}""").Track("main");
        for (var i = 0; i < 12; i++) file.Note(96 + i % 4, i * 2400, 120);

        Chart(file).notes.Select(note => note.noteEvent).ShouldBe([1, -1, -1, 2, 3, -1, -1, 4, 5, -1, -1, 6]);
    }

    [Fact]
    public void Faster_sections_come_earlier_in_chart_time()
    {
        var (notes, _) = Chart(File().Text("""{"str_SongClip":"0;10;20","str_SongSpeed":"1;2;1"}""")
            .Track("main").Note(96, 4800, 120).Note(97, 14400, 120).Note(98, 24000, 120));

        // The middle section runs at double speed, so 15 s becomes 10 + 5 / 2 = 12.5, and 25 s
        // becomes 10 + 10 / 2 + 5 = 20.
        notes.Select(note => note.timeAppearScaleApplied).ShouldBe([5, 12.5f, 20]);
    }

    [Fact]
    public void The_speed_list_follows_the_tempo_whatever_track_other_events_are_on()
    {
        var speeds = new List<(float time, float speed)>();
        new MidiGeneratorNew(new ChartOptions()).GenerateNotes(
            File().Tempo(1920, 250_000).Track("main").Note(96, 0, 120).Note(97, 2400, 120).Build(),
            new ConfigSongDataItem(), null, (_, list) => speeds = list!, error => error.ShouldBeNull());

        speeds.Select(entry => entry.time).ShouldBe([0, 2]);
        speeds[0].speed.ShouldBe(19.2f, 0.001);
        speeds[1].speed.ShouldBe(38.4f, 0.001);
    }

    [Fact]
    public void A_song_that_plays_in_part_opens_at_its_start()
    {
        var song = new ConfigSongDataItem { startTime = 0.75f };
        var (notes, _) = Chart(File().Track("main").Note(96, 0, 120).Note(97, 960, 120).Note(98, 1920, 120), song: song);

        // The note at 0 s lies before the start and is charted at 0.75 s, while the later two keep
        // their times.
        notes.Select(note => note.timeAppear).ShouldBe([0.75f, 1, 2]);
    }
}
