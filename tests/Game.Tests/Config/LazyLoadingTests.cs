using Game.Config;
using Game.Core;
using Stage.Storage;

namespace Game.Tests.Config;

public sealed class LazyLoadingTests : ConfigTest
{
    private readonly TestStage stage = new();
    private readonly string host = Directory.CreateTempSubdirectory("host-").FullName;

    private static LazyConfigLoader Loader => LazyConfigLoader.Instance;

    public override void Dispose()
    {
        LazyConfigLoader.Reset();
        ContentDelivery.Host = "";
        stage.Dispose();
        Directory.Delete(host, true);
        foreach (var file in Directory.GetFiles(AppFolders.Data)) File.Delete(file);
        base.Dispose();
    }

    [Fact]
    public void Without_a_host_both_modes_play_on_what_ships()
    {
        Load(Loader.SwitchToNormalMode);
        Config.configSongData!.GetSongDataItemById(1).ShouldNotBeNull();
        Config.configSongPack!.records.ShouldContain(pack => pack.ChildSongItems!.Count > 0);
        Config.ConfigOnlineSong!.count.ShouldBe(Config.configSongData.count);
        var all = Config.configSongData.count;

        Load(Loader.SwitchToKidMode);
        Config.configSongData!.count.ShouldBeInRange(1, all);
        Config.configKidModeAvatar!.GetAvatars().ShouldNotBeEmpty();

        Load(Loader.LazyDownloadAndParseConfigData);
        Config.config_daily_reward!.count.ShouldBe(28);
        Config.configUserLevel!.GetConfigUserByLevel(2).ShouldNotBeNull();
        Config.configArtistDiscovery!.GetSortedArtist().ShouldNotBeEmpty();
        Config.ConfigGenreSong.ShouldNotBeNull();
    }

    [Fact]
    public void A_published_list_is_taken_and_cached_and_a_broken_one_gives_way_to_the_shipped()
    {
        Publish("list.txt", "header\n77\tPublished");
        Load(Loader.SwitchToNormalMode);
        Config.configSongData!.GetAllIdSongs().ShouldBe(["77"]);
        FileUtilities.IsFileExist("list_1").ShouldBeTrue();

        File.Delete(Path.Combine(host, "list.txt"));
        Load(Loader.SwitchToNormalMode);
        Config.configSongData!.GetAllIdSongs().ShouldBe(["77"], "from the cache");

        Publish("empty.txt", "header");
        Load(Loader.SwitchToNormalMode);
        Config.configSongData!.GetSongDataItemById(1).ShouldNotBeNull();
    }

    [Fact]
    public void A_damaged_copy_of_a_list_is_fetched_anew_at_the_next_start()
    {
        Publish("list.txt", "header\n77\tPublished");
        Load(Loader.SwitchToNormalMode);
        FileUtilities.SaveFile("noise"u8.ToArray(), "list_1");

        Load(Loader.SwitchToNormalMode);
        Config.configSongData!.GetSongDataItemById(1).ShouldNotBeNull();
        Load(Loader.SwitchToNormalMode);
        Config.configSongData!.GetAllIdSongs().ShouldBe(["77"]);
    }

    [Fact]
    public void A_table_that_cannot_be_fetched_or_read_leaves_the_old_one_and_ends_the_load()
    {
        Config.configs!.ConfigDailyReward_Link = "file://" + Path.Combine(host, "rewards.txt");
        Config.versionsData = new GameVersionModel { ConfigDailyReward_version = 2 };
        File.WriteAllText(Path.Combine(host, "rewards.txt"), "day\tcoin\n1\tnot a number");

        Load(Loader.LazyDownloadAndParseConfigData);
        Config.config_daily_reward!.count.ShouldBe(28, "the shipped one");

        File.WriteAllText(Path.Combine(host, "rewards.txt"), "day\tcoin\n1\t5");
        ContentDelivery.Host = "file://" + host + "/";
        Config.configs.ConfigDailyReward_Link = "rewards.txt";
        Load(Loader.LazyDownloadAndParseConfigData);
        Config.config_daily_reward!.count.ShouldBe(1);
        Preferences.GetInt("PREF_CONFIG_DAILY_REWARD_VERSION").ShouldBe(2);
    }

    [Theory]
    [InlineData("https://host/x/kid_songdata.txt", "12", "kid_songdata_12")]
    [InlineData("https://host/a/list.txt?v=2&x=1", "3", "list_v_2_x_1_3")]
    [InlineData("https://host/a/..\\..\\evil:name", "1", "_.._evil_name_1")]
    public void Copies_are_named_by_address_and_version(string url, string version, string name) =>
        LazyConfigLoader.GetLocalFileName(url, version).ShouldBe(name);

    private void Publish(string name, string text)
    {
        File.WriteAllText(Path.Combine(host, name), text);
        Config.configs!.songDataConfigs = new LinkConfig("file://" + Path.Combine(host, name));
    }

    private void Load(Action start)
    {
        var ends = 0;
        Loader.NextLazyParseConfig = () => ends++;
        start();
        LazyConfigLoader.IsStartLazyLoading = true;
        stage.Until(() => !LazyConfigLoader.IsStartLazyLoading).ShouldBeTrue("the load never ended");
        stage.Frames(3);
        ends.ShouldBe(1);
    }
}
