/*
 * Exercises what a player earns, buys and claims through the shared Service, and reads the result
 * back from Player, from messages or from the economy log. Time is steered in two ways: Stage runs
 * frames, which delayed saves need, and Device.Ahead moves the calendar for daily and timed
 * offers. Where a test loads again or calls Restart, only what had reached the disk counts.
 */
using Game.Analytics;
using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Profile;
using Game.Services;
using Stage.Storage;

namespace Game.Tests.Profile;

public class EconomyTests : ProfileTest
{
    [Fact]
    public void Balances_change_with_their_totals_and_tell_old_and_new()
    {
        var coins = Hear<ChangedData>(MessageBusType.CoinChanged);
        var diamonds = Hear<ChangedData>(MessageBusType.DiamondChanged);
        // Zero coins send no message, whereas the zero rubies further down do send one with 0.
        // Refused spends, including the negative one, send none either.
        Service.AddCoin(0);
        Service.AddCoin(70);
        Service.TrySpendCoin(71).ShouldBeFalse();
        Service.TrySpendCoin(20).ShouldBeTrue();
        Service.TrySpendCoin(-20).ShouldBeFalse();
        Service.AddRuby(60);
        // A negative amount spends: 60 - 30 - 20 leaves 10, RubiesSpend gathers -50, and the
        // totals earned stay at 60.
        Service.AddRuby(-30);
        Service.AddRuby(-20);
        Service.AddRuby(0);
        Service.AddGachaKey(3);
        // Taking 5 from 3 keys stops at 0 and does not go below.
        Service.AddGachaKey(-5);
        Stage.Frames(10);

        (Player.Coin, Player.CoinAchive, Service.GetOldCoin()).ShouldBe((50, 70, 70));
        (Player.Ruby, Player.TotalRuby, Player.RubiesAchive, Player.RubiesSpend, Player.Gacha_key).ShouldBe((10, 60, 60, -50, 0));
        coins.ConvertAll(change => change.AddedData).ShouldBe([70, -20]);
        diamonds.ConvertAll(change => change.AddedData).ShouldBe([60, -30, -20, 0]);
    }

    [Fact]
    public void What_was_paid_and_what_it_bought_are_on_the_disk_after_the_same_frame()
    {
        Service.AddRuby(20);
        Service.TrySpendRuby(15).ShouldBeTrue();
        Service.AddCoin(300);
        // One frame is 0.05 seconds, far less than the two seconds an ordinary save waits, so the
        // purchase must be written sooner. Loading again then replaces the state in memory with
        // what is on the disk.
        Stage.Frames(1);

        Service.LoadPlayerData();
        (Player.Ruby, Player.Coin).ShouldBe((5, 300));
    }

    [Fact]
    public void A_pack_costs_its_price_once_and_opens_its_songs()
    {
        var pack = new ConfigSongPackItem { id = 4, priceDiamond = 15, str_songID = "1;2" };
        // 14 is one short of the price. With 20 more the player has 34, pays 15 and keeps 19; the
        // second purchase is refused although 19 would cover it.
        Service.AddRuby(14);
        Service.BuySongPack(pack).ShouldBeFalse();
        Service.AddRuby(20);
        Service.BuySongPack(pack).ShouldBeTrue();
        Service.BuySongPack(pack).ShouldBeFalse();
        (Service.GetRuby(), Service.IsBoughtPack("4"), Service.CheckSongPackBought(pack)).ShouldBe((19, true, true));

        // Restart drops what is unsaved, so the delayed write needs its two seconds first.
        Stage.Seconds(2.2);
        Restart();
        (Service.GetRuby(), Service.IsSongPurchased("2")).ShouldBe((19, true));
    }

    [Fact]
    public void Songs_open_by_level_by_reward_and_with_their_pack()
    {
        Catalogue(
            new() { id = 1, types_Str = "COIN" }, new() { id = 2, types_Str = "LEVEL", levelUnlock = 2 }, new() { id = 3, types_Str = "LEVEL_REWARD" },
            new() { id = 4, types_Str = "PACK" }, new() { id = 5, types_Str = "UNLOCK_BY_VIDEO" });
        Config.configSongPack = new ConfigSongPack();
        Config.configSongPack.LoadFromString("header\n9\t1\tAlbum\t\t\t\t0\t\t4;5");
        Owned().ShouldBe([1]);

        // The experience lifts the player to level 2, which is the levelUnlock of song 2.
        Player.AwardXP("1", 3, 3);
        Owned().ShouldBe([1, 2]);
        Service.AddLevelRewardForUser(new ConfigLevelRewardModel { level = 2, song = 3 });
        // The pack lists songs 4 and 5, but 5 is of type UNLOCK_BY_VIDEO and stays closed even
        // when the pack is owned.
        Service.BuySongPackByET(Config.configSongPack.GetPackById(9)!).ShouldBeTrue();
        Owned().ShouldBe([1, 2, 3, 4]);

        // Both songs get a score, yet 4 remains among the newly collected ones and 1 is not among
        // them.
        foreach (var id in (int[])[1, 4]) Player.UpdateSongDataScore(id, 0, 1, 10, false, "");
        Config.configSongData!.GetAllSongNewCollected().ConvertAll(song => song.id).ShouldBe([2, 3, 4]);
        static List<int> Owned() => Config.configSongData!.GetAllSongCollected().ConvertAll(song => song.id);
    }

    [Fact]
    public void Each_day_gives_its_reward_once_and_the_last_one_begins_the_round_again()
    {
        Config.config_daily_reward = new ConfigDailyReward();
        Config.config_daily_reward.LoadFromString("day\tcoin\tdiamond\tsong\thightlight\tcontinue_item\n1\t50\t0\t0\t0\t0\n27\t0\t0\t0\t0\t1\n28\t0\t7\t0\t0\t0");

        Service.UpdateDayClaimDailyReward(1);
        Service.UpdateDayClaimDailyReward(1);
        // A reset on the same day does not open another claim, so day 27 gives nothing here and
        // the coins stay at the 50 of day 1.
        Service.ResetDailyRewardState();
        Service.UpdateDayClaimDailyReward(27);
        Player.Coin.ShouldBe(50);

        Device.Ahead = TimeSpan.FromDays(1);
        Service.ResetDailyRewardState();
        // The table has no day 99. It must not use up the day's claim, because day 27 is still
        // claimed after it.
        Service.UpdateDayClaimDailyReward(99);
        Service.UpdateDayClaimDailyReward(27);
        (Player.Coin, Player.DailyRewardNormal!.currentClaimed, Player.DailyRewardNormal.loop).ShouldBe((150, 27, false));

        Device.Ahead = TimeSpan.FromDays(2);
        Service.ResetDailyRewardState();
        // Day 28 is the last of the round: it pays its 7 diamonds, sets currentClaimed back to 0
        // and turns loop on.
        Service.UpdateDayClaimDailyReward(28);
        (Player.Ruby, Player.DailyRewardNormal!.currentClaimed, Player.DailyRewardNormal.loop).ShouldBe((7, 0, true));
        NotificationsManager.Instance.CountNotifi(NotificationType.SOCIAL).ShouldBe(0);
    }

    [Fact]
    public void The_offer_of_a_watched_video_ends_after_half_an_hour()
    {
        Service.UpdateStateDailyRewardAds(true);
        Device.Ahead = TimeSpan.FromMinutes(29);
        Service.IsActveDailyRewardWithAds().ShouldBeTrue();
        Device.Ahead = TimeSpan.FromMinutes(31);
        Service.IsActveDailyRewardWithAds().ShouldBeFalse();
        // Once the offer was found to be over, setting the clock back does not revive it.
        Device.Ahead = TimeSpan.Zero;
        Service.IsActveDailyRewardWithAds().ShouldBeFalse();
    }

    [Fact]
    public void A_day_of_the_word_hunt_is_rewarded_once_a_week()
    {
        Player.countCycleWordHunt = 5;
        QuestReward[] rewards = [new() { type = QuestRewardType.SHIELD, quantity = 2 }];
        Service.ClaimWordHuntReward(5, rewards);
        // The second claim of day 5 adds nothing, so there are 2 shields and not 4.
        Service.ClaimWordHuntReward(5, rewards);
        Player.Inventory.boostShield.ShouldBe(2);
        Service.IncreaseWordHuntCycle();
        Player.claimedWordHunts.ShouldBe([5]);
        // The first increase kept the claim. This second one passes the end of the week, so the
        // count returns to 0 and the claims are emptied for the new round.
        Service.IncreaseWordHuntCycle();
        (Player.countCycleWordHunt, Player.claimedWordHunts!.Count).ShouldBe((0, 0));
    }

    [Fact]
    public void An_economy_log_that_makes_no_sense_is_kept_beside_the_new_one()
    {
        FileUtilities.SaveFile("{ half a lo"u8.ToArray(), "ActionService");
        LogActionService.Instance.GetLogAction().ruby_receive.ShouldBe(0);
        var aside = Directory.GetFiles(AppFolders.Data, "ActionService.unreadable*").ShouldHaveSingleItem();
        File.ReadAllText(aside).ShouldBe("{ half a lo");
        // The set-up deletes only the log itself, so a copy left here would break the single-item
        // check in the next run.
        File.Delete(aside);
    }

    [Fact]
    public void The_economy_log_reports_each_diamond_once()
    {
        UsageReports.Start();
        var sent = new List<string>();
        // Notes the event's name with the value stored under that same name, or with nothing if
        // there is none.
        void Note(string name, IReadOnlyDictionary<string, object?> values) => sent.Add($"{name} {values.GetValueOrDefault(name)}");
        void NoteAttribution(string receiver, string name, IReadOnlyDictionary<string, object> values)
        {
            // The receiver is checked first because the indexers throw on an entry that lacks
            // these keys.
            if (receiver == LocalAttribution.Receiver) sent.Add($"{name} {values["af_content_type"]} {values["af_quantity"]}");
        }
        var log = LogActionService.Instance;
        // Logged before Init and before anyone listens, these 9 must still turn up once in the
        // attribution entries below.
        log.logRubyReceive(9, RubyReceiveType.From_Quest);
        log.Init();
        AnalyticsHelper.Instance.InitAppsFlyer();
        AnalyticsHelper.Sent += Note;
        OutsideServices.Journal.Added += NoteAttribution;
        try
        {
            log.logRubyReceive(4, RubyReceiveType.From_First_Time);
            log.logRubyReceive(5, RubyReceiveType.From_Rewarded);
            // 9 is cast without a name of its own in the test and is reported under
            // spent_for_other, as From_Rewarded is under ruby_from_other.
            log.logRubySpent(3, (RubySpendType)9);
            log.Save();
            log.Forget();
            log.Init();
            sent.ShouldBe([
                "ruby_receive_firsttime_2 4", "af_ruby_receive ruby_receive 9", "ruby_from_first_time_new 4", "af_ruby_receive ruby_from_first_time 4",
                "ruby_from_other_new 5", "af_ruby_receive ruby_from_other 5", "spent_for_other_new 3", "af_ruby_spent spent_for_other 3"]);

            sent.Clear();
            // Loading the saved log once more sends nothing, so what was already reported has to
            // be remembered in the file.
            log.Forget();
            log.Init();
            sent.ShouldBeEmpty();
        }
        finally
        {
            // Both events outlive the test, and handlers left on them would go on noting what
            // later tests send.
            AnalyticsHelper.Sent -= Note;
            OutsideServices.Journal.Added -= NoteAttribution;
        }
    }
}
