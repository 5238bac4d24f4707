namespace Server.Seasons;

/// <summary>What a season gives to the ranks after those of the prize before, down to <see cref="rank"/>.</summary>
/// <param name="rank_frame">A frame and a medal with a comma between them.</param>
internal sealed record Prize(int rank, string rank_frame, string[] avatar, int diamond, int coin);

/// <summary>The prizes of the seasons. Each season has other avatars than the one before.</summary>
internal static class SeasonPrizes
{
    private const int OfEachTier = 4;

    private static readonly string[] tiers = ["Common", "Rare", "Epic", "Legendary"];

    /// <summary>Everything that a player can win sooner or later.</summary>
    public static string[] Avatars { get; } = [.. tiers.SelectMany(static tier => Enumerable.Range(1, OfEachTier).Select(number => $"{tier}_{number}"))];

    public static Prize[] Of(int season) =>
    [
        new(1, "crown,first", [Avatar("Legendary", season), Avatar("Epic", season), Avatar("Rare", season)], 60, 3000),
        new(2, "crown,second", [Avatar("Epic", season), Avatar("Epic", season + 1), Avatar("Rare", season)], 45, 2200),
        new(3, "crown,third", [Avatar("Epic", season), Avatar("Rare", season)], 35, 1700),
        new(10, "laurel", [Avatar("Epic", season), Avatar("Rare", season)], 20, 1000),
        new(50, "wave", [Avatar("Rare", season)], 10, 500),
        new(100, "spark", [Avatar("Common", season)], 5, 250),
    ];

    /// <summary>The last prize is for everybody else, too, and for those whose rank is not known.</summary>
    public static Prize For(int season, int rank) => (rank > 0 ? Array.Find(Of(season), prize => rank <= prize.rank) : null) ?? Of(season)[^1];

    private static string Avatar(string tier, int season) => $"{tier}_{season % OfEachTier + 1}";
}
