namespace Game.Config;

/// <summary>How hard a chart is. Note files of the older kind hold one chart for each.</summary>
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
