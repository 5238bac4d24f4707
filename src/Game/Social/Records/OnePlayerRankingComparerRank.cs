namespace Game.Social;

/// <summary>Who is ahead among friends: by crowns, level and stars.</summary>
public sealed class OnePlayerRankingComparerRank : IComparer<OnePlayerRankingData>
{
    public static OnePlayerRankingComparerRank Instance { get; } = new();

    public int GetSum(OnePlayerRankingData row) => row.totalCrown * 10000 + row.level * 100 + row.totalStar;

    public int Compare(OnePlayerRankingData? one, OnePlayerRankingData? other) =>
        one == null || other == null ? (one == null).CompareTo(other == null) : GetSum(other).CompareTo(GetSum(one));
}
