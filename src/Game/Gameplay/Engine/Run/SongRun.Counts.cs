namespace Game.Gameplay.Engine;

// What the run has counted.
public sealed partial class SongRun
{
    public int Score { get; set; }

    /// <summary>1 to 3 are stars, 4 to 6 crowns.</summary>
    public int Stars { get; set; }

    /// <summary>All notes of the chart.</summary>
    public int TotalTiles { get; set; }

    public int TilesHit { get; set; }

    // By how well they were hit; the good ones include those that were only cool.
    public int Perfect { get; set; }
    public int Great { get; set; }
    public int Good { get; set; }

    /// <summary>Tiles that a shield played.</summary>
    public int Bad { get; set; }

    /// <summary>Faults that ended the run for a while.</summary>
    public int Misses { get; set; }

    /// <summary>The perfect hits in a row that still go on, and the most there were.</summary>
    public int PerfectStreak { get; set; }
    public int LongestPerfectStreak { get; set; }

    /// <summary>Fingers on the screen, added up at every press.</summary>
    public int Touches { get; set; }

    public float SecondsPlayed { get; set; }

    /// <summary>How often it was revived, or saved by a shield.</summary>
    public int Revives { get; set; }

    public int RevivesByVideo { get; set; }

    public int Coins { get; set; }
    public int Diamonds { get; set; }
    public int BonusTiles { get; set; }

    /// <summary>Tiles that lay over others and were left out.</summary>
    public int OverlappingTiles { get; set; }

    /// <summary>What features count by a name of their own.</summary>
    public Dictionary<string, int> Named { get; } = new(10);

    public List<int> Scores { get; } = [];
}
