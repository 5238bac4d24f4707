using Game.Online;

namespace Game.Tests.Online;

public sealed class SeasonBoardTests
{
    [Theory]
    [InlineData(100, "1 2 11 101")]
    [InlineData(99, "1 2 11")]
    [InlineData(11, "1 2")]
    [InlineData(0, "1")]
    public void Headings_stand_before_those_who_win_the_same(int players, string headings)
    {
        PromotionText[] bands = [.. new[] { 1, 2, 11, 101 }.Select(static (rank, i) => new PromotionText(rank, i, rank.ToString(), ""))];
        var rows = ModeMenuController.RowsOf([.. Enumerable.Range(1, players).Select(static i => new UserRankingModel { facebook_id = "player " + i })], bands);
        rows.Where(static row => row.typeItem == ERankBMItem.Promotion).Select(static row => row.id).ShouldBe(headings.Split(' '));
        rows.Where(static row => row.typeItem == ERankBMItem.RankItem).Select(static row => row.rank).ShouldBe(Enumerable.Range(1, players));
        for (var i = 1; i < rows.Count - 1; i++)
            if (rows[i].typeItem == ERankBMItem.Promotion) rows[i + 1].rank.ToString().ShouldBe(rows[i].id);
    }
}
