/*
 * Charts the note files in the local_song resource folder, one test case per file, and checks that
 * the result can be played. A file is opened with CryptoHelper under its own name, then goes to
 * the generator method that suits its format.
 */
using Game.Charts;
using Game.Config;
using Stage.Storage;

namespace Game.Tests.Charts;

public class ShippedChartTests
{
    /// <summary>
    /// Whatever is not an .ogg counts as a note file, so a new file there is tested without a
    /// change here.
    /// </summary>
    public static TheoryData<string> NoteFiles =>
        [.. Directory.GetFiles(Path.Combine(Resources.Folder!, "local_song")).Where(file => !file.EndsWith(".ogg")).Select(file => Path.GetFileName(file)!).Order()];

    [Theory]
    [MemberData(nameof(NoteFiles))]
    public void Every_shipped_note_file_makes_a_chart_to_play(string file)
    {
        var bytes = CryptoHelper.Open(Resources.Bytes("local_song/" + file)!, file);
        var song = new ConfigSongDataItem { str_SongClip = "0;0;0", str_SongSpeed = "1;1;1" };
        var generator = new MidiGeneratorNew(new ChartOptions());
        List<NoteData> notes = [];

        // The name decides the format: zelbp4 marks an onset file.
        if (file.Contains("zelbp4")) generator.GenerateHarvex(bytes, song, null, (chart, _) => notes = chart, error => error.ShouldBeNull());
        else generator.GenerateNotes(bytes, song, null, (chart, _) => notes = chart, error => error.ShouldBeNull());

        // Fewer could not carry every star.
        notes.Count.ShouldBeGreaterThanOrEqualTo(20);
        notes.ShouldAllBe(note => note.laneIndex >= 0 && note.laneIndex < 4);
        // Zero is allowed because the two tiles of a dual share a time; a negative gap would mean
        // the tiles are out of order.
        notes.Zip(notes.Skip(1), (note, next) => next.timeAppear - note.timeAppear).Min().ShouldBeGreaterThanOrEqualTo(0);
        generator.Context.TickPerTile.ShouldBeGreaterThan(0);
    }
}
