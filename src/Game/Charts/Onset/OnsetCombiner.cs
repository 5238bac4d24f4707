namespace Game.Charts.Onset;

/// <summary>Puts the notes of one channel into the gaps of another.</summary>
public static class OnsetCombiner
{
    /// <summary>Notes may overlap by this much and still follow one another.</summary>
    private const float OVERLAP = 0.01f;
    private const int UNPITCHED = 40;

    /// <summary>Merges a pitched channel, which may also open the song.</summary>
    public static void CombineWithLowerPriority(CadrixGenerator generator, List<NoteData> main, IReadOnlyList<NoteData>? second, OnsetCombineSettings settings, int priority)
    {
        if (second is not { Count: > 0 }) return;

        if (main[0].Time - second[0].Time > settings.MinTimeDistanceToHighPriorityNoteAfterMerge)
            main.Insert(0, second[0] with { Priority = priority });
        FillGaps(generator, main, second, settings, priority, null);
    }

    /// <summary>Merges a channel without a pitch of its own.</summary>
    public static void CombineDrumOrInstrusment(CadrixGenerator generator, List<NoteData> main, IReadOnlyList<NoteData>? second, OnsetCombineSettings settings, int priority) =>
        FillGaps(generator, main, second ?? [], settings, priority, UNPITCHED);

    private static void FillGaps(CadrixGenerator generator, List<NoteData> main, IReadOnlyList<NoteData> second, OnsetCombineSettings settings, int priority, int? midi)
    {
        var merged = new List<NoteData>(main.Count + second.Count);
        var from = 0;
        for (var i = 0; i < main.Count; i++)
        {
            var current = main[i];
            merged.Add(current);
            while (true)
            {
                while (from < second.Count && second[from].Time < current.Time + current.Duration - OVERLAP) from++;
                if (from == second.Count) break;

                var end = i + 1 < main.Count ? main[i + 1].Time
                    : generator.SongMeta?.Duration ?? throw new NoteTPMControlDownbeatException("The file does not say how long its song is");
                var gap = end - second[from].Time;
                if (gap <= 0) break;

                // What was put in is the current note now, so several can follow each other in one gap.
                current = second[from++] with { Priority = priority };
                current.Duration = Math.Max(Math.Min(current.Duration, gap), settings.MinNoteDuration);
                if (midi != null) current.Midi = midi.Value;
                merged.Add(current);
            }
        }
        main.Clear();
        main.AddRange(merged);
    }
}
