using Game.Config;
using Game.Kit;
using Game.Online;
using Game.Profile;
using Game.Services;
using Game.Social;
using Game.Tests.Core;
using Game.Tests.Profile;
using Server;
using Stage.Ui;

namespace Game.Tests.Online;

/// <summary>A player of some days, with tournaments switched on, at the server that the game brings.</summary>
public sealed class TournamentTests : ProfileTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("chordara-tournament").FullName;
    private GameServer? server;

    public TournamentTests()
    {
        ABTestManager.DeveloperFeatures = Config.configs!.ENABLE_FACEBOOK = true;
        OwnServer.Start = async () => (server = await GameServer.StartAsync(new ServerOptions(folder, IsQuiet: true))).Address;
        OwnServer.Reset();
        (Player.userFirstPlayDate, Player.appsflyer_id) = (DateText.Write(Noon.AddDays(-3)), "install");
        (TournamentState.tournamentStatus, TournamentState.ranks) = (-1, []);
        PlayerSignIn.Start();
        APIRankingController.Start();
    }

    public override void Dispose()
    {
        ABTestManager.DeveloperFeatures = false;
        FacebookManager.Instance.FBLogout();
        OwnServer.Start = null;
        OwnServer.Reset();
        if (server is { } running) Task.Run(async () => await running.DisposeAsync()).Wait(TestContext.Current.CancellationToken);
        Directory.Delete(folder, true);
        base.Dispose();
    }

    [Fact]
    public void Stars_fill_chests_that_open_together_and_what_a_tournament_leaves_is_paid_when_the_next_begins()
    {
        var isIn = false;
        PlayerSignIn.Meet(_ => Tournaments.Enter(() => isIn = true));
        WaitFor(() => isIn);
        TournamentState.ranks.ShouldContain(static entry => entry.appsflyer_id == "install");
        Player.tournament_id.ShouldNotBeNullOrEmpty();
        Tournaments.personalRewards.Select(static it => it.totalStar).ShouldBe([6, 15, 30]);

        Player.crownsTournament = 16;
        Tournaments.ClaimMilestones(2).ShouldBeEmpty();
        var shields = Player.Inventory.boostShield;
        Tournaments.ClaimMilestones(1).Length.ShouldBe(2);
        (Player.Inventory.boostShield - shields, Player.claimedPersonalReward, Tournaments.HasClaimable).ShouldBe((3, 2, false));
        Tournaments.ClaimMilestones(1).ShouldBeEmpty();

        Player.crownsTournament = 31;
        Tournaments.Take(new TournamentResponseData { tournament_id = "another", status = 2 });
        (Player.Inventory.boostShield - shields, Player.crownsTournament, Player.claimedPersonalReward).ShouldBe((6, 0, 0));
    }

    [Fact]
    public void A_reward_whose_answer_was_lost_comes_with_the_next_one_and_only_once()
    {
        string[] answers = ["<html>", """{"result_code":1}""", """{"result_code":1,"rawdata":"{\"rank\":3,\"reward\":[{\"type\":4,\"quantity\":3}]}"}"""];
        var (asked, answered) = (0, 0);
        using var server = new LocalServer(_ => (200, answers[Math.Min(asked++, answers.Length - 1)]));
        APIRankingController.Instance.Initialize("", server.Address, "");
        Tournaments.Take(new TournamentResponseData { tournament_id = "old", status = 3, next_tournament_id = "next" });
        var shields = Player.Inventory.boostShield;
        for (var i = 0; i < 2; i++) Claim();
        (Player.Inventory.boostShield, Player.tournament_id).ShouldBe((shields, "old"));
        Tournaments.Claim(null, null);
        Claim();
        (Player.Inventory.boostShield, Player.tournament_id).ShouldBe((shields + 3, "next"));

        void Claim()
        {
            var before = answered;
            Tournaments.Claim(_ => answered++, () => answered++);
            WaitFor(() => answered > before);
        }
    }

    [Fact]
    public void A_server_that_fails_after_the_end_is_asked_for_the_next_tournament_once()
    {
        using var failing = new LocalServer(static _ => (500, ""));
        APIRankingController.Instance.Initialize("", failing.Address, "");
        Tournaments.Take(new TournamentResponseData
        {
            tournament_id = "old", start_time = DateText.Write(Noon.AddDays(-7)), end_time = DateText.Write(Noon.AddDays(-1)), status = 3,
            next_tournament_id = "next", next_tournament_date = DateText.Write(Noon.AddHours(-1)),
        });
        Stage.Scene.Add("Page").AddBox("Card").AddPart<HomeTournamentItem>();
        WaitFor(() => failing.Asked.Any(static asked => asked.Contains("checkTournament")));
        for (var i = 0; i < 100; i++)
        {
            Thread.Sleep(5);
            Stage.Frames();
        }
        failing.Asked.Count(static asked => asked.Contains("checkTournament")).ShouldBe(1);
    }
}
