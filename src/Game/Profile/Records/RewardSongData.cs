namespace Game.Profile;

/// <summary>Progress toward songs that are given away for watched videos.</summary>
public class RewardSongData
{
    public int CurrentWatched;
    public int CurrentDailyClaim;
    public int DayOfYear;
    public int Year;

    /// <summary>The songs given, as an earlier form of the record kept them.</summary>
    public List<int>? SongRewarded;

    public List<SongID>? SongRewardedNew;

    public RewardSongData()
    {
    }

    public RewardSongData(int currentWatched, int currentDailyClaim, int dayOfYear, int year, List<SongID> songRewardedNew)
    {
        CurrentWatched = currentWatched;
        CurrentDailyClaim = currentDailyClaim;
        DayOfYear = dayOfYear;
        Year = year;
        SongRewardedNew = songRewardedNew;
    }
}
