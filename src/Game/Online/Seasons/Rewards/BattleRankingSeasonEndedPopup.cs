using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Online;

/// <summary>Tells how a season has ended for the player, with the gift that it brings.</summary>
public sealed class BattleRankingSeasonEndedPopup : SVView
{
    /// <summary>From the best to the least.</summary>
    private static readonly string[] gifts = ["items/gift-gold", "items/gift", "items/gift-blue", "items/gift-mint"];

    private Reward reward = null!;
    private ResultDataUserSeason? ended;

    public override void OnSet(object? data)
    {
        if (data is not ResultDataUserSeason result) return;
        ended = result;
        reward.Show(GiftFor(result.final_rank), 0, Words.Of("909", result.season), BtnOpen_Click, "Season.Open").Say(Words.Of("Season.FinalRank", result.final_rank));
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.BATTLERANKING_SEASON_ENDED_POPUP_SHOW,
            ["season_no", result.season, "user_rank", result.data?.rank ?? 0]);
    }

    /// <summary>The gift is the player's already; what is in it comes to light one way or the other.</summary>
    public override void OnKeyBack() => BtnOpen_Click();

    internal static string GiftFor(int rank)
    {
        if (rank <= APIRankingController.TopBand) return gifts[0];
        var table = APIRankingController.Instance.seasonRewards;
        // The last row of the table has the last gift.
        var row = table.FindLastIndex(row => row.rank < rank);
        return gifts[Math.Clamp(gifts.Length - (table.Count - 1 - row), 0, gifts.Length - 1)];
    }

    private void BtnOpen_Click()
    {
        // A second key while it closes opens nothing again.
        if (ended is not { } result) return;
        ended = null;
        OnClose();
        SceneManager.Instance.OpenPopup(Scenes.BattleRankingRewardPopup, result);
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.BATTLERANKING_SEASON_ENDED_REWARD_OPEN);
    }

    [Template(InfoPrefabs.path + nameof(Scenes.BattleRankingSeasonEndedPopup))]
    private static void Build(Node node) => node.Add<BattleRankingSeasonEndedPopup>(popup => popup.reward = Reward.Build(node));
}
