namespace Game.Social;

/// <summary>Keeps the rankings of the songs: friends and the world.</summary>
public partial class LevelRankingService : Singleton<LevelRankingService>
{
    public AllSongRanking infoAllSong = new();

    /// <summary>The player's own id among friends; empty while nobody is signed in.</summary>
    public string playerMeId = "";

    /// <summary>The current song's, once it was loaded.</summary>
    public SongRankingGlobal? globalLeaderboardWithMultiplier;
}
