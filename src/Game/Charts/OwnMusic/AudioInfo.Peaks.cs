namespace Game.Charts.OwnMusic;

// The search for stretches: cut the song at its half beats, then join what begins nothing to what came before.
public sealed partial class AudioInfo
{
    /// <summary>From here on a sample counts as audible.</summary>
    private const float MIN_BEAT_LEVEL = 0.05f;
    /// <summary>Stretches begin this many samples early, so that the attack lies inside.</summary>
    private const int BEFORE_ONSET = 600;
    /// <summary>An onset weaker than this is not heard as one.</summary>
    private const float FAINTEST_ONSET = 0.5f;

    /// <summary>The stretches of the song, in order.</summary>
    public List<PeakSampleInfo> GeneratePeaks()
    {
        var peaks = GetSampleEvent();
        var kept = new List<PeakSampleInfo>();
        foreach (var peak in peaks)
        {
            if (kept.Count > 0 && CanCombinePeaks(peak)) kept[^1].end = peak.end;
            else kept.Add(peak);
        }
        return kept;
    }

    /// <summary>Every stretch from one half beat to the next, and the lead-in before them. Silence gives none.</summary>
    private List<PeakSampleInfo> GetSampleEvent()
    {
        var result = new List<PeakSampleInfo>();
        var begin = Math.Max(Array.FindIndex(Data, IsAudible), 0);
        var last = Array.FindLastIndex(Data, IsAudible);
        if (last < 0) last = Data.Length - 1;

        var grid = HalfBeats(begin, last);
        TimeAppearFirstBeat = (float)At(begin).timeAppear;
        TimeAppearFirstBPM = (float)At(grid[0]).timeAppear;
        if (grid[0] - begin >= StepSamples) AddPeak(begin, grid[0], result);
        for (var i = 0; i < grid.Count; i++)
            AddPeak(grid[i], i + 1 < grid.Count ? grid[i + 1] : last, result);
        return result;
    }

    private static bool IsAudible(float sample) => Math.Abs(sample) >= MIN_BEAT_LEVEL;

    /// <summary>The positions of all half beats between two positions; the beats that were heard set the pace beyond themselves.</summary>
    private List<int> HalfBeats(int begin, int last)
    {
        var beats = tracker.Beats;
        var grid = new List<int>();
        var stride = StepSamples * Channels;
        if (beats.Length < 2)
        {
            for (var at = begin; at <= last; at += stride) grid.Add(at);
            return grid;
        }

        var position = PositionOf(beats[0]);
        for (position -= position / stride * stride; position < PositionOf(beats[0]); position += stride) Add(position);
        for (var i = 0; i < beats.Length - 1; i++)
        {
            Add(PositionOf(beats[i]));
            Add(PositionOf((beats[i] + beats[i + 1]) / 2));
        }
        for (position = PositionOf(beats[^1]); position <= last; position += stride) Add(position);
        if (grid.Count == 0) grid.Add(begin);
        return grid;

        // What begins before the first sound is heard would make a tile in silence.
        void Add(int at)
        {
            if (at + BEFORE_ONSET >= begin && at < last) grid.Add(at);
        }
    }

    private int PositionOf(double time) => Math.Max(0, (int)(time * Frequency) * Channels - BEFORE_ONSET);

    private SampleInfo At(int index) => new(index, index / ((double)Frequency * Channels));

    private void AddPeak(int from, int to, List<PeakSampleInfo> result)
    {
        if (from < to && Data.AsSpan(from, to - from).ContainsAnyExcept(0f))
            result.Add(new PeakSampleInfo { begin = At(from), end = At(to) });
    }

    /// <summary>A stretch stands alone only where something begins, and the sound after it is at least as loud as before.</summary>
    private bool CanCombinePeaks(PeakSampleInfo peak)
    {
        int half = StepSamples / 2, from = peak.begin.index;
        if (tracker.OnsetNear(peak.begin.timeAppear) < FAINTEST_ONSET) return true;
        return from < half || Loudness(from - half, from) > Loudness(from, from + half);
    }

    /// <summary>The mean size of the samples; 0 for a range that leaves the song.</summary>
    private float Loudness(int from, int to)
    {
        if (to >= Data.Length) return 0;
        var sum = 0f;
        foreach (var sample in Data.AsSpan(from, to - from)) sum += Math.Abs(sample);
        return sum / (to - from);
    }
}
