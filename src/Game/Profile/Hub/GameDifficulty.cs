namespace Game.Profile;

/// <summary>How hard the next game is.</summary>
public enum GameDifficulty
{
    Easy = 0,
    Normal = 1,
    Hard = 2,
}
