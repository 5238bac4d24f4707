using System.Text.Json;
using Game.Config;

namespace Game.Charts;

/// <summary>
/// Makes the chart of one song from its note file. Serves once: make a new one for the next song.
/// Everything here is a function of the bytes, the song's record, the options and the random source.
/// </summary>
public sealed partial class MidiGeneratorNew(ChartOptions options, Random? random = null)
{
    public const string TRACK_MAIN = "main";
    public const string TRACK_SUPPORT = "support";
    public const string TRACK_MOTIF = "motif_main";
    public const string TRACK_RELATION = "relation";
    public const int NOTE_MAIN = 96;
    public const int NOTE_SUPPORT = 84;
    public const int NOTE_ENERGY = 5;
    /// <summary>World height of one tile.</summary>
    public const float SIZE_Y_TILE = 4.8f;
    private const int LANES = 4;

    /// <summary>Ticks in one tile length of the chart that plays.</summary>
    public static float tickPerTile;

    private readonly Random random = random ?? Random.Shared;
    // Insertion order is the order in which the song shows its moods.
    private readonly OrderedDictionary<float, int> moodMapNew = [];

    /// <summary>What the finished chart needs while it plays.</summary>
    public ChartContext Context { get; } = new();

    /// <summary>Builds the chart and answers before returning: progress at most once, then either the notes or an error.</summary>
    /// <param name="source">The deciphered note file.</param>
    /// <param name="song">Retuned by the header of the file, whether or not the chart succeeds.</param>
    /// <param name="onComplete">Notes, and the speed list when the song has one: song time and camera speed,
    /// or the single pair (-1, beats per minute).</param>
    public void GenerateNotes(byte[]? source, ConfigSongDataItem? song, Action<float, List<NoteData>>? onProgress,
        Action<List<NoteData>, List<(float time, float speed)>?> onComplete, Action<string> onError)
    {
        if (song == null)
        {
            LogV2.LogError("notegenerator", "GenerateNotes => songItem is NULL.");
            return;
        }
        if (source is not { Length: > 0 })
        {
            onError("BeginParse: MIDI file is empty");
            return;
        }

        NoteFile file;
        try
        {
            file = new NoteFile(source);
        }
        catch (Exception e)
        {
            LogV2.LogError("notegenerator", "Midi Failed to Load!: " + e);
            onError("Midi Failed to Load!");
            return;
        }

        foreach (var text in file.Texts) ApplyHeader(text, song);
        Context.BeatsPerMinute = (int)file.BeatsPerMinute;
        Context.CheckOverlappedNotes = true;

        var musicalization = song.noteTimeUnit > 0.1f && file.Find(TRACK_MAIN) != null;
        List<NoteData> notes;
        List<(float time, float speed)>? speeds;
        try
        {
            CheckSections(song);
            (notes, speeds) = musicalization ? ParseDataME(song, file, onProgress) : ParseDataOld(song, file, onProgress);
        }
        catch (ChartException e)
        {
            onError(e.Message);
            return;
        }
        catch (Exception e)
        {
            LogV2.LogException(e);
            onError((musicalization ? "ParseME: exception: " : "ParseOld: exception: ") + e.Message);
            return;
        }
        onComplete(notes, speeds);
    }

    /// <summary>Takes over what the file says about its song. Text that is no JSON object is a remark, not a header.</summary>
    private static void ApplyHeader(string text, ConfigSongDataItem song)
    {
        MidiJsonHeader? header;
        try
        {
            header = JsonMapper.Read<MidiJsonHeader>(text);
        }
        catch (JsonException)
        {
            return;
        }
        if (header == null) return;

        song.isCrypto = header.isCrypto;
        if (header.gameSpeedIncrease != 0) song.gameSpeedIncrease = header.gameSpeedIncrease;
        if (!string.IsNullOrEmpty(header.str_SongClip)) song.UpdateSongTrackClip(header.str_SongClip);
        if (!string.IsNullOrEmpty(header.str_SongSpeed)) song.UpdateSongSpeed(header.str_SongSpeed);
        if (header.beginDistanceBySecond != 0) song.beginDistanceBySecond = header.beginDistanceBySecond;
        if (header.addExtraDistance != 0) song.addExtraDistance = header.addExtraDistance;
        song.isChangePitch = header.isChangePitch;
        if (header.noteTimeUnit != 0) song.noteTimeUnit = header.noteTimeUnit;
    }

    private static void CheckSections(ConfigSongDataItem song)
    {
        if (song.SongTrackClip.Count == 0) throw new InvalidDataException("The song has no section starts");
        if (song.SongTrackSpeed.Count == 0) throw new InvalidDataException("The song has no section speeds");
        foreach (var speed in song.SongTrackSpeed)
            if (!(speed > 0)) throw new InvalidDataException($"A section of the song has the speed {speed}");
    }

    private static int Wrap(int lane) => ((lane % LANES) + LANES) % LANES;

    private static int Opposite(int lane) => Wrap(lane + 2);
}
