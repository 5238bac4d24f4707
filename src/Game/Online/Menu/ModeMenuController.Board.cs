using Game.Config;
using Game.Kit;
using Game.Social;
using Stage.Frame;

namespace Game.Online;

// Players of one test see the best hundred of the season in the menu itself.
public sealed partial class ModeMenuController
{
    private const float TIMER_RELOAD = 60;
    private const int WholeList = 100;

    private double topAskedAt = -TIMER_RELOAD;

    /// <summary>The menu only leads to the ranking, which has a screen of its own.</summary>
    private static bool abtestNewUI => !BattleRankingSwitch.IsOn || AbtestController.Instance.GetOptionAb(ABName.AB_BATTLE_RANKING_NEWUI) >= 0;

    /// <summary>The players with a heading before each group that wins the same.</summary>
    internal static List<RankingBattleModeModel> RowsOf(IReadOnlyList<UserRankingModel> top, IReadOnlyList<PromotionText> promotions)
    {
        var rows = new List<RankingBattleModeModel>(top.Count + promotions.Count);
        var next = 0;
        if (promotions.Count > 0) AddHeading();
        for (var i = 0; i < top.Count; i++)
        {
            if (next < promotions.Count && promotions[next].rank == i + 1 && i + 1 != top.Count) AddHeading();
            rows.Add(RankingBattleModeModel.Of(top[i], i + 1));
        }
        // What those win who are not on the list.
        if (top.Count == WholeList && next < promotions.Count) AddHeading();
        return rows;

        void AddHeading()
        {
            var band = promotions[next++];
            rows.Add(new RankingBattleModeModel { typeItem = ERankBMItem.Promotion, id = band.title, name = band.content });
        }
    }

    /// <summary>Not more often than once a minute.</summary>
    private void AskForTop()
    {
        if (abtestNewUI || Time.RealNow - topAskedAt < TIMER_RELOAD) return;
        topAskedAt = Time.RealNow;
        Ranking.GetTop100(null);
    }

    private void OnGetTop100(Message message)
    {
        if (abtestNewUI || Ranking.listTopUser is not { } top) return;
        foreach (var row in leaderboardObj.Node.Children.ToArray()) row.Destroy();
        foreach (var row in RowsOf(top, Ranking.promotions))
        {
            if (row.typeItem == ERankBMItem.Promotion) leaderboardObj.AddPart<Section>().Show(Words.Plain(row.id));
            else leaderboardObj.AddPart<RankRow>().SetData(row, row.id == RankingRows.OwnId);
        }
    }
}
