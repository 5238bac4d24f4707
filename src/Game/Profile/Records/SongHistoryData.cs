namespace Game.Profile;

/// <summary>A song that was played, and when last.</summary>
public class SongHistoryData
{
    public int songID;
    public string troveID = "";

    /// <summary>Seconds since 1970 by the server's clock, in the player's time zone.</summary>
    public long lastTimePlayed;

    public SongHistoryData()
    {
    }

    public SongHistoryData(int songid, string troveID, long timeInSecond)
    {
        songID = songid;
        this.troveID = troveID;
        lastTimePlayed = timeInSecond;
    }

    /// <summary>By catalogue id, or by content id where both have one.</summary>
    public bool IsSong(int id, string trove) => (songID > 0 && songID == id) || (!string.IsNullOrEmpty(troveID) && troveID == trove);
}
