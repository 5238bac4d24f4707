using Game.Config;
using Stage.Storage;

namespace Game.Tests.Config;

public class AbTestTests : ConfigTest
{
    private static void Define(params AbTestModel[] tests) =>
        Config.configsFrb!.listAllAbtest_2019Jan2 = [new AbtestVersionModel { dataVersion = 2, data = [.. tests] }];

    private static AbTestModel Test(ABName name, string state, int share = 100, string applyFor = "all") =>
        new() { abName = name.ToString(), state = state, percentUserAb = share, applyFor = applyFor, percentOps = [0, 101], listData = ["first", "second"] };

    [Theory]
    [InlineData(49, 0, 50, 30, 20)]
    [InlineData(50, 1, 50, 30, 20)]
    [InlineData(80, 2, 50, 30, 20)]
    [InlineData(0, 1, 0, 30)]
    [InlineData(0, 1, 0, 101, 101)]
    [InlineData(0, 0)]
    public void Weights_share_out_the_players(int drawn, int option, params int[] weights) => WeightedDraw.Index(weights, drawn).ShouldBe(option);

    [Fact]
    public void A_drawn_player_keeps_option_and_data_while_the_test_runs()
    {
        Define(Test(ABName.AB_CADRIX, "RUN"));
        AbtestController.Instance.RunAbSystem(true);
        AbtestController.Instance.GetDataOptionAb(ABName.AB_CADRIX).ShouldBe("second");

        NextRun();
        var changed = Test(ABName.AB_CADRIX, "RUN");
        changed.listData = ["new", "new"];
        Define(changed, Test(ABName.AB_DEEP_LINK, "RUN"));
        AbtestController.Instance.RunAbSystem(true);
        AbtestController.Instance.GetDataOptionAb(ABName.AB_CADRIX).ShouldBe("second");
        AbtestController.Instance.GetOptionAb(ABName.AB_DEEP_LINK).ShouldBe(-1);

        NextRun();
        Define(Test(ABName.AB_CADRIX, "STOP"));
        AbtestController.Instance.RunAbSystem(true);
        AbtestController.Instance.GetOptionAb(ABName.AB_CADRIX).ShouldBe(-1);
        Preferences.GetText("MODEL_ABTEST").ShouldContain("\"abName\":\"AB_CADRIX\"");
    }

    [Fact]
    public void Focus_tests_need_no_draw_and_those_for_new_players_stay_with_them()
    {
        Define(Test(ABName.AB_ONBOARDING, "FOCUS"), new AbTestModel { abName = "NO_SUCH_TEST" });
        AbtestController.Instance.RunAbSystem(false);
        ABTestManager.Instance.IsOnboardingEnabled.ShouldBeTrue();
        AbtestController.Instance.listAllAbtestModel.Count.ShouldBe(1);

        // Published after the first run: too late for this player, unless an earlier one had applied.
        NextRun();
        Define(Test(ABName.AB_KID_MODE, "FOCUS", applyFor: "newuser"));
        AbtestController.Instance.RunAbSystem(false);
        ABTestManager.Instance.IsABTestKidMode.ShouldBeFalse();

        NextRun();
        Preferences.SetInt("NEWUSERFOCUS", 1);
        Define(Test(ABName.AB_KID_MODE, "FOCUS", applyFor: "newuser"));
        AbtestController.Instance.RunAbSystem(false);
        ABTestManager.Instance.IsABTestKidMode.ShouldBeTrue();
        ABTestManager.Instance.IsInKidMode.ShouldBeFalse();
        Preferences.SetInt("PREF_KID_MODE", 1);
        ABTestManager.Instance.IsInKidMode.ShouldBeTrue();
    }

    [Fact]
    public void Three_tests_make_one_feature_set()
    {
        var outside = ABTestManager.Instance.ABTestNextEvolution;
        (outside.isUsingBooster, outside.isUsingMission, outside.isUsingMultiplier).ShouldBe((true, true, false));
        outside.shardClaimPerRank.ShouldBe([4, 3, 2, 1]);

        ABTestManager.Reset();
        Enter(ABName.AB_NEXT_EVOLUTION_2, """{"isUsingMultiplier":true,"isUsingMission":true}""");
        Enter(ABName.AB_NEXT_EVOLUTION_SONGSHARD_REVAMP, "broken");
        var inside = ABTestManager.Instance.ABTestNextEvolution;
        (inside.isUsingMultiplier, inside.isUsingMission, inside.isUsingSongShard).ShouldBe((true, true, false));
        ABTestManager.Instance.ABTestNextEvolution.ShouldBeSameAs(inside);
    }

    [Theory]
    [InlineData("Ab_removelevel;7;https://host/list", true, SuggestionOption.Ab_removelevel, 7, "https://host/list")]
    [InlineData("Ab_removecomplete;many", true, SuggestionOption.Ab_removecomplete, 0, "")]
    [InlineData("other;12;a;b", true, SuggestionOption.Ab_levelpopup, 12, "")]
    [InlineData("Ab_levelpopup", false, SuggestionOption.Ab_levelpopup, 0, "")]
    public void The_suggestion_test_is_written_as_text(string data, bool isIn, SuggestionOption option, int count, string url)
    {
        Enter(ABName.AB_SONG_SUGGESTION, data);
        var found = Config.SongSuggestionOption;
        (found.isInAbtest, found.optionSuggest, found.numberSongSuggest, found.urlSongList).ShouldBe((isIn, option, count, url));
    }

    private static void NextRun()
    {
        AbtestController.Reset();
        ABTestManager.Reset();
        Config.configsFrb = new GameConfigFirebase();
    }
}
