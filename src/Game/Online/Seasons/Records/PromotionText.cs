namespace Game.Online;

/// <summary>Ranks of the season that win the same, in words.</summary>
/// <param name="rank">The first of them; -1 for none.</param>
/// <param name="rewardIdx">The place among the bands, which chooses the chest.</param>
/// <param name="title">Names the ranks.</param>
/// <param name="content">A line for each reward.</param>
public readonly record struct PromotionText(int rank, int rewardIdx, string title, string content)
{
    public static readonly PromotionText None = new(-1, 0, "", "");
}
