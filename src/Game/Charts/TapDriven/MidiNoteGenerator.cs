using Game.Config;
using Game.Profile;

namespace Game.Charts.TapDriven;

/// <summary>
/// Reads note files that hold every difficulty at once, each in a range of pitches of its own. Lanes are drawn by lot.
/// </summary>
public sealed class MidiNoteGenerator(Random? random = null) : INoteGenerator
{
    private const int LongestTap = 86;
    private const float Together = 0.005f;
    private const float LengthOfTap = 0.1f;

    private static readonly int[] lowestNotes = [60, 72, 84, 96, 120];
    private static readonly int[] highestNotes = [64, 76, 88, 102, 124];

    private readonly Random random = random ?? Random.Shared;

    /// <summary>The difficulty whose range holds the pitch; easy for a pitch outside all of them.</summary>
    public static Difficulty GetSuitableDifficulty(int note)
    {
        for (var i = 0; i < lowestNotes.Length; i++)
            if (note >= lowestNotes[i] && note <= highestNotes[i]) return (Difficulty)i;
        return Difficulty.Easy;
    }

    public void GenerateNotes(byte[]? source, Difficulty difficulty, Action<float, List<NoteData>>? onProgress, Action<List<NoteData>> onComplete, Action<string> onError)
    {
        if (source is not { Length: > 0 })
        {
            LogV2.LogWarning("Trying to parse note data from empty MIDI content, stopping progress...");
            onError("MIDI file is empty");
            return;
        }

        List<NoteData> chart;
        try
        {
            var song = GlobalService.Instance.CurrentSongPlay ?? StandBy();
            chart = ReadNotes(new NoteFile(source), difficulty, song);
            if (chart.Count == 0) throw new InvalidDataException($"The file holds no notes for {difficulty}");
            MarkSections(chart, song);
        }
        catch (Exception e)
        {
            LogV2.LogException(e);
            onError(e.Message);
            return;
        }
        onProgress?.Invoke(1, chart);
        onComplete(chart);
    }

    /// <summary>A song of three sections, for files that are read while none is chosen.</summary>
    private static ConfigSongDataItem StandBy() => new() { id = 35, str_SongClip = "0;35;70", str_SongSpeed = "1;1.05263158;1.111111111111" };

    private List<NoteData> ReadNotes(NoteFile file, Difficulty difficulty, ConfigSongDataItem song)
    {
        var beat = file.Tempo[0].secondsPerTick * file.TicksPerQuarter;
        LogV2.Log($"MIDI file loaded, BPM: {60 / beat:0.#}, Seconds/Beat: {beat:0.###}, MPQN: {1_000_000 * beat:0} deltaTicksPerQuarterNote: {file.TicksPerQuarter}");
        var tracks = Enumerable.Range(0, file.TrackCount).Select(file.Track).ToArray();
        var skip = ConfigManager.Tuning.TIME_MAXIMUM_SKIP_NOTE;
        var chart = new List<NoteData>();
        NoteData? previous = null;
        foreach (var (on, off) in NoteFile.PairNotes(NoteFile.CombineTracks(tracks)))
        {
            if (GetSuitableDifficulty(on.NoteNumber) != difficulty) continue;

            var time = (float)file.Tempo.SecondsAt(on.AbsoluteTime);
            if (IsSwallowed(time, chart, song, skip, ref previous)) continue;

            var ticks = off - on.AbsoluteTime;
            var section = MidiGeneratorNew.SectionAt(time, song);
            previous = new NoteData
            {
                nodeID = on.NoteNumber,
                timeAppear = time,
                timeAppearScaleApplied = MidiGeneratorNew.GetNoteTimeScaled(time, song),
                duration = ticks > LongestTap ? (float)file.Tempo.SecondsAt(off) - time : 0,
                type = ticks > LongestTap ? NoteDataType.Multi : NoteDataType.Single,
                indexTrack = section + 1,
                speedBegin = song.SongTrackSpeed[section],
                laneIndex = MidiGeneratorNew.DrawLane(random, previous),
                noteOrder = chart.Count,
            };
            chart.Add(previous);
        }
        return chart;
    }

    /// <summary>A note that sounds with one of the two before it makes that one a dual; one that comes too soon after them is left out.</summary>
    private static bool IsSwallowed(float time, List<NoteData> chart, ConfigSongDataItem song, float skip, ref NoteData? previous)
    {
        for (var i = chart.Count - 1; i >= Math.Max(0, chart.Count - 2); i--)
        {
            var earlier = chart[i];
            var distance = Math.Abs(time - earlier.timeAppear);
            if (distance <= Together)
            {
                // Two songs are written in octaves that are meant as one.
                if (song.id is 5 or 8) return true;
                if (earlier.type == NoteDataType.Single) earlier.type = NoteDataType.Dual_Single;
                else if (earlier.type == NoteDataType.Multi) earlier.type = NoteDataType.Dual_Multi;
                previous = earlier;
                return true;
            }
            if (distance <= skip || time < earlier.timeAppear + (earlier.duration > 0 ? earlier.duration : LengthOfTap)) return true;
        }
        return false;
    }

    private static void MarkSections(List<NoteData> chart, ConfigSongDataItem song)
    {
        chart[^1].isLastNote = true;
        chart[0].noteEvent = 1;
        chart[^1].noteEvent = 2 * song.SongTrackClip.Count;
        for (var i = 1; i <= chart.Count - 3; i++)
        {
            var (note, next) = (chart[i], chart[i + 1]);
            if (note.indexTrack == next.indexTrack) continue;
            note.noteEvent = 2 * note.indexTrack;
            next.noteEvent = 2 * note.indexTrack + 1;
        }
    }
}
