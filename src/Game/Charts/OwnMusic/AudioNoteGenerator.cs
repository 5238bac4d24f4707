using System.Security.Cryptography;
using System.Text;
using Stage.Sound;

namespace Game.Charts.OwnMusic;

/// <summary>
/// Charts a song from its sound alone, and keeps the chart in a file so that the song stays the same from play to play.
/// Answers always come through a callback.
/// </summary>
public static class AudioNoteGenerator
{
    /// <summary>The chart that was last handed out to play.</summary>
    public static SaveNoteData? CurrentNoteData { get; private set; }

    /// <summary>Makes sure that a song has a chart. True when it had one: then onComplete was called already.</summary>
    /// <param name="path">The audio file, with or without "file://".</param>
    /// <param name="onStart">Called when the chart must be made, which takes a while.</param>
    public static bool GetNoteData(string path, Action onComplete, Action<string> onError, Action? onStart)
    {
        var fileName = ChartFileName(path);
        if (FileUtilities.IsFileExist(fileName))
        {
            onComplete();
            return true;
        }

        onStart?.Invoke();
        Async.Api.Run(NoteGenerator2.IGetNoteData(path, (clip, peaks, bpm) =>
        {
            CreatePINoteData(clip, peaks, fileName, bpm);
            onComplete();
        }, onError));
        return false;
    }

    /// <summary>Hands out the sound, the notes and the tempo of a song to play; a song without a chart gets one first.</summary>
    /// <param name="origin">Where the song came from, when the audio file is only a copy: it names the chart.</param>
    public static void GetNoteData(string path, Action<Clip, List<NoteData>, int> onComplete, Action<string> onError, string? origin = null)
    {
        var fileName = ChartFileName(origin ?? path);
        if (ReadChart(fileName) is { } chart)
        {
            Async.Api.Run(ClipFile.Load(path, clip => Answer(clip, chart), onError));
            return;
        }
        Async.Api.Run(NoteGenerator2.IGetNoteData(path, (clip, peaks, bpm) => Answer(clip, CreatePINoteData(clip, peaks, fileName, bpm)), onError));

        void Answer(Clip clip, SaveNoteData found)
        {
            CurrentNoteData = found;
            onComplete(clip, found.data, found.bpm);
        }
    }

    /// <summary>The beats per minute that a song was charted with; 0 without a chart.</summary>
    public static int TempoOf(string path) => ReadChart(ChartFileName(path))?.bpm ?? 0;

    /// <summary>Makes a note of each stretch and writes the chart file.</summary>
    public static SaveNoteData CreatePINoteData(Clip clip, List<PeakSampleInfo> peaks, string fileName, int bpm)
    {
        var chart = new SaveNoteData { bpm = bpm, duration = (float)clip.Length };
        foreach (var peak in peaks)
        {
            var (time, duration) = ((float)peak.begin.timeAppear, (float)peak.GetDuration());
            chart.data.Add(new NoteData
            {
                nodeID = chart.data.Count,
                noteOrder = chart.data.Count,
                timeAppear = time,
                timeAppearScaleApplied = time,
                duration = duration,
                durationScaleApplied = duration,
                indexTrack = 1,
                laneIndex = Random.Shared.Next(4),
                type = duration >= SHORTEST_HELD ? NoteDataType.Multi : NoteDataType.Single,
            });
        }
        FileUtilities.SaveFile(Encoding.UTF8.GetBytes(JsonMapper.Write(chart)), fileName);
        return chart;
    }

    /// <summary>Seconds from which a note is held.</summary>
    private const float SHORTEST_HELD = 0.3f;

    /// <summary>The song's name, and a mark of its folder: songs of one name may lie in several.</summary>
    private static string ChartFileName(string path)
    {
        var location = ClipFile.WithoutPrefix(path);
        var mark = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(location)).AsSpan(0, 4));
        return $"{Path.GetFileNameWithoutExtension(location)}-{mark}.local";
    }

    private static SaveNoteData? ReadChart(string fileName)
    {
        if (FileUtilities.LoadFile(fileName) is not { } bytes) return null;
        FileUtilities.JsonDeserialize<SaveNoteData>(Encoding.UTF8.GetString(bytes), out var chart);
        return chart?.data is { Count: > 0 } ? chart : null;
    }
}
