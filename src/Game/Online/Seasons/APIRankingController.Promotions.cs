namespace Game.Online;

// The season's rewards in words, a band of ranks each.
public partial class APIRankingController
{
    /// <summary>The rows before it are those of the podium.</summary>
    private const int FirstBand = 3;

    private const int DaysOfWeek = 7;

    /// <summary>The ranks that share the best band.</summary>
    internal const int TopBand = 10;

    public void SetupPromotion()
    {
        if (seasonRewards.Count <= FirstBand) return;
        promotions.Clear();
        for (var i = FirstBand; i < seasonRewards.Count; i++)
        {
            var (row, before) = (seasonRewards[i], seasonRewards[i - 1].rank);
            var isLast = i == seasonRewards.Count - 1;
            var start = !isLast && row.rank <= TopBand ? 1 : before + 1;
            var title = isLast ? Localization.Get("918", before) : Localization.Get("913", start, row.rank);
            promotions.Add(new PromotionText(start, promotions.Count, title, string.Concat(RewardsOf(row).Select(static line => $"- {line}\n"))));
        }
    }

    /// <summary>The band that a rank belongs to.</summary>
    public PromotionText GetPromotionData(int rank)
    {
        if (rank == 0 || promotions.Count == 0) return PromotionText.None;
        return promotions[Math.Max(0, promotions.FindLastIndex(band => band.rank <= rank))];
    }

    private IEnumerable<string> RewardsOf(SeasonReward row)
    {
        if (row.rank_frame.Length > 0) yield return Localization.Get("914", SeasonDuration / DaysOfWeek);
        foreach (var tier in row.avatar.GroupBy(GetStorageAvatar)) yield return Localization.Get("915", Localization.Get("Season.Tier." + tier.Key), tier.Count());
        if (row.diamond > 0) yield return Localization.Get("917", row.diamond);
    }
}
