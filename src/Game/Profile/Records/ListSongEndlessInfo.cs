namespace Game.Profile;

/// <summary>How often songs were played without end.</summary>
public class ListSongEndlessInfo
{
    public List<SongEndlessInfo> songEndlessInfos = [];

    public void Add(int songId, int adsWatched)
    {
        if (songEndlessInfos.Find(song => song.songId == songId) is { } known) known.totalPlay++;
        else songEndlessInfos.Add(new SongEndlessInfo { songId = songId, totalPlay = adsWatched });
    }

    /// <summary>-1 for a song that has no entry.</summary>
    public int GetTotalPlay(int songId) => songEndlessInfos.Find(song => song.songId == songId)?.totalPlay ?? -1;
}
