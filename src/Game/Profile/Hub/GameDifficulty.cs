namespace Game.Profile;

public enum GameDifficulty
{
    Easy = 0,
    Normal = 1,
    Hard = 2,
}
