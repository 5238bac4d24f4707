using System.Numerics;
using Game.Kit;
using Stage.Ui;

namespace Game.Social;

/// <summary>The player between the two friends next to them, over all songs. A tap leads to the whole ranking.</summary>
public sealed class LeaderboardProfileUGUI : Part
{
    private const int Shown = 3;

    private readonly RankRow[] listItem = new RankRow[Shown];
    private Row prompt = null!;

    protected internal override Vector2 NaturalSize => new(1000, 200);

    protected internal override void Lay()
    {
        Box.BecomeStack(Space.BetweenRows);
        Box.AddPart<Section>().Show("Profile.Friends", OpenRanking);
        for (var i = 0; i < Shown; i++) listItem[i] = Box.AddPart<RankRow>().OnClick(OpenRanking);
        prompt = Box.AddPart<Row>("Prompt");
    }

    /// <summary>The best first: the player with the one before and the one after, or the first or last three.</summary>
    /// <param name="own">The player's index.</param>
    /// <returns>The indexes to show.</returns>
    public static Range GetListUserAroundMe(int count, int own)
    {
        if (own < 0 || own >= count) return 0..0;
        var first = Math.Clamp(own - 1, 0, Math.Max(0, count - Shown));
        return first..Math.Min(first + Shown, count);
    }

    public void SetActive()
    {
        var service = LevelRankingService.Instance;
        var friends = service.IsSyncFinish() ? service.infoAllSong.GetDescFriendList() : [];
        var shown = friends.Count > 1 ? GetListUserAroundMe(friends.Count, friends.FindIndex(static row => row.id == RankingRows.OwnId)) : 0..0;
        var (first, count) = shown.GetOffsetAndLength(friends.Count);
        for (var i = 0; i < Shown; i++)
        {
            listItem[i].Node.IsOn = i < count;
            if (i < count) listItem[i].Show(friends[first + i], first + i + 1);
        }
        prompt.Node.IsOn = count == 0;
        if (count > 0) return;
        if (service.IsFailSyncData) prompt.Show("Kit.NoConnection", "globe", second: "Loading.Retry").OnClick(static () => LevelRankingService.Instance.SyncNewFromServer());
        else prompt.Show("Friends.Add", "users", second: "Friends.None.Advice").OnClick(FriendFinder.Open);
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.FinishSyncLevelRanking, OnSync);
        this.Hear(MessageBusType.FailSyncLevelRanking, OnSync);
        SetActive();
    }

    private void OnSync(Message message) => SetActive();

    private static void OpenRanking()
    {
        Analytics.AnalyticsHelper.Instance.LogOpenLeaderBoardClick("profile");
        UGUI_Leaderboard.OpenFriends();
    }
}
