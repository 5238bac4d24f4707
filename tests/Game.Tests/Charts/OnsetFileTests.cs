/*
 * Tests charts made from onset files, which list timed melody, vocal and drum hits.
 * OnsetFileWriter writes such a file under the key, and CadrixGenerator reads it back with the
 * same key. TPMControlDownbeat then merges voice and melody, while GenerateHarvex goes from the
 * file bytes to finished tiles. Two types are called NoteData, one for onsets and one for tiles;
 * the Onsets alias and the full names keep them apart.
 */
using System.Text;
using Game.Charts;
using Game.Charts.Onset;
using Game.Config;
using Onsets = System.Collections.Generic.List<Game.Charts.Onset.NoteData>;

namespace Game.Tests.Charts;

public class OnsetFileTests
{
    static readonly string Key = GlobalKey.GetOnsetKey();

    static Onsets Notes(params (float time, float duration, int midi)[] notes) =>
        [.. notes.Select(note => new Game.Charts.Onset.NoteData(note.time, note.duration, 50, 0) { Midi = note.midi })];

    /// <summary>
    /// The segments cover 0 to 20 s and 20 to 40 s, and differ otherwise just in 0.1 against 0.9.
    /// </summary>
    static OnsetFileWriter File(Onsets melody, Onsets? vocals = null, Onsets? drums = null) => new()
    {
        Bpm = 120, Duration = 60, Melody = melody, Vocals = vocals ?? [], Drums = drums ?? [],
        Beats = [new BeatData(0, 0.5f, 1, 1, 1)],
        Segments = [new NovelSegmentData(0, 20, 0, 0, 0, 0, 0.1f, 0), new NovelSegmentData(20, 20, 0, 0, 0, 0, 0.9f, 0)],
    };

    static (List<Game.Charts.NoteData> notes, float speed, ChartContext context) Chart(OnsetFileWriter file, ConfigSongDataItem song)
    {
        var generator = new MidiGeneratorNew(new ChartOptions());
        (List<Game.Charts.NoteData> notes, float speed) chart = default;
        generator.GenerateHarvex(file.Write(Key), song, null, (notes, speed) => chart = (notes, speed), error => error.ShouldBeNull());
        return (chart.notes.ShouldNotBeNull(), chart.speed, generator.Context);
    }

    /// <summary>
    /// The rows get further into the frame one by one: no percent sign, a blank header line,
    /// nothing after the line break, then too few bytes of content.
    /// </summary>
    [Theory]
    [InlineData("x", "Cadrix:Metadata: Wrong clear header Format!")]
    [InlineData("%  \nabc", "Cadrix:Metadata: Empty clear header!")]
    [InlineData("%a\n", "Cadrix:Metadata: wrong clear header first and end char?")]
    [InlineData("%a\nabc", "Cadrix:Metadata: content is too small?")]
    public void A_wrong_frame_is_named(string file, string message) =>
        Should.Throw<MetaFormatException>(() => new CadrixGenerator(Encoding.ASCII.GetBytes(file), true, Key)).Message.ShouldBe(message);

    [Fact]
    public void Any_change_to_the_token_is_noticed_and_none_to_the_footer()
    {
        var file = File(Notes((1, 1, 60))).Write(Key);

        // The last byte is in the footer and stays changed below. As the file still opens here,
        // the later failure comes from byte 30 alone.
        file[^1] ^= 1;
        new CadrixGenerator(file, true, Key).SongMeta!.BPM.ShouldBe(120);
        // Choosing the letter that is not there ensures the byte really changes.
        file[30] = file[30] == 'A' ? (byte)'B' : (byte)'A';
        Should.Throw<NoteDecryptionException>(() => new CadrixGenerator(file, true, Key)).Message.ShouldBe("Unable to decrypt file");
    }

    [Fact]
    public void The_melody_fills_the_gaps_of_the_voice()
    {
        var file = File(Notes((0.5f, 0.2f, 60), (1.2f, 0.5f, 61), (2, 0.5f, 62), (3, 3, 63), (4.9f, 0.05f, 64), (6, 0.05f, 65)), vocals: Notes((1, 0.5f, 70), (5, 0.5f, 71)));

        var notes = new TPMControlDownbeat().GetTPMNotes(new CadrixGenerator(file.Write(Key), true, Key), new TPMSettings(25, 300));

        // The voice has priority 0 and wins: the melody note at 1.2 s falls inside it and goes,
        // and the one at 3 s is cut from 3 s to 2 s, where the voice returns. The one at 4.9 s
        // goes too, and the 0.05 s note at 6 s is stretched to 0.2 s.
        notes.Select(note => (note.Time, note.Duration, note.Priority)).ShouldBe(
            [(0.5f, 0.2f, 1), (1, 0.5f, 0), (2, 0.5f, 1), (3, 2, 1), (5, 0.5f, 0), (6, 0.2f, 1)]);
    }

    [Fact]
    public void Taps_per_minute_are_measured_until_the_last_note()
    {
        var taps = new TPMSettings(0, 5000);
        taps.UpdateCalculatedTPMAndAVGTPM(Notes([.. Enumerable.Range(0, 10).Select(i => ((float)i, 0.5f, 60))]));

        // One note a second is 60 taps a minute, reached at the second value. The limits 0 and
        // 5000 given above are pulled into the range 1 to 1000.
        taps.CalculatedTPM![..2].ShouldBe([80, 60]);
        taps.CalculatedTPM.Count.ShouldBe(30);
        (taps.MinAllowed, taps.MaxAllowed).ShouldBe((1, 1000));
    }

    [Fact]
    public void Drum_texts_name_their_hits()
    {
        // An unknown name counts as Others, and a name without a number, such as SD, is dropped.
        new DrumData(0, 0, 0, 0, "BD0.5|XX1|SD").Drums.ShouldBe([(DrumType.Bass, 0.5f), (DrumType.Others, 1)]);
        var broken = File(Notes((1, 1, 60)), drums: [new(0, 0, 0, 0) { Extra = "B" }]);
        // An unreadable drum text leaves the drum list null but does not stop the file from
        // loading.
        new CadrixGenerator(broken.Write(Key), true, Key).DrumOnset.ShouldBeNull();
    }

    [Theory]
    [InlineData(0.15f)]
    [InlineData(150)]
    public void A_chart_keeps_onsets_apart_whether_the_song_counts_in_seconds_or_milliseconds(float unit)
    {
        var song = new ConfigSongDataItem { noteTimeUnit = unit, str_SongClip = "0;0;0", str_SongSpeed = "1;1;1" };
        var (notes, speed, context) = Chart(File(Notes((0.1f, 0.2f, 60), (0.2f, 0.2f, 60), (0.4f, 0.2f, 61), (0.5f, 0.2f, 62), (0.9f, 0.2f, 62), (1.4f, 0.2f, 64), (8, 0.2f, 64))), song);

        // With a gap of 0.15 s, one of 0.1 and 0.2 must go, and one of 0.4 and 0.5. The later
        // survives in the first pair, the earlier in the second.
        notes.Select(note => note.timeAppear).ShouldBe([0.2f, 0.4f, 0.9f, 1.4f, 8]);
        speed.ShouldBe(24, 0.01);
        notes[^1].noteEvent.ShouldBe(6);
        // The generator writes the file's tempo into the song it was given.
        song.songBPM.ShouldBe(120);
        context.CheckOverlappedNotes.ShouldBeFalse();
    }

    [Fact]
    public void Lanes_follow_the_melody_and_never_repeat()
    {
        // The pitch offset runs 0, 0, 1, 1, 2, 2, 3, so repeated pitches put the no-repeat rule to
        // the test.
        var melody = Notes([.. Enumerable.Range(0, 60).Select(i => (1 + i * 0.5f, 0.25f, 60 + i % 7 / 2))]);
        // This single loud onset is what yields the two dual tiles counted below.
        melody[50] = melody[50] with { Power = 255 };

        var (notes, _, context) = Chart(File(melody), new ConfigSongDataItem { str_SongClip = "0;0;0", str_SongSpeed = "1;1;1" });

        notes.Count(note => note.type == NoteDataType.Dual_Single).ShouldBe(2);
        notes.ShouldAllBe(note => note.laneIndex >= 0 && note.laneIndex < 4);
        // The check starts at the fifth tile and skips duals, though a single that follows a dual
        // is still compared with it.
        for (var i = 4; i < notes.Count; i++)
            if (notes[i].type == NoteDataType.Single) notes[i].laneIndex.ShouldNotBe(notes[i - 1].laneIndex, $"note {i}");
        context.MoodMap.Select(entry => entry.mood).ShouldBe([1, 4]);
    }
}
