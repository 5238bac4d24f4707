using Game.Core;
using Game.Online;
using Game.Profile;
using Game.Services;
using Game.Tests.Core;
using Game.Tests.Profile;

namespace Game.Tests.Online;

public sealed class SeasonRecordTests : ProfileTest
{
    private const string Season = """{"season":8,"duration":14,"season_rewards":[{"rank":1},{"rank":2},{"rank":3},{"rank":10,"avatar":["Epic_1","Rare_2","Epic_2"]},{"rank":50,"diamond":5},{"rank":100}]}""";

    private readonly Dictionary<string, string> answers = [];
    private readonly LocalServer server;

    public SeasonRecordTests()
    {
        server = new LocalServer(asked => (200, answers.GetValueOrDefault(asked.Split(' ')[0].Split('/')[^1], "no JSON")));
        OwnServer.Start = () => Task.FromResult(server.Address);
        OwnServer.Reset();
        APIRankingController.Start();
        _ = Player;
    }

    private static LocalRankBMData Record => APIRankingController.RankingData;

    public override void Dispose()
    {
        server.Dispose();
        OwnServer.Start = null;
        OwnServer.Reset();
        base.Dispose();
    }

    [Fact]
    public void The_history_keeps_the_ten_newest_seasons_in_order()
    {
        foreach (var season in (int[])[3, 4, 5, 7, 8, 9, 10, 11, 12])
        {
            Record.UpdateSeason(season);
            Record.UpdateRank(season * 10);
        }
        Record.ClaimReward(6, -1);
        Record.ClaimReward(7, 120);
        Record.UpdateSeason(13);
        Record.curRank.ShouldBe(0);
        Record.history.Count.ShouldBe(10);
        Record.UpdateRank(1);
        Record.history.Select(static entry => (entry.season, entry.rank, entry.claimed)).ShouldBe([(4, 40, false), (5, 50, false), (6, 0, true), (7, 120, true), .. Enumerable.Range(8, 5).Select(static season => (season, season * 10, false)), (13, 1, false)]);
        APIRankingController.GetLastRank().ShouldBe(120);
    }

    [Theory, InlineData(8, "crown,first"), InlineData(9, "")]
    public void What_a_season_gives_is_taken_once_and_its_frame_only_in_time(int current, string frame)
    {
        answers["getUserSeason"] = $$"""{"data":{"rank":1,"rank_frame":"crown,first","avatar":["Epic_1"],"diamond":3,"coin":20},"result_code":2,"final_rank":1,"season":7,"current_season":{{current}} }""";
        answers["setClaimed"] = """{"result_code":1}""";
        var (coins, diamonds, told) = (Player.Coin, Player.Ruby, 0);
        MessageBus.Instance.Subscribe(MessageBusType.GetUserSeasonReward, _ => told++);
        for (var i = 0; i < 2; i++) Ask();
        (Player.Coin - coins, Player.Ruby - diamonds, told).ShouldBe((20, 3, 1));
        (Record.curAvatarFrameType, Record.allAvatar!.Single()).ShouldBe((frame, "Epic_1"));
        (APIRankingController.Frame, APIRankingController.SubFrame).ShouldBe(frame.Length > 0 ? ("crown", "first") : ("", ""));

        void Ask()
        {
            var isOver = false;
            APIRankingController.Instance.GetUserSeason(7, _ => isOver = true);
            WaitFor(() => isOver);
            Stage.Frames(5);
        }
    }

    [Fact]
    public void A_season_brings_its_bands_and_an_answer_that_nobody_can_read_is_an_answer_too()
    {
        var controller = APIRankingController.Instance;
        ResultDataSession? answer = null;
        controller.FetchSeasonRanking(it => answer = it);
        WaitFor(() => answer != null);
        answer!.result_code.ShouldBe((int)ResultCode.Request_Error);

        answers["fetchSeason"] = $$"""{"result_code":1,"time_left":5000,"data":{{Season}} }""";
        Record.ClaimReward(6, 3);
        APIRankingController.SetFrame("crown,third");
        var left = Hear<int>(MessageBusType.GetSeasonData);
        controller.FetchSeasonRanking(null);
        WaitFor(() => left.Count > 0);
        left.ShouldBe([5000]);
        (APIRankingController.UserSeason, APIRankingController.Frame).ShouldBe((8, ""));
        controller.promotions.Select(static band => band.rank).ShouldBe([1, 11, 51]);
        controller.promotions[0].content.Split('\n').Length.ShouldBe(3);
        controller.promotions[^1].title.ShouldBe(Localization.Get("918", 50));
        ((int[])[0, 1, 10, 11, 150]).Select(rank => controller.GetPromotionData(rank).rank).ShouldBe([-1, 1, 1, 11, 51]);
    }
}
