namespace Game.Social;

/// <summary>By what players are ranked over all songs. Preferences hold the numbers.</summary>
public enum LeaderboardSortCriteria
{
    StarCount,
    CrownCount,
    HighestScore,
    UniqueSongCount,
}
