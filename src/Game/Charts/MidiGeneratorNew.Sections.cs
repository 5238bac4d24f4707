using Game.Config;

namespace Game.Charts;

// Where notes lie in the sections of a song, each of which plays at a speed of its own.
public sealed partial class MidiGeneratorNew
{
    /// <summary>Song time to chart time: every section before it takes its length divided by its speed.</summary>
    public static float GetNoteTimeScaled(double time, ConfigSongDataItem song)
    {
        var starts = song.SongTrackClip;
        var section = starts.Count - 1;
        while (section > 0 && !(starts[section] < time)) section--;

        var scaled = song.SongTrackClipScaled;
        if (section < 0 || section >= scaled.Count) return (float)time;
        return (float)((time - starts[section]) / song.SongTrackSpeed[section] + scaled[section]);
    }

    /// <summary>The section in which a note starts, counted from 0.</summary>
    internal static int SectionAt(float time, ConfigSongDataItem song)
    {
        var starts = song.SongTrackClip;
        var section = starts.Count - 1;
        while (section > 0 && starts[section] > time) section--;
        return section;
    }

    private static void PlaceInSection(NoteData note, ConfigSongDataItem song)
    {
        var section = SectionAt(note.timeAppear, song);
        note.indexTrack = section + 1;
        note.speedBegin = song.SongTrackSpeed[section];
        note.durationScaleApplied = note.duration / note.speedBegin;
    }

    /// <summary>Marks the first and the last note of each section, by which the stars are given.</summary>
    public static void GenerateNoteEvent(List<NoteData>? chart, ConfigSongDataItem? song)
    {
        if (chart is not { Count: > 0 } || song == null) return;

        chart[0].noteEvent = 1;
        var last = 2 * song.SongTrackClip.Count;
        chart[^1].noteEvent = last;
        if (chart.Count > 1 && chart[^1].type is NoteDataType.Dual_Single or NoteDataType.Dual_Multi or NoteDataType.Dual_Multi_Sfx)
            chart[^2].noteEvent = last;

        if (chart.Count < 4) return;
        var section = chart[0].indexTrack;
        for (var i = 1; i <= chart.Count - 3; i++)
        {
            var next = chart[i + 1];
            if (chart[i].type is NoteDataType.Dual_Single or NoteDataType.Dual_Multi || section >= next.indexTrack) continue;
            chart[i].noteEvent = 2 * section;
            next.noteEvent = 2 * section + 1;
            section = next.indexTrack;
        }
    }
}
