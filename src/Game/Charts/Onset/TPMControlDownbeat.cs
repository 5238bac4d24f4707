namespace Game.Charts.Onset;

/// <summary>Makes one list of notes of a file's channels: the voice, or else the melody, with the others in its gaps.</summary>
public sealed class TPMControlDownbeat
{
    private const float MIN_WAIT = 0.05f;
    private const float MIN_DISTANCE = 0.4f;

    public List<NoteData> GetTPMNotes(CadrixGenerator generator, TPMSettings settings)
    {
        if (generator.BeatOnset is not { Count: > 0 })
            throw new NoteTPMControlDownbeatException("beatNotes must NOT be null or empty! Please use TPMControl for files without beat data!");

        var combine = new OnsetCombineSettings
        {
            MinTimeDistanceToHighPriorityNoteAfterMerge = Math.Max(Math.Max(60 / settings.MaxAllowed, MIN_WAIT), MIN_DISTANCE),
        };

        var sung = generator.VocalOnset is { Count: > 0 };
        var line = sung ? generator.VocalOnset : generator.MelodyOnset;
        if (line is not { Count: > 0 }) throw new NoteTPMControlDownbeatException("The file has neither a voice nor a melody");

        // Copies, since merging shortens and ranks them.
        var main = line.ConvertAll(note => note with { });
        if (sung) OnsetCombiner.CombineWithLowerPriority(generator, main, generator.MelodyOnset, combine, 1);
        OnsetCombiner.CombineDrumOrInstrusment(generator, main, generator.DrumOnset, combine, 2);
        OnsetCombiner.CombineDrumOrInstrusment(generator, main, generator.InstrumentsOnset, combine, 3);
        return main;
    }
}
