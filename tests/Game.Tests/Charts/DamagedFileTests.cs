/*
 * Throws damaged note files at the chart generator and holds it to a bargain: exactly one answer
 * for each file, a usable chart or an error with words, within limits of time and memory. Three
 * good files are built once, one for each format, and taken in turn; Damage works on a copy of
 * them. One seeded random source serves both the damage and the generator, so the number in a
 * failure message leads back to the same file.
 */
using Game.Charts;
using Game.Charts.Onset;
using Game.Config;
using NoteData = Game.Charts.NoteData;

namespace Game.Tests.Charts;

public class DamagedFileTests
{
    /// <summary>A thousand note files with bytes changed, cut out or cut off: each gives a chart or one error, soon and in little memory.</summary>
    [Fact]
    public void Damaged_note_files_give_a_chart_or_an_error()
    {
        var random = new Random(7);
        byte[][] good = [Musicalization(), Older(), Analysis()];
        int charts = 0, errors = 0;
        for (var i = 0; i < 1000; i++)
        {
            var kind = i % good.Length;
            var bytes = Damage(good[kind], random);
            // Only the first kind gets a time unit from the catalogue; for the others it is 0.
            var song = new ConfigSongDataItem { str_SongClip = "0;10;20", str_SongSpeed = "1;1;1", noteTimeUnit = kind == 0 ? 250 : 0, beginDistanceBySecond = 100 };
            var generator = new MidiGeneratorNew(new ChartOptions(), random);
            var answers = 0;
            // Counts what this thread allocates, also what has been collected since, so the limit
            // is on the total and not on the peak.
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var started = Effort.Now;

            // A chart counts only if it has notes, all of them in lanes 0 to 3 with finite times.
            // A damaged tempo could otherwise slip through as infinity or NaN.
            void Charted(List<NoteData> notes)
            {
                answers++;
                charts++;
                notes.ShouldNotBeEmpty();
                notes.ShouldAllBe(note => note.laneIndex >= 0 && note.laneIndex < 4 && float.IsFinite(note.timeAppearScaleApplied) && float.IsFinite(note.duration));
            }
            void Failed(string error)
            {
                answers++;
                errors++;
                error.ShouldNotBeNullOrWhiteSpace();
            }
            if (kind == 2) generator.GenerateHarvex(bytes, song, null, (notes, _) => Charted(notes), Failed);
            else generator.GenerateNotes(bytes, song, null, (notes, _) => Charted(notes), Failed);

            // Checked straight after the call, so the generator has to answer before it returns,
            // and not through both callbacks.
            answers.ShouldBe(1, $"file {i}");
            (Effort.Now - started).ShouldBeLessThan(TimeSpan.FromSeconds(1), $"file {i}");
            (GC.GetAllocatedBytesForCurrentThread() - allocated).ShouldBeLessThan(300_000_000, $"file {i}");
        }
        // Guards the test itself: damage that was too mild or too harsh would leave one of the two
        // outcomes hardly tried.
        charts.ShouldBeGreaterThan(50);
        errors.ShouldBeGreaterThan(50);
    }

    static byte[] Damage(byte[] good, Random random)
    {
        var bytes = good.ToList();
        // One to five injuries for each file.
        for (var times = random.Next(1, 6); times > 0; times--)
        {
            // Half of the damage goes where the lengths and headers are.
            var at = random.Next(random.Next(2) == 0 ? Math.Min(120, bytes.Count) : bytes.Count);
            switch (random.Next(4))
            {
                case 0: bytes[at] ^= (byte)(1 << random.Next(8)); break;
                case 1: bytes[at] = (byte)random.Next(256); break;
                case 2: bytes.RemoveRange(at, Math.Min(random.Next(1, 8), bytes.Count - at)); break;
                // Cutting off the rest is held to one in four of these cases, since it destroys so
                // much; otherwise this round changes nothing.
                default: if (random.Next(4) == 0) bytes.RemoveRange(at, bytes.Count - at); break;
            }
            // With no bytes left the next round would index into an empty list.
            if (bytes.Count == 0) break;
        }
        return [.. bytes];
    }

    /// <summary>
    /// A file with named tracks, a change of tempo and its settings as text. Every fifth note lasts
    /// 400 ticks while the next starts after 240, so notes overlap.
    /// </summary>
    static byte[] Musicalization()
    {
        var file = new NoteFileBuilder().Track().Tempo(0, 500_000).Tempo(9600, 400_000).Text("""{"noteTimeUnit":250,"str_SongClip":"0;10;20","str_SongSpeed":"1;1.2;1.5"}""").Track("main");
        for (var i = 0; i < 200; i++) file.Note(96 + i * 7 % 4, i * 240, i % 5 == 0 ? 400 : 200, 80 + i % 48);
        file.Track("support");
        for (var i = 0; i < 10; i++) file.Note(84 + i % 4, i * 4800, 960);
        file.Track("relation");
        for (var i = 0; i < 5; i++) file.Note(0, 960 + i * 9600, 10, 10 + i * 25);
        return file.Build();
    }

    /// <summary>
    /// One piano track without settings; every ninth note lies at pitch 5, far below the others.
    /// </summary>
    static byte[] Older()
    {
        var file = new NoteFileBuilder(96).Track().Tempo(0, 500_000).Track("Piano");
        for (var i = 0; i < 200; i++) file.Note(i % 9 == 0 ? 5 : 50 + i % 50, i * 48, i % 5 == 0 ? 200 : 30);
        return file.Build();
    }

    /// <summary>
    /// A hundred melody notes from 1 to 50.5 seconds, within the duration of 60, and two segments
    /// that differ in one value, 0.1 against 0.9.
    /// </summary>
    static byte[] Analysis() => new OnsetFileWriter
    {
        Duration = 60,
        Beats = [new BeatData(0, 0.5f, 1, 1, 1)],
        Melody = [.. Enumerable.Range(0, 100).Select(i => new Game.Charts.Onset.NoteData(1 + i * 0.5f, 0.25f, i, 0) { Midi = 60 + i % 9 })],
        Segments = [new NovelSegmentData(0, 20, 0, 0, 0, 0, 0.1f, 0), new NovelSegmentData(20, 20, 0, 0, 0, 0, 0.9f, 0)],
    }.Write(GlobalKey.GetOnsetKey());
}
