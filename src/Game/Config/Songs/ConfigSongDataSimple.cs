namespace Game.Config;

/// <summary>What lists and searches need to know of a song, and which list has the rest.</summary>
public class ConfigSongDataSimple
{
    public int ID;
    public string songName = "";
    public string singerName = "";
    public string genre = "";
    public SongTypes songUnlockType;
    public SongConfigType songConfigType;
    public bool ignoreTrove;
    public string singerID = "";
    public string troveId = "";
    public string countryCode = "";

    public static explicit operator ConfigSongDataSimple(ConfigSongDataItem song) => new()
    {
        ID = song.id,
        songName = song.songName,
        singerName = song.singerName,
        genre = song.genre.ToLowerInvariant(),
        songUnlockType = song.Types_S,
        songConfigType = SongConfigType.Main,
        singerID = song.artistId,
        troveId = song.troveID,
        countryCode = song.country,
    };
}
