using System.Text.Json;
using Game.Charts;
using Game.Config;
using Stage.Storage;

namespace Game.Tests.Content;

/// <summary>A song as it ships: its row in the table of songs, and its chart as the game builds it.</summary>
internal sealed record ShippedSong(int Id, string Chart, string Audio, string Kind, float Seconds, string Clip, string Speed, float NoteTimeUnit, float Distance)
{
    public static readonly IReadOnlyList<ShippedSong> All = ReadTable();

    public static byte[] File(string name) => Resources.Bytes("local_song/" + name).ShouldNotBeNull();

    public ConfigSongDataItem Record() => new()
    {
        id = Id, urlNoteData = Chart, str_SongClip = Clip, str_SongSpeed = Speed, noteTimeUnit = NoteTimeUnit, beginDistanceBySecond = Distance,
    };

    public List<NoteData> Notes() => Notes(Record());

    /// <summary>The chart, whose speeds go into the song's record.</summary>
    public List<NoteData> Notes(ConfigSongDataItem record)
    {
        List<NoteData>? notes = null;
        var file = File(Chart);
        // Some lanes are left to chance: here they fall the same way each time.
        var generator = new MidiGeneratorNew(new ChartOptions(), new Random(7));
        if (Kind == "Onsets")
            generator.GenerateHarvex(file, record, null, (chart, speed) => (notes, record.speedByHarvex) = (chart, speed), error => error.ShouldBeNull());
        else
            generator.GenerateNotes(Kind == "Enciphered" ? CryptoHelper.DeCryptMidiFile(file) : file, record, null, (chart, speeds) => (notes, record.speedByTempo) = (chart, speeds), error => error.ShouldBeNull());

        return notes.ShouldNotBeNull();
    }

    static List<ShippedSong> ReadTable()
    {
        using var table = JsonDocument.Parse(Resources.Bytes("tables/songs.json").ShouldNotBeNull());
        return [.. table.RootElement.GetProperty("songs").EnumerateArray().Select(song => new ShippedSong(
            song.GetProperty("id").GetInt32(), Text(song, "chart"), Text(song, "audio"), Text(song, "kind"), song.GetProperty("seconds").GetSingle(),
            Text(song, "str_SongClip"), Text(song, "str_SongSpeed"), song.GetProperty("noteTimeUnit").GetSingle(), song.GetProperty("beginDistanceBySecond").GetSingle()))];
    }

    static string Text(JsonElement song, string name) => song.GetProperty(name).GetString()!;
}
