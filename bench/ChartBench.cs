using System.Diagnostics;
using Game.Charts;
using Game.Config;
using NAudio.Midi;

namespace Bench;

/// <summary>How long a chart takes from a note file of 3,000 notes, against reading the file alone.</summary>
internal static class ChartBench
{
    private const int Notes = 3000, Times = 200;

    public static double Run()
    {
        var file = Write();
        var read = double.MaxValue;
        var chart = double.MaxValue;
        // The best of several rounds: the first ones still compile.
        for (var round = 0; round < 8; round++)
        {
            read = Math.Min(read, Measure(() => new MidiFile(new MemoryStream(file), strictChecking: false)));
            chart = Math.Min(chart, Measure(() => new MidiGeneratorNew(new ChartOptions())
                .GenerateNotes(file, new ConfigSongDataItem(), null, (_, _) => { }, error => throw new InvalidDataException(error))));
        }
        return chart / read;
    }

    private static double Measure(Action work)
    {
        var started = Stopwatch.GetTimestamp();
        for (var i = 0; i < Times; i++) work();
        return Stopwatch.GetElapsedTime(started).TotalMilliseconds / Times;
    }

    /// <summary>Short and long notes on four lanes, a fifth of them loud, as busy songs have them.</summary>
    private static byte[] Write()
    {
        var events = new MidiEventCollection(1, 480);
        events.AddEvent(new TempoEvent(500_000, 0), 0);
        events.AddEvent(new TextEvent("""{"noteTimeUnit":250,"str_SongClip":"0;35;70","str_SongSpeed":"1;1;1"}""", MetaEventType.TextEvent, 0), 0);
        events.AddEvent(new TextEvent("main", MetaEventType.SequenceTrackName, 0), 1);
        for (var i = 0; i < Notes; i++)
        {
            var note = new NoteOnEvent(i * 240, 1, 96 + i * 7 % 4, i % 5 == 0 ? 110 : 90, i % 6 == 0 ? 400 : 200);
            events.AddEvent(note, 1);
            events.AddEvent(note.OffEvent!, 1);
        }
        events.PrepareForExport();

        var path = Path.GetTempFileName();
        MidiFile.Export(path, events);
        var bytes = File.ReadAllBytes(path);
        File.Delete(path);
        return bytes;
    }
}
