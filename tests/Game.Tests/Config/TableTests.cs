using Game.Config;
using Game.Profile;

namespace Game.Tests.Config;

public class TableTests : ConfigTest
{
    [TableRow]
    public class Row
    {
        public int first;
        [Empty(6969)] public int second;
        public float third;
        public bool flag;
        public string text = "default";
        [NotColumn] public int own = 7;
    }

    public class Table : GConfigDataTable<Row>
    {
        protected override void OnDataLoaded() => RebuildIndexField<int>("first");
    }

    [Theory]
    [InlineData("5\t\t7\t1\ta b ", 5, 6969, 7f, true, "a b ")]
    [InlineData("1,000\t12.0\t-0.25\t TRUE \t\"q\"\tmore\tcells", 1000, 12, -0.25f, true, "\"q\"")]
    [InlineData("3", 3, 6969, 0f, false, "")]
    [InlineData("   ", 0, 6969, 0f, false, "")]
    public void A_line_becomes_a_record(string line, int first, int second, float third, bool flag, string text)
    {
        var table = new Table();
        table.AppendConfigFromData("any header\r\n\r\n  // a remark\r\n" + line).ShouldBeTrue();

        var row = table.records.ShouldHaveSingleItem();
        (row.first, row.second, row.third, row.flag, row.text, row.own).ShouldBe((first, second, third, flag, text, 7));
    }

    [Theory]
    [InlineData("12.5")]
    [InlineData("1e3")]
    [InlineData("x")]
    [InlineData("1\t2\t3\tyes")]
    public void One_bad_cell_refuses_the_text_and_keeps_the_table(string line)
    {
        var table = new Table();
        table.AppendConfigFromData("header\n8").ShouldBeTrue();

        table.AppendConfigFromData("header\n9\n" + line).ShouldBeFalse();

        table.ShouldHaveSingleItem().first.ShouldBe(8);
        table.FindRecordByIndex("first", 8).ShouldNotBeNull();
    }

    [Fact]
    public void Records_that_share_a_key_are_found_in_table_order()
    {
        var table = new Table();
        table.AppendConfigFromData("header\n1\t10\n2\t20\n1\t30").ShouldBeTrue();

        table.FindRecordByIndex("first", 1)!.second.ShouldBe(10);
        table.FindRecordsByIndex("first", 1)!.ConvertAll(row => row.second).ShouldBe([10, 30]);
        table.FindRecordByIndex("first", 3).ShouldBeNull();

        table.DeleteRecordByIndex("first", 1);
        table.FindRecordByIndex("first", 1).ShouldBeNull();
        table.count.ShouldBe(3);
    }

    [Fact]
    public void Daily_and_level_rewards()
    {
        var daily = new ConfigDailyReward();
        daily.AppendConfigFromData("day\tcoin\tdiamond\tsong\thighlight\n1\t0\n2\t50\n3\t99\n4\t100").ShouldBeTrue();
        daily.records.ConvertAll(row => row.isCoin).ShouldBe([false, true, true, false]);
        daily.GetDailyRewardWithDay(4)!.isBigCoin.ShouldBeTrue();

        var levels = new ConfigLevelReward();
        levels.AppendConfigFromData("level\tdiamond\n2\t1\n5\t1\n10\t1").ShouldBeTrue();
        levels.GetTotalRByLevel(7).ShouldBe(2);
        levels.GetTotalRByLevel(1).ShouldBe(0);

        Config.configsFrb!.cacheLevelItemRewardShow = 1;
        var profile = Game.Profile.PlayerDataService.Instance.GetPlayerData();
        profile.level_reward_claimed = [];
        levels.GetIndexBycacheLevelItemRewardShow(12).ShouldBe(0);
        profile.level_reward_claimed = [2, 5, 10];
        levels.GetIndexBycacheLevelItemRewardShow(12).ShouldBe(2);
        profile.level_reward_claimed = null;
    }

    [Fact]
    public void Cosmetics_split_into_tile_sets_and_themes_and_the_tests_rewards_are_free()
    {
        var shop = new ConfigCosmeticsShop();
        shop.GetTileById(101)!.urlData.ShouldBe("default");
        shop.GetTileById(201).ShouldBeNull();
        Enter(ABName.AB_COSMETIC_SHOP, """{"enable":false,"idRewardTile":305,"idRewardTheme":999}""");

        shop.AppendConfigFromData("header\n305\t0\tGlass\t1\t\t\tglass\tad\t2\n7\t2\tNight\t2\t\t\tnight\tad\t2").ShouldBeTrue();

        shop.TileSets.ShouldHaveSingleItem().currencyType.ShouldBe("free");
        shop.Themes.ShouldHaveSingleItem().id.ShouldBe(7);
        ABTestManager.Instance.EnableCosmeticShop.ShouldBeTrue();
    }
}
