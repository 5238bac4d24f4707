namespace Game.Config;

/// <summary>The other content backend: whether it is in use, and its lists.</summary>
public class VDKConfig
{
    public string? recommendAPI;
    public string? urlTutorial;
    public string? urlMainSong;
    public string? urlSongpack;
    public string? urlArtist;
    public string? botPos;
    public string? localizeIntro;
    public int versionMain;
    public int versionTutorial;
    public int versionPack;
    public int versionArtist;
    public int limitRecentID;
    public int minSongStartForRecommend;
    public bool useLongRecommendList;
    public string? songLengthToDisplay;
    public bool forceMotif;
    public bool removeTile;
    public bool enable;

    /// <summary>The settings in force for the whole run.</summary>
    public static VDKConfig GetCurrentConfig() => ABTestManager.Instance.ABTestVDK;
}
