using Game.Config;

namespace Game.Charts;

// From the bytes of a note file to the chart, for both roads.
public sealed partial class LevelLoader2
{
    private List<NoteData> notesData = [];

    /// <summary>Deciphers the file when its name says so, and charts it; then the sound's turn comes.</summary>
    private void PrepareNoteData(byte[] data, string name, bool isBlueprintTested)
    {
        var isBlueprint = name.Contains("zelbp4") || (!isBlueprintTested && name.Contains(".blueprint"));
        LogFile("parse_midi_start", Road, "type", KindOf(isBlueprint));
        try
        {
            data = CryptoHelper.Open(data, name);
        }
        catch (Exception e)
        {
            Fail("143", "error while decrypt midi file, " + e.Message);
            FailNotes("Decrypt: " + e.Message, isBlueprint);
            return;
        }

        // Outside the test of analysed songs, a file under such a name may still be an ordinary note file.
        if (isBlueprintTested && isBlueprint && AbtestController.Instance.GetOptionAb(ABName.AB_CADRIX) < 0)
            isBlueprint = !data.AsSpan().StartsWith("MThd"u8);
        if (!isBlueprintTested) Song.IsBlueprint = isBlueprint;

        var generator = new MidiGeneratorNew(ChartOptions.FromConfiguration());
        Action<float, List<NoteData>>? progress = isBlueprintTested ? (value, _) => OnDownloadSongProgress(value) : null;
        if (isBlueprint)
            generator.GenerateHarvex(data, Song, progress, (notes, speed) =>
            {
                Song.beginDistanceBySecond = Song.songBPM * TilePerBPM;
                if (speed > 0) Song.speedByHarvex = speed;
                TakeNotes(notes, generator.Context, isBlueprint);
            }, Failed);
        else
            generator.GenerateNotes(data, Song, progress, (notes, tempo) =>
            {
                // A time below 0 marks the pair that is not a list of speeds but the song's beats per minute.
                if (tempo is [var (time, beats), ..] && time < 0) Song.beginDistanceBySecond = beats * TilePerBPM;
                else if (tempo is { Count: > 0 }) Song.speedByTempo = tempo;
                TakeNotes(notes, generator.Context, isBlueprint);
            }, Failed);

        void Failed(string error)
        {
            Fail("143", error);
            FailNotes(error, isBlueprint);
        }
    }

    private void TakeNotes(List<NoteData> notes, ChartContext context, bool isBlueprint)
    {
        var latency = ConfigManager.Tuning.AudioLatency;
        foreach (var note in notes) note.timeAppear += latency;

        LogV2.Log(Tag, $"Notes count: {notes.Count} difficult: {Song.difficult}");
        notesData = notes;
        Context = context;
        LogFile("parse_midi_success", Road, "type", KindOf(isBlueprint));
        if (Road == "s3")
        {
            if (isBlueprint) EndStep();
            else OnMidiParsed();
            PrepareSoundTrack();
            return;
        }
        if (pathLocalMp3Trove.Length > 0) PrepareTroveSoundTrackOffline();
        else PrepareTroveSoundTrack();
        OnMidiParsed();
    }

    private void FailNotes(string error, bool isBlueprint)
    {
        LogV2.LogError("error = " + error);
        LogFile("parse_midi_fail", Road, "type", KindOf(isBlueprint), "error", error);
        if (Road == "trove") FallBack();
        // The same bytes would fail for ever: the next load fetches them anew.
        else FileUtilities.DeleteFile(Song.GetNoteDataName());
    }

    private static string KindOf(bool isBlueprint) => isBlueprint ? "blueprintv4" : "midi";
}
