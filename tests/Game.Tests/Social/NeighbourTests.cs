using Game.Social;

namespace Game.Tests.Social;

/// <summary>Who stands beside the player where only three have a place.</summary>
public sealed class NeighbourTests
{
    [Theory]
    [InlineData(5, 4, "5 4 3", 3), InlineData(5, 0, "1 2 3", 1), InlineData(5, 2, "3 4 2", 2), InlineData(1, 0, "1 2 3", 1), InlineData(2, 1, "1 2 3", 2)]
    public void A_shared_picture_has_three_places(int count, int own, string ranks, int indexMe)
    {
        var shared = ShareDataRepones.Around(TYPESCENESHARE.friendLeaderboard, count, own, static i => new RawDataUserShare { rank = i + 1 })!;
        string.Join(' ', shared.rawDataUser.Select(static row => row.rank)).ShouldBe(ranks);
        (shared.indexMe, shared.myRank, shared.rawDataUser.Single(static row => row.me).rank).ShouldBe((indexMe, own + 1, own + 1));
    }

    [Fact]
    public void Nobody_shares_a_ranking_that_they_are_not_in() =>
        ShareDataRepones.Around(TYPESCENESHARE.friendLeaderboard, 3, -1, static i => new RawDataUserShare { rank = i + 1 }).ShouldBeNull();

    [Theory, InlineData(10, 9, "7..10"), InlineData(5, 0, "0..3"), InlineData(4, 1, "0..3"), InlineData(4, 2, "1..4"), InlineData(2, 1, "0..2"), InlineData(3, -1, "0..0")]
    public void The_card_of_friends_shows_those_next_to_the_player(int count, int own, string shown) => LeaderboardProfileUGUI.GetListUserAroundMe(count, own).ToString().ShouldBe(shown);
}
