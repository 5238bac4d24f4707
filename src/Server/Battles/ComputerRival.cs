namespace Server.Battles;

/// <summary>Plays the tiles of a song like a person of some strength: hits them better or worse, and misses one in the end.</summary>
/// <param name="strength">From 0, a beginner, to 1.</param>
internal sealed class ComputerRival(BattleSong song, double strength, Random luck)
{
    private const int Perfect = 5, Good = 3, FeverAfter = 20;

    /// <summary>Nobody loses on the very first tiles.</summary>
    private const int SafeTiles = 8;

    private int tile, streak;

    public int Score { get; private set; }

    public bool IsLost { get; private set; }

    /// <summary>Plays on until that many seconds after the start of the song.</summary>
    public void PlayUntil(double seconds)
    {
        for (; !IsLost && song.TimeOf(tile) <= seconds; tile++)
        {
            IsLost = tile >= SafeTiles && luck.NextDouble() < ChanceOfMiss;
            if (IsLost) return;
            var isPerfect = luck.NextDouble() < 0.35 + 0.6 * strength;
            streak = isPerfect ? streak + 1 : 0;
            Score += (isPerfect ? Perfect : Good) * (streak >= FeverAfter ? 2 : 1);
        }
    }

    /// <summary>Somebody of middling strength sees the end of a middling song about every second time. Each loop is harder.</summary>
    private double ChanceOfMiss => (1 + tile / song.Tiles) * Math.Pow(2, (song.Level - 10 * strength) / 3) * 0.7 / song.Tiles;
}
