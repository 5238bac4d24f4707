/*
 * Turns a season's result into a list of reward pieces and shows them; nothing is granted here.
 * The result comes in through OnSet, handed on by the popup that announces the season's end, and
 * PiecesOf makes one piece for each thing won.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Online;

/// <summary>Shows everything that a season has given to the player. It is theirs already.</summary>
public sealed class BattleRankingRewardPopup : SVView
{
    private Kit.Rewards rewards = null!;

    /// <summary>
    /// Data of another type, or a result without a reward, leaves the popup as it was built.
    /// </summary>
    public override void OnSet(object? data)
    {
        if (data is not ResultDataUserSeason { data: { } reward } result) return;
        // The button closes through OnKeyBack too, so both ways out log the same event. The rank
        // passed on is the player's own, as reward.rank is just the last rank of its band.
        rewards.Show("Season.Rewards", Words.Of("922", result.season), [.. PiecesOf(reward, result.final_rank)], OnKeyBack);
    }

    public override void OnKeyBack()
    {
        OnClose();
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.BATTLERANKING_SEASON_ENDED_REWARD_CLAIM);
    }

    internal static IEnumerable<RewardPiece> PiecesOf(SeasonReward reward, int rank)
    {
        if (reward.coin > 0) yield return new RewardPiece("items/coin", Words.Plain($"+{reward.coin:N0}"), "946");
        if (reward.diamond > 0) yield return new RewardPiece("items/diamond", Words.Plain($"+{reward.diamond:N0}"), "943");
        // "a,b" gives frame a with b as its mark, and "a" gives a frame without one. An empty text
        // splits into one empty part, which fails the pattern, so no piece is made.
        if (reward.rank_frame.Split(',') is [{ Length: > 0 } frame, .. var medals])
            yield return new RewardPiece(APIRankingController.GetUrlFrame(frame), Words.Of("Season.Rank", rank), "944", Mark: medals is [{ Length: > 0 } medal, ..] ? APIRankingController.GetUrlFrame(medal) : null);
        foreach (var id in reward.avatar)
        {
            if (id.Length > 0) yield return new RewardPiece(APIRankingController.GetUrlAvatar(id), TierOf(id), "945", IsPicture: true);
        }
    }

    /// <summary>What a tier of avatars is called.</summary>
    internal static Words TierOf(string id) => APIRankingController.GetStorageAvatar(id) is { Length: > 0 } tier ? "Season.Tier." + tier : "945";

    [Template(InfoPrefabs.path + nameof(Scenes.BattleRankingRewardPopup))]
    private static void Build(Node node) => node.Add<BattleRankingRewardPopup>(popup => popup.rewards = Kit.Rewards.Build(node));
}
