namespace Server.Tournaments;

/// <summary>What tournaments give: to the first places, and to everybody who wins enough stars.</summary>
internal static class TournamentPrizes
{
    private const int Checkpoint = 3, Shield = 4, Multiplier = 2, EndlessShield = 7;

    /// <summary>The last rank of each, and what it brings.</summary>
    public static (int Rank, Piece[] Reward)[] OfRanks { get; } =
    [
        (1, [new(EndlessShield, 2), new(Multiplier, 5), new(Checkpoint, 5)]),
        (2, [new(EndlessShield, 1), new(Multiplier, 4), new(Checkpoint, 3)]),
        (3, [new(Multiplier, 3), new(Shield, 3), new(Checkpoint, 2)]),
        (10, [new(Multiplier, 2), new(Shield, 2)]),
        (20, [new(Shield, 2)]),
    ];

    public static (int Stars, Piece[] Reward)[] OfStars { get; } = [(6, [new(Shield, 1)]), (15, [new(Shield, 2), new(Checkpoint, 1)]), (30, [new(Multiplier, 2), new(Shield, 3)])];

    /// <param name="index">From 0.</param>
    public static Piece[]? For(int index) => Array.Find(OfRanks, prize => prize.Rank > index).Reward;
}
