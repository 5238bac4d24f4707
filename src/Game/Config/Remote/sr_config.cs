namespace Game.Config;

/// <summary>Limits of the song recommendation questions.</summary>
public class sr_config
{
    public int minArtistSelect;
    public int maxArtistSelect;
    public int minGenreSelect;
    public int maxGenreSelect;
    public int isBlockLevelUp;
    public int NumberArtistDefault;
    public int MaxArtistExpand;
    public int TutResult;
    public float TutResultTimer = 15;
    public int NumberDaysFreeDailyMix = 2;
    public int NotiDay;
    public int totalUnlockSongs = 3;
    public int totalLockSongs = 2;
}
