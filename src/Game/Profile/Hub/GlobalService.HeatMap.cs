namespace Game.Profile;

// Names for where on the lanes the player hits, song by song.
public partial class GlobalService
{
    public string logSongHeatMap = "";
    public string cacheEventId = "";
    public int cacheTrackId = -1;

    /// <summary>Begins a song; a few are looked at one by one.</summary>
    public void SetSongHeatMap(int id)
    {
        logSongHeatMap = id switch { 35 => "SONG_1_", 1 => "SONG_2_", 53 => "SONG_3_", 81 => "SONG_4_", 55 => "SONG_5_", _ => "SONG_REMAIN_" };
        cacheTrackId = -1;
        cacheEventId = "";
    }

    public void LogEventHitMap(int track, float position, float time)
    {
        if (track == cacheTrackId) return;
        cacheTrackId = track;
        cacheEventId = $"{logSongHeatMap}HIT_SCREEN_TRACK_{track}";
    }
}
