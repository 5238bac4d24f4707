using Game.Charts;
using Game.Config;
using Stage.Sound;
using Stage.Storage;

namespace Game.Ads;

/// <summary>A song of the catalogue as a clip shows it: its recording, and when each tile is due.</summary>
internal sealed record ClipSong(Clip Music, List<(double Time, int Lane)> Tiles)
{
    private static int lastId;

    /// <summary>Another song than last time, of those that lie on this machine in plain form.</summary>
    public static ConfigSongDataItem? Choose()
    {
        var songs = ConfigManager.Instance.configSongData?.GetAllSongInRecord()
            .FindAll(static song => song.id != lastId && song.urlNoteData.EndsWith(".mid") && Resources.Exists(song.urlNoteData) && Resources.Exists(song.urlAudioFile));
        if (songs is not { Count: > 0 }) return null;
        var chosen = songs[Random.Shared.Next(songs.Count)];
        lastId = chosen.id;
        return chosen;
    }

    /// <summary>Reads the song aside; it takes a noticeable part of a second.</summary>
    public static Task<ClipSong> Read(ConfigSongDataItem song)
    {
        // The chart writes its speeds into the record, and the game's own is not to change.
        var copy = new ConfigSongDataItem
        {
            id = song.id, urlNoteData = song.urlNoteData, str_SongClip = song.str_SongClip, str_SongSpeed = song.str_SongSpeed,
            noteTimeUnit = song.noteTimeUnit, beginDistanceBySecond = song.beginDistanceBySecond,
        };
        return Task.Run(() =>
        {
            var music = Clip.Open(song.songName, Resources.Bytes(song.urlAudioFile)!);
            List<(double, int)> tiles = [];
            new MidiGeneratorNew(new ChartOptions(), new Random(song.id)).GenerateNotes(Resources.Bytes(song.urlNoteData)!, copy, null,
                (notes, _) => tiles.AddRange(notes.Select(static note => ((double)note.timeAppear, note.laneIndex))),
                static error =>
                {
                    if (error != null) LogV2.LogWarning(LogV2Type.ADS, "A clip has no tiles: " + error);
                });
            return new ClipSong(music, tiles);
        });
    }
}
