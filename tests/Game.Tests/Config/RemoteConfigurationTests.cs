using Game.Config;
using Game.Core;
using Stage.Storage;

namespace Game.Tests.Config;

public class RemoteConfigurationTests : ConfigTest
{
    [Fact]
    public void A_text_changes_the_keys_it_names_and_no_others()
    {
        var remote = JsonMapper.Read<GameConfigFirebase>("""
            {"artistLimit":9,"CoinForOnlie":[1],"nobody":{"knows":1},"valueContinue":[1],
             "defaultConfig":{"enable_haptic_tile":"HeavyImpact","maxReportBR":7}}
            """)!;

        (remote.artistLimit, remote.maxContinuePerGame, remote.coinPerTile).ShouldBe((9, 4, 0.5259289f));
        remote.coinForOnlie.ShouldBe([200, 100, 0, 0]);
        remote.valueContinue.ShouldBe([1]);
        (remote.defaultConfig.hapticTileType, remote.defaultConfig.maxReportBR, remote.defaultConfig.speedMoveText).ShouldBe((Stage.Device.HapticType.HeavyImpact, 7, -50));

        var copy = JsonMapper.Read<GameConfigFirebase>(JsonMapper.Write(remote))!;
        JsonMapper.Write(copy).ShouldBe(JsonMapper.Write(remote));
    }

    [Fact]
    public void Test_definitions_of_both_lists_count_while_the_first_has_any()
    {
        static List<AbtestVersionModel> Block(params string[] names) =>
            [new() { dataVersion = 1, data = [new()] }, new() { dataVersion = 2, data = [.. names.Select(name => new AbTestModel { abName = name })] }];

        new GameConfigFirebase { listAllAbtest = Block("a", "b", "c") }.GetListAllAbtest().ShouldBeEmpty();

        var both = new GameConfigFirebase { listAllAbtest_2019Jan2 = Block("a", "b"), listAllAbtest = Block("c", "d") };
        both.GetListAllAbtest().ConvertAll(test => test.abName).ShouldBe(["a", "b", "c", "d"]);
        both.GetListAllAbtest().Count.ShouldBe(4);
    }

    [Theory]
    [InlineData("7.2", true)]
    [InlineData("0.4", true)]
    [InlineData("0.5", false)]
    [InlineData("0.2", true)]
    [InlineData("beta", false)]
    public void A_version_chooses_a_value(string version, bool value)
    {
        var config = JsonMapper.Read<BoolConfigByVersion>("""{"configs":[{"version":5,"value":false},{"version":3,"value":true},{"version":10,"value":true}]}""")!;
        config.GetValueGreaterEqualTo(version).ShouldBe(value);
        config.GetValueGreaterEqualTo("9999").ShouldBe(value, "chosen once a run");
    }

    [Theory]
    [InlineData("enable,song_start:5", 4, false)]
    [InlineData("enable,song_start:5", 5, true)]
    [InlineData("1,me_result:0", 0, true)]
    [InlineData("enable,12", 50, false)]
    [InlineData("disable,0", 50, false)]
    public void A_tile_feature_waits_for_its_counter(string rule, int songs, bool isOn)
    {
        Preferences.SetInt("song_start_total", songs);
        new NewGameplayConfig { generalEnabled = true, bigTile = rule }.BigTile.IsEnable().ShouldBe(isOn);
        new NewGameplayConfig { generalEnabled = false, bigTile = rule }.BigTile.IsEnable().ShouldBeFalse();

        Preferences.SetText("GM_BigTile", "enable,song_start:0");
        new NewGameplayConfig { generalEnabled = true, bigTile = rule }.BigTile.IsEnable().ShouldBeTrue();
    }

    [Theory]
    [InlineData(null, true, 40)]
    [InlineData("", true, 40)]
    [InlineData("{broken", true, 40)]
    [InlineData("""{"enabled":false,"quantity":3}""", false, 3)]
    public void The_song_of_the_day_always_has_settings(string? text, bool enabled, int quantity)
    {
        Config.configsFrb!.sotd_config = text;
        (Config.configSOTD.enabled, Config.configSOTD.quantity).ShouldBe((enabled, quantity));
    }
}
