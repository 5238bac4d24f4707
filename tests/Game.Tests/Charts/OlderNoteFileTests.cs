/*
 * Charts note files that carry no settings text, so the clips, speeds and scroll distance come
 * from the song entry instead. File sets 96 ticks a quarter, puts the tempo on a first track and
 * the notes on one named Piano. Chart returns the tiles, the speed list, which may be null, and
 * the generator's context.
 */
using Game.Charts;
using Game.Config;

namespace Game.Tests.Charts;

public class OlderNoteFileTests
{
    static ConfigSongDataItem Song(float distance) => new() { beginDistanceBySecond = distance, str_SongClip = "0;35;70", str_SongSpeed = "1;1;1" };

    static (List<NoteData> notes, List<(float time, float speed)>? speeds, ChartContext context) Chart(NoteFileBuilder file, float distance = 100)
    {
        // The fixed seed makes the drawn lanes the same on each run.
        var generator = new MidiGeneratorNew(new ChartOptions(), new Random(1));
        List<NoteData>? notes = null;
        List<(float, float)>? speeds = null;
        generator.GenerateNotes(file.Build(), Song(distance), null, (chart, list) => (notes, speeds) = (chart, list), error => error.ShouldBeNull());
        return (notes.ShouldNotBeNull(), speeds, generator.Context);
    }

    static NoteFileBuilder File() => new NoteFileBuilder(96).Track().Tempo(0, 500_000).Track("Piano");

    /// <summary>
    /// Distances 100 and 40 give about 1.13 ticks a unit, but 1500 gives just 86 ticks and no speed
    /// list at all.
    /// </summary>
    [Theory]
    [InlineData(1500, 86, null)]
    [InlineData(100, 113, 120f)]
    [InlineData(40, 45, 240f)]
    public void The_scroll_distance_doubles_as_tile_length(float distance, float ticks, float? beats)
    {
        var (_, speeds, context) = Chart(File().Note(96, 0, 20).Note(97, 96, 20).Note(98, 192, 20).Note(99, 288, 20), distance);

        context.TickPerTile.ShouldBe(ticks);
        if (beats == null) speeds.ShouldBeNull();
        else speeds.ShouldBe([(-1f, beats.Value)]);
    }

    [Fact]
    public void High_notes_have_lanes_of_their_own_and_control_notes_make_no_tiles()
    {
        var (notes, _, context) = Chart(File().Note(96, 0, 20).Note(97, 96, 20).Note(98, 192, 20).Note(99, 288, 200)
            .Note(4, 400, 5).Note(102, 500, 5).Note(101, 600, 5).Note(120, 700, 5));

        // Here the lane is 99 minus the note number, so 96 lands on lane 3. The 200 ticks of note
        // 99 exceed the 113-tick tile, and the four notes after it add no tiles.
        notes.Select(note => note.laneIndex).ShouldBe([3, 2, 1, 0]);
        notes[3].type.ShouldBe(NoteDataType.Multi_Sfx);
        context.MoodMap.Select(entry => entry.mood).ShouldBe([5, 1]);
    }

    [Fact]
    public void Drawn_lanes_change_hands_every_time()
    {
        var file = File();
        // One pitch throughout means the note number cannot be what varies the lane.
        for (var i = 0; i < 40; i++) file.Note(60, i * 96, 20);

        var lanes = Chart(file).notes.ConvertAll(note => note.laneIndex);

        // Neighbours must differ in parity, so lanes 0 and 2 alternate with 1 and 3.
        for (var i = 1; i < lanes.Count; i++) (lanes[i] % 2).ShouldNotBe(lanes[i - 1] % 2);
        lanes.Distinct().Count().ShouldBe(4);
    }

    [Fact]
    public void Notes_that_sound_together_become_duals()
    {
        // One short note makes both of a pair short, as at tick 0; at 480 both are longer than a
        // tile and are held. Notes 40 ticks apart stay single.
        var (notes, _, _) = Chart(File().Note(60, 0, 20).Note(64, 0, 200).Note(60, 480, 200).Note(64, 480, 200).Note(62, 960, 20).Note(96, 1000, 20));

        notes.Select(note => note.type).ShouldBe([NoteDataType.Dual_Single, NoteDataType.Dual_Single,
            NoteDataType.Dual_Multi, NoteDataType.Dual_Multi, NoteDataType.Single, NoteDataType.Single]);
    }

    [Fact]
    public void A_time_signature_between_two_tempos_moves_nothing()
    {
        var file = new NoteFileBuilder(96).Track().Tempo(0, 500_000).Meta(96, 0x58, 4, 2, 24, 8).Tempo(192, 250_000).Track("Piano")
            .Note(96, 0, 20).Note(97, 96, 20).Note(98, 192, 20).Note(99, 288, 20);

        // Tick 192 is 1 s, and 96 more ticks at the doubled tempo add 0.25 s. The signature at
        // tick 96 must not disturb that sum.
        Chart(file).notes.Select(note => note.timeAppear).ShouldBe([0, 0.5f, 1, 1.25f]);
    }
}
