namespace Game.Social;

/// <summary>What a player shows to others. The share service knows the names.</summary>
public enum TYPESCENESHARE
{
    normalResultScore = 0,
    friendLeaderboard = 1,
    globalLeaderboard = 2,
    friendSongLeaderboard = 3,
    globalSongLeaderboard = 4,
    multiplayerResult = 5,
    rankUp = 6,
    challengeResult = 7,
}
