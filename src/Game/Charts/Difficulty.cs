namespace Game.Charts;

public enum Difficulty
{
    SuperEasy = 0,
    Easy = 1,
    Normal = 2,
    Advanced = 3,
    SuperHard = 4,
    /// <summary>How many there are.</summary>
    NUM_TYPE = 5,
}
